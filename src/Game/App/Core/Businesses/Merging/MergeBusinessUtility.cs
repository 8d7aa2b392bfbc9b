using System.Numerics;
using App.Core.UI.Utility;
using SkiaSharp;

namespace App.Core.Businesses;

/// <summary>The colours and names of the three merged kinds.</summary>
public static class MergeBusinessUtility
{
    public static bool IsMergeBusiness(IBusiness business) => business is StagedBusiness;

    /// <summary>"+ $ 1 234,00": what an hour brings.</summary>
    public static void ShowProfit(this Text text, BigInteger income) => (text.Content, text.Color) =
        ($"{(income.Sign < 0 ? "-" : "+")} {Money.Format(BigInteger.Abs(income))}", income.Sign < 0 ? Look.Red : Look.Green);

    /// <summary>Name of a new stage in the statistics.</summary>
    public static string GetUpgradeEventId(string category) => category switch
    {
        VentureInvestorConstants.Name => "holding_upgrade",
        MarketplaceConstants.Name => "marketing_upgrade",
        MarsColonizationConstants.Name => "mars_upgrade",
        _ => "",
    };

    public static SKColor GetColor(string category) => category switch
    {
        VentureInvestorConstants.Name => new(255, 102, 159),
        MarketplaceConstants.Name => new(157, 209, 0),
        MarsColonizationConstants.Name => new(151, 169, 255),
        _ => SKColors.White,
    };

    public static GradientColor GetGradientColor(string category) => category switch
    {
        VentureInvestorConstants.Name => new(new(255, 187, 0), new(200, 0, 255)),
        MarketplaceConstants.Name => new(new(192, 201, 22), new(42, 179, 88)),
        MarsColonizationConstants.Name => new(new(0, 196, 218), new(200, 0, 255)),
        _ => new(SKColors.White, SKColors.White),
    };
}
