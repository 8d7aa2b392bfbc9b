using SkiaSharp;

namespace App.Core.Raid;

/// <summary>The safes of a rival: their paint, the treasure and what there is most of follow from the name, as the face does.</summary>
public sealed class RivalSafes(string name)
{
    /// <summary>Wealth counts in ten thousandths of the loot's worth: hardly two rivals have the same.</summary>
    public const int Whole = 10_000;
    private const int Poorest = 4_500, Range = 3_000, PoorestGolden = 13_500, OneInSoMany = 6, AllWords = 8;

    private static readonly SKColor s_gold = new(0xF2, 0xB0, 0x1E);
    private static readonly SKColor[] s_paints =
        [new(0x5A, 0x66, 0xC8), new(0x1F, 0x9C, 0xB0), new(0x8A, 0x4F, 0xD8), new(0xD0, 0x70, 0x3A), new(0x2E, 0x9E, 0x6B), new(0xD0, 0x4A, 0x78)];
    private static readonly SKColor[] s_walls = [Look.Violet, Look.Teal, Look.Blue, Look.Pink, Look.DeepGreen];
    private static readonly string[] s_treasures = ["ingots", "gems", "watches", "vases", "trophies"];

    /// <summary>Divided by something else for each trait, so that paint, treasure and wealth have nothing to do with each other.</summary>
    private readonly uint m_Number = RivalFace.NumberOf(name);

    /// <summary>A few rivals are far richer than the others, and show it.</summary>
    public bool AreGolden => m_Number / 97 % OneInSoMany == 0;
    public int Wealth => (AreGolden ? PoorestGolden : Poorest) + (int)(m_Number / 41 % (Range + 1));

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

    /// <summary>Of the room where they stand, and what is behind each of them.</summary>
    public Fill Wall => new(OnWall(0.58), OnWall(0.9));
    public Fill Shelf => new(OnWall(0.66), OnWall(0.78));
    private SKColor OnWall(double darkness) => s_walls[m_Number / 19 % s_walls.Length].Mix(Look.Night, darkness);

    public Sprite Closed => Painted("safe");
    public Sprite Open => Painted("safe-open");

    public Sprite PictureOf(RaidRewardDto loot) => AssetCatalog.Picture(loot.IsTreasure ? $"raid_{Treasure}" : loot.Icon)!;
    public string NameOf(RaidRewardDto loot) => TranslationManager.TranslateRaw(loot.IsTreasure ? $"raid/{Treasure}" : "raid/" + loot.Id, "raid");

    /// <summary>What their owner calls after the player.</summary>
    public string Words => $"raid/words_{1 + m_Number / 29 % AllWords}";

    private string Treasure => s_treasures[m_Number / 7 % s_treasures.Length];

    private Sprite Painted(string safe)
    {
        var paint = AreGolden ? s_gold : s_paints[m_Number % s_paints.Length];
        return ((DrawingSprite)AssetCatalog.Picture(safe)!).With(recipe => recipe with { Main = paint, Second = paint.Mix(SKColors.White, 0.25) });
    }
}
