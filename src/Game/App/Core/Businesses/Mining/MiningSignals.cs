using System.Numerics;

namespace App.Core.Businesses;

public sealed class StartMiningUpgradeSignal : ISignal<Mining>;
public sealed class SkipMiningUpgradeSignal : ISignal<Mining>;
public sealed class OpenMiningResourcesWindowSignal : ISignal<Mining>;
public sealed class BuyMiningResourcesSignal : ISignal<BuyMiningResourcesConfig>;

/// <summary>Money in cents, stocks in hundredths.</summary>
public sealed record BuyMiningResourcesConfig(IBusiness Business, BigInteger TotalPrice, BigInteger DiamondsTotalCount, BigInteger GoldTotalCount)
    : IBusinessMessage;
