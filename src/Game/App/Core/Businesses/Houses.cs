using SkiaSharp;

namespace App.Core.Businesses;

/// What a business looks like: its house in the street, in its card, in the head of its window.
public static class Houses
{
    private const int FloorHeight = 80, Floors = 3;

    /// `share` is how far the business has come, from 0 to 1: the second floor comes at a third, the third one at two thirds.
    public static Sprite? Of(Sprite? house, float share, bool isDark) => house is DrawingSprite drawing
        ? drawing.With(recipe => recipe with { Sunk = FloorHeight * Math.Max(0, Floors - 1 - (int)(Floors * share)), IsDark = isDark })
        : house;

    /// The evening behind a house, in its own light.
    public static Fill Sky(DrawingSprite house) => new(s_night, house.Light.Mix(s_dawn, 0.2));
    public static Fill Pavement => new(new(0x35, 0x41, 0x8C), new(0x1F, 0x29, 0x62));

    private static readonly SKColor s_night = new(0x1A, 0x16, 0x50), s_dawn = new(0xFF, 0xB0, 0xC8);

    /// In a card. The lower it is, the nearer it stands.
    public static Sprite? OnStage(this Sprite? house) => house is DrawingSprite drawing
        ? new StageSprite(house, drawing.Light, 0.98f + 0.0015f * drawing.Recipe.Sunk)
        : house;
}

/// A house before the town in the evening, for the head of a window. One picture, because a window moves.
public sealed class HousePortrait(DrawingSprite house) : Sprite($"portrait of {house}")
{
    private const float Pavement = 86, HouseFoot = 440f / 512;
    private static readonly SKColor s_ground = new(0x21, 0x2B, 0x63), s_lamp = new(0xFF, 0xE9, 0xA8, 190);
    private static readonly (float, float)[] s_stars =
        [(0.03f, 0.03f), (0.14f, 0.05f), (0.17f, 0.1f), (0.29f, 0.15f), (0.31f, 0.18f), (0.4f, 0.06f), (0.57f, 0.03f), (0.59f, 0.05f), (0.71f, 0.1f), (0.73f, 0.13f), (0.85f, 0.18f), (0.87f, 0.2f), (0.95f, 0.16f), (0.99f, 0.25f)];

    private readonly Sprite? m_Moon = AssetCatalog.Picture("street-moon"), m_Town = AssetCatalog.Picture("street-town");

    protected override object Made => house;
    public override bool TakesLong => true;

    // It has no proportion of its own.
    public override System.Numerics.Vector2 Size => default;

    public override void Draw(SKCanvas canvas, SKRect rect, SKColor color)
    {
        void Picture(Sprite? sprite, float x, float y, float width, float height) => sprite?.Draw(canvas, SKRect.Create(x, y, width, height), color);

        var (ground, side) = (rect.Bottom - Pavement, 960 + 1.7f * house.Recipe.Sunk);
        using (var sky = Houses.Sky(house).Paint(canvas, rect)) canvas.DrawRect(rect with { Bottom = ground }, sky);
        using (var star = new SKPaint { IsAntialias = true, Color = SKColors.White.WithAlpha(150) })
            foreach (var (x, y) in s_stars) canvas.DrawCircle(rect.Left + x * rect.Width, rect.Top + y * rect.Height, 3, star);
        Picture(m_Moon, rect.Left + 65, rect.Top + 45, 250, 250);
        Picture(m_Town, rect.Left, ground - 500, rect.Width, rect.Width * 560 / 1440);
        Picture(new GlowSprite(house.Light.Mix(SKColors.White, 0.45).WithAlpha(220)), rect.MidX - 1000, ground - 1430, 2000, 2000);
        Picture(house, rect.MidX - side / 2, ground - side * HouseFoot, side, side);
        var street = rect with { Top = ground - 3 };
        new FillSprite(s_ground).Draw(canvas, street, color);
        Street.DrawPavement(canvas, street);
        // The windows shine on the street.
        canvas.ClipRect(street);
        canvas.Translate(rect.MidX, ground + 36);
        canvas.Scale(1, 0.08f);
        Picture(new GlowSprite(s_lamp), -460, -460, 920, 920);
    }
}
