using System.Globalization;
using SkiaSharp;

namespace App.Core.Businesses;

/// <summary>The drawings and texts that the windows of the clubs share.</summary>
public static class BasketballLook
{
    private static readonly SKColor s_wall = new(0x5C, 0x30, 0xC0), s_dark = new(0x36, 0x1C, 0x7E), s_free = new(0x4A, 0x58, 0xA8);
    /// <summary>The width of a scene and of a window's head.</summary>
    private const float Width = 1334, Floor = 270, Stands = 262;
    /// <summary>The share of a face's drawing that is not empty.</summary>
    public const float Bust = 0.965f;

    /// <summary>The ground of banners that invite.</summary>
    public static readonly Fill Banner = new(Look.Orange, new SKColor(0xC0, 0x3A, 0x6E));

    /// <summary>An arena in its light; `circle` is the middle of the one on its floor.</summary>
    public static SceneSprite Court(float height, float? circle = null)
    {
        var court = new SceneSprite()
            .With(new Fill(s_wall, s_dark))
            .With(AssetCatalog.Picture("arena-stands"), 0, height - Floor - Stands, Width, Stands)
            .With(AssetCatalog.Picture("arena-lights"), 0, 0, Width, height - Floor)
            .With(AssetCatalog.Picture("arena-floor"), 0, height - Floor, Width, Floor);
        return circle is { } middle ? court.With(AssetCatalog.Picture("arena-circle"), middle - 400, height - 206, 800, 192) : court;
    }

    /// <summary>A player's face before the light of his rating: the better, the warmer. `side` and `middle` are the face's size and place.</summary>
    public static SceneSprite Portrait(BasketballPlayer player, float width, float height, float side, float middle)
    {
        var light = player.Rating switch { < 60 => Look.Blue, < 70 => Look.Teal, < 80 => Look.Violet, < 90 => Look.Pink, _ => Look.Gold };
        return new SceneSprite()
            .With(new Fill(light.Mix(Look.Night, 0.15), light.Mix(Look.Night, 0.5)))
            .Glow(light.Mix(SKColors.White, 0.4).WithAlpha(150), middle, 0.4f * height, 0.7f * width)
            .Rays(SKColors.White.WithAlpha(40), middle, 0.5f * height, width)
            .With(player.Face, middle - side / 2, height - Bust * side, side);
    }

    // ---- sponsors

    public static Sprite Mark(BasketballClubContractDto contract) => new StageSprite(contract.Mark, contract.Mark?.Light ?? Look.Violet, 0.72f);

    /// <summary>The jersey of the club with the sponsor's mark; a dark one while there is no sponsor.</summary>
    public static SceneSprite Jersey(BasketballClubContractDto? contract, float side)
    {
        var (disc, left, top) = (0.43f * side, 0.285f * side, 0.32f * side);
        var (color, trim) = (contract?.Mark?.Recipe.Main ?? s_free, contract?.Mark?.Recipe.Second ?? s_free);
        var jersey = new SceneSprite()
            .With((AssetCatalog.Picture("jersey") as DrawingSprite)?.With(recipe => recipe with { Main = color, Second = trim }), 0, 0, side);
        return contract == null ? jersey : jersey
            .With(AssetCatalog.Picture("sponsor-disc"), left, top, disc)
            .With(contract.Mark, left + 0.17f * disc, top + 0.15f * disc, 0.66f * disc);
    }

    public static string AnHour(BasketballClubContractDto contract) =>
        TranslationManager.Format("basketball/payment", BasketballClub.Texts, Money.Format(contract.Payment));

    /// <summary>How long a contract runs, without units that are 0: "1h 30min".</summary>
    public static string Duration(int seconds) =>
        Part(seconds / 3600, "", "hour_short") + Part(seconds % 3600 / 60, " ", "minutes_short") + Part(seconds % 60, " ", "seconds_short");

    private static string Part(int count, string before, string unit) => count > 0 ? before + count + TranslationManager.TranslateRaw(unit, "general") : "";

    /// <summary>The least rating, "50+", beside a star.</summary>
    public static Node From(out Text rating, TextStyle style) =>
        Kit.Row(10, Align.End, Kit.Icon(Material.Icons.MaterialIconKind.Star, style.Size, Look.Gold), Kit.Text(out rating, style)).Named("From");

    // ---- matches

    public static string Stage(ChampionshipStage stage) => LocalizeStub.Localize(stage switch
    {
        ChampionshipStage.GroupStage => "basketball_group_stage",
        ChampionshipStage.Quarterfinal => "basketball_quarterfinals",
        ChampionshipStage.Semifinal => "basketball_semi_final",
        ChampionshipStage.MatchFor3Place => "basketball_match_3",
        _ => "basketball_final",
    });

    public static string Result(BasketballMatch match) =>
        LocalizeStub.Localize(match.Status == BasketballMatchStatus.Win ? "basketball_match_history_victory" : "basketball_match_history_defeat");

    /// <summary>The shields of the rivals bear a sign; on others stand their initials.</summary>
    public static (Sprite? Shield, Sprite? Sign) Crest(string name, bool isOwn)
    {
        var crest = isOwn ? "crest_own" : "crest_" + name.Replace(' ', '_').ToLowerInvariant();
        return (AssetCatalog.Picture(crest) ?? AssetCatalog.Picture("crest_guest"), AssetCatalog.Picture(crest + "_sign"));
    }

    /// <summary>"RF" for the River Foxes.</summary>
    public static string GetLogoText(string name) =>
        string.Concat(name.Split(' ', StringSplitOptions.RemoveEmptyEntries).Take(2).Select(word => StringInfo.GetNextTextElement(word))).ToUpperInvariant();
}
