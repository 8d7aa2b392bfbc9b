namespace App.Core.Businesses;

public static class MarketplaceConstants { public const string Name = "Marketplace"; }
public static class MarsColonizationConstants { public const string Name = "MarsColonization"; }
public static class VentureInvestorConstants { public const string Name = "VentureInvestor"; }
