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
    private const float Pavement = 86, Foot = 440f / 512;

    private readonly Sprite? m_moon = AssetCatalog.Picture("street-moon"), m_town = AssetCatalog.Picture("street-town");

    protected override object Made => house;
    public override bool TakesLong => true;

    // It has no proportion of its own.
    public override System.Numerics.Vector2 Size => default;

    public override void Draw(SKCanvas canvas, SKRect rect, SKColor color)
    {
        void Picture(Sprite? sprite, float x, float y, float width, float height) => sprite?.Draw(canvas, SKRect.Create(x, y, width, height), color);

        var (ground, side) = (rect.Bottom - Pavement, 960 + 1.7f * house.Recipe.Sunk);
        using (var sky = Houses.Sky(house).Paint(canvas, rect)) canvas.DrawRect(rect with { Bottom = ground }, sky);
        Picture(m_moon, rect.Left + 65, rect.Top + 45, 250, 250);
        Picture(m_town, rect.Left, ground - 500, rect.Width, rect.Width * 560 / 1440);
        Picture(new GlowSprite(house.Light.Mix(SKColors.White, 0.45).WithAlpha(220)), rect.MidX - 1000, ground - 1430, 2000, 2000);
        Picture(house, rect.MidX - side / 2, ground - side * Foot, side, side);
        Street.DrawPavement(canvas, rect with { Top = ground - 3 });
    }
}
