using SkiaSharp;

namespace App.Core.Raid;

/// <summary>A product of the store, and what it gives.</summary>
public sealed record RaidPack(int InappId, string Picture, SKColor Light, long Amount, string AmountText, string About)
{
    /// <summary>Hours in which nobody gets in.</summary>
    public static RaidPack[] Insurances { get; } =
    [
        new(301, "icon_shop_insurance_short", Look.Blue, 2, "raid/hours", "raid/short_about"),
        new(302, "icon_shop_insurance_medium", Look.Violet, 4, "raid/hours", "raid/medium_about"),
        new(303, "icon_shop_insurance_long", Look.Pink, 8, "raid/hours", "raid/long_about"),
    ];

    public static RaidPack[] Lawsuits { get; } =
    [
        new(201, "icon_shop_lawsuit_one", Look.Orange, 1, "raid/set_claims_1", "raid/one_about"),
        new(202, "icon_shop_lawsuit_two", Look.Orange, 2, "raid/set_claims_1", "raid/two_about"),
    ];
}
