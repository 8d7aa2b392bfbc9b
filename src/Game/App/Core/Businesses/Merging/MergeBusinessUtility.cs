using App.Core.UI.Utility;
using SkiaSharp;

namespace App.Core.Businesses;

/// <summary>What the three merged kinds look like.</summary>
public static class MergeBusinessUtility
{
    public static bool IsMergeBusiness(IBusiness business) => business is StagedBusiness;

    public static SKColor GetColor(string category) => category switch
    {
        "VentureInvestor" => new(255, 102, 159),
        "Marketplace" => new(157, 209, 0),
        "MarsColonization" => new(151, 169, 255),
        _ => SKColors.White,
    };

    public static GradientColor GetGradientColor(string category) => category switch
    {
        "VentureInvestor" => new(new(255, 187, 0), new(200, 0, 255)),
        "Marketplace" => new(new(192, 201, 22), new(42, 179, 88)),
        "MarsColonization" => new(new(0, 196, 218), new(200, 0, 255)),
        _ => new(SKColors.White, SKColors.White),
    };
}
