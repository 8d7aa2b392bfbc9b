using SkiaSharp;

namespace App.Core.Businesses;

/// <summary>The houses of the businesses: in the street, in their cards, in the heads of their windows.</summary>
public static class Houses
{
    private const int FloorHeight = 80, Floors = 3;
    /// <summary>The levels that bring a sign, flowers, something outside, a lamp; and the one that brings the second floor.</summary>
    private static readonly int[] s_levelsOfAdditions = [2, 4, 6, 9];
    private const int LevelOfFloor = 8;

    /// <summary>`share` is how far the business has come, from 0 to 1: the second floor comes at a third, the third one at two thirds.</summary>
    public static Sprite? Of(Sprite? house, float share, bool isDark = false, bool isBuilding = false) =>
        Of(house, (int)(Floors * share), 0, isDark, isBuilding);

    /// <summary>A house with levels, counted from 1, gets something new sooner.</summary>
    public static Sprite? OfLevel(Sprite? house, int level, float share, bool isDark, bool isBuilding) =>
        Of(house, level < LevelOfFloor ? 0 : Math.Max(1, (int)(Floors * share)), s_levelsOfAdditions.Count(from => level >= from), isDark, isBuilding);

    private static Sprite? Of(Sprite? house, int newFloors, int additions, bool isDark, bool isBuilding)
    {
        if (house is not DrawingSprite drawing) return house;
        var sunk = FloorHeight * Math.Max(0, Floors - 1 - newFloors);
        var grown = drawing.With(recipe => recipe with { Sunk = sunk, Additions = (1 << additions) - 1, IsDark = isDark });
        return isBuilding && AssetCatalog.Picture("street-crane") is DrawingSprite crane && AssetCatalog.Picture("street-scaffold") is DrawingSprite scaffold
            ? grown.Between(AsHigh(crane), AsHigh(scaffold))
            : grown;

        DrawingSprite AsHigh(DrawingSprite thing) => thing.With(recipe => recipe with { Sunk = sunk });
    }

    /// <summary>The evening behind a house, in its own light.</summary>
    public static Fill Sky(DrawingSprite house) => new(s_night, house.Light.Mix(s_dawn, 0.2));
    public static readonly SKColor Lamplight = new(0xFF, 0xE9, 0xA8, 190);
    public static Fill Pavement => new(new(0x35, 0x41, 0x8C), new(0x1F, 0x29, 0x62));

    private static readonly SKColor s_night = new(0x1A, 0x16, 0x50), s_dawn = new(0xFF, 0xB0, 0xC8);

    /// <summary>A house in a card. The lower it is, the nearer it stands.</summary>
    public static Sprite? OnStage(this Sprite? house) => house is DrawingSprite drawing
        ? new StageSprite(house, drawing.Light, 0.98f + 0.0008f * drawing.Recipe.Sunk)
        : house;
}

/// <summary>A house as large as its place allows, with its feet on the lower edge. It is measured where it is drawn, because that takes a while.</summary>
public sealed class StandingHouse(DrawingSprite house) : Sprite($"{house} in the street")
{
    protected override object Made => house;
    public override bool TakesLong => true;
    public override System.Numerics.Vector2 Size => default;

    public override void Draw(SKCanvas canvas, SKRect rect, SKColor color)
    {
        var side = Math.Min(rect.Width / house.Body.Width, rect.Height / (house.Foot - house.Body.Top));
        house.Draw(canvas, SKRect.Create(rect.MidX - side / 2, rect.Bottom - side * house.Foot, side, side), color);
    }
}

/// <summary>A clear night: the same stars in every picture, as far apart as it is wide.</summary>
public sealed class StarsSprite() : Sprite("stars")
{
    private static readonly (float X, float Y, float Size)[] s_stars =
    [
        (0.03f, 0.05f, 3), (0.14f, 0.42f, 4), (0.2f, 0.12f, 3), (0.29f, 0.3f, 5), (0.33f, 0.62f, 3), (0.4f, 0.1f, 4), (0.47f, 0.36f, 3), (0.57f, 0.06f, 3),
        (0.62f, 0.5f, 4), (0.71f, 0.2f, 5), (0.76f, 0.66f, 3), (0.85f, 0.4f, 4), (0.9f, 0.1f, 3), (0.95f, 0.56f, 5), (0.99f, 0.28f, 3), (0.06f, 0.8f, 3),
    ];

    protected override object Made => s_stars;
    public override System.Numerics.Vector2 Size => default;

    public override void Draw(SKCanvas canvas, SKRect rect, SKColor color)
    {
        using var star = new SKPaint { IsAntialias = true };
        foreach (var (x, y, size) in s_stars)
        {
            star.Color = SKColors.White.WithAlpha((byte)(40 * size)).Times(color);
            canvas.DrawCircle(rect.Left + x * rect.Width, rect.Top + y * rect.Height, size, star);
        }
    }
}

/// <summary>
/// A house before the town in the evening, between two lamps, for the head of a window. One picture, because a window moves. What is about to be won
/// stands in rays of light.
/// </summary>
public sealed class HousePortrait(DrawingSprite house, bool isPrize = false) : Sprite($"portrait of {house}")
{
    private const float Pavement = 86, Widest = 0.67f, Highest = 0.92f, HighestPrize = 0.96f, LampSide = 540, LampFromEdge = 122;
    private static readonly SKColor s_ground = new(0x21, 0x2B, 0x63);
    private static readonly (float X, float Y, float Side)[] s_sparks = [(0.14f, 0.27f, 90), (0.88f, 0.36f, 68), (0.23f, 0.14f, 46), (0.79f, 0.2f, 42)];

    private readonly Sprite? m_Moon = AssetCatalog.Picture("street-moon"), m_Town = AssetCatalog.Picture("street-town"),
        m_Lamp = AssetCatalog.Picture("street-lamp");

    protected override object Made => (house, isPrize);
    public override bool TakesLong => true;

    // A house has no proportion of its own.
    public override System.Numerics.Vector2 Size => default;

    public override void Draw(SKCanvas canvas, SKRect rect, SKColor color)
    {
        var (width, middle, ground, light) = (rect.Width, rect.Width / 2, rect.Height - Pavement, house.Light.Mix(SKColors.White, 0.45));
        var scene = new SceneSprite().With(new FillSprite(Houses.Sky(house)), 0, 0, width, ground).With(new StarsSprite(), 0, 0, width, 420);
        if (!isPrize) scene.With(m_Moon, 65, 45, 250);
        scene.With(m_Town, 0, ground - 500, width, width * 560 / 1440).Glow(light.WithAlpha(220), middle, ground - 430, 1000);
        if (isPrize) scene.Rays(SKColors.White.WithAlpha(64), middle, ground - 430, 1150);
        foreach (var x in new[] { LampFromEdge, width - LampFromEdge })
            scene.Glow(Houses.Lamplight, x, ground - 0.65f * LampSide, 190).Standing(m_Lamp, x, ground + 6, LampSide);
        var height = (isPrize ? HighestPrize : Highest) * ground;
        scene.With(new StandingHouse(house), (1 - Widest) / 2 * width, ground - height, Widest * width, height);
        if (isPrize)
            foreach (var (x, y, side) in s_sparks) scene.Spark(side > 50 ? Look.Gold.Mix(SKColors.White, 0.5) : SKColors.White, x * width, y * ground, side);
        scene.With(new FillSprite(s_ground), 0, ground - 3, width, Pavement + 3).With(new Street.PavementSprite(), 0, ground - 3, width, Pavement + 3)
            .With(new StreetLightSprite(), middle - 460, ground, 920, 74)
            .With(new StreetLightSprite(), LampFromEdge - 200, ground + 16, 400, 42)
            .With(new StreetLightSprite(), width - LampFromEdge - 200, ground + 16, 400, 42)
            .Draw(canvas, rect, color);
    }
}

/// <summary>The light of windows and lamps on the street: a glow as flat as its place.</summary>
public sealed class StreetLightSprite() : Sprite("light on the street")
{
    protected override object Made => Houses.Lamplight;
    public override System.Numerics.Vector2 Size => default;

    public override void Draw(SKCanvas canvas, SKRect rect, SKColor color)
    {
        canvas.Save();
        canvas.Translate(rect.MidX, rect.MidY);
        canvas.Scale(1, rect.Height / rect.Width);
        new GlowSprite(Houses.Lamplight).Draw(canvas, SKRect.Create(-rect.Width / 2, -rect.Width / 2, rect.Width, rect.Width), color);
        canvas.Restore();
    }
}
