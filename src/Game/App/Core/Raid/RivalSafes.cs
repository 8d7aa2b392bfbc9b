using SkiaSharp;

namespace App.Core.Raid;

/// <summary>The safes of a rival: their paint, the treasure and what there is most of follow from the name, as the face does.</summary>
public sealed class RivalSafes(string name)
{
    /// <summary>The wealth of a rival lies between these.</summary>
    public const int Poorest = 50, Richest = 100;

    private static readonly SKColor[] s_paints =
        [new(0x5A, 0x66, 0xC8), new(0x1F, 0x9C, 0xB0), new(0x8A, 0x4F, 0xD8), new(0xD0, 0x70, 0x3A), new(0x2E, 0x9E, 0x6B), new(0xD0, 0x4A, 0x78)];
    private static readonly string[] s_treasures = ["ingots", "gems", "watches", "vases", "trophies"];

    /// <summary>Divided by something else for each trait, so that paint, treasure and wealth have nothing to do with each other.</summary>
    private readonly uint m_Number = RivalFace.NumberOf(name);

    /// <summary>In percent of the richest.</summary>
    public int Wealth => Poorest + (int)(m_Number / 41 % (Richest - Poorest + 1));

    /// <summary>It lies in one more safe than with others.</summary>
    public RaidRewardDto Hoarded(RaidCoreDto core) => core.Rewards[(int)(m_Number / 13 % core.Rewards.Count)];

    /// <summary>In how many safes that kind lies. The one after the hoarded kind makes room, as long as enough of it is left to be found.</summary>
    public int CountOf(RaidRewardDto loot, RaidCoreDto core)
    {
        var hoarded = Hoarded(core);
        var scarce = core.Rewards[(core.Rewards.IndexOf(hoarded) + 1) % core.Rewards.Count];
        if (scarce.Blocks <= core.RequiredForWin) return loot.Blocks;
        return loot.Blocks + (loot == hoarded ? 1 : 0) - (loot == scarce ? 1 : 0);
    }

    public Sprite Closed => Painted("safe");
    public Sprite Open => Painted("safe-open");

    public Sprite PictureOf(RaidRewardDto loot) => AssetCatalog.Picture(loot.IsTreasure ? $"raid_{Treasure}" : loot.Icon)!;
    public string NameOf(RaidRewardDto loot) => TranslationManager.TranslateRaw(loot.IsTreasure ? $"raid/{Treasure}" : "raid/" + loot.Id, "raid");

    private string Treasure => s_treasures[m_Number / 7 % s_treasures.Length];

    private Sprite Painted(string safe)
    {
        var paint = s_paints[m_Number % s_paints.Length];
        return ((DrawingSprite)AssetCatalog.Picture(safe)!).With(recipe => recipe with { Main = paint, Second = paint.Mix(SKColors.White, 0.25) });
    }
}
