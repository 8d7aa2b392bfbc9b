using SkiaSharp;

namespace App.Core.Businesses;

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
