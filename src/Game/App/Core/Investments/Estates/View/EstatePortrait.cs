using SkiaSharp;

namespace App.Core.Investments.Estates;

/// <summary>An estate on a sunny day, for the head of its windows. One picture, because a window moves. `above` is left free over the house.</summary>
public sealed class EstatePortrait(Sprite? estate, float above = 0) : Sprite($"portrait of {estate}")
{
    private static readonly SKColor s_sky = new(0x3F, 0x62, 0xEE), s_haze = new(0xF6, 0xC2, 0xE0),
        s_town = new(0xA8, 0x9A, 0xF0), s_sun = new(0xFF, 0xD9, 0x70);
    private const float Street = 110, EstateFoot = 470f / 512;

    private readonly Sprite? m_Town = AssetCatalog.Picture("street-town");

    protected override object? Made => (estate, above);
    public override bool TakesLong => true;

    // A portrait has no proportion of its own.
    public override System.Numerics.Vector2 Size => default;

    public override void Draw(SKCanvas canvas, SKRect rect, SKColor color)
    {
        var (ground, side) = (rect.Bottom - Street, rect.Height - 70 - above);
        using (var sky = new Fill(s_sky, s_haze).Paint(canvas, rect)) canvas.DrawRect(rect, sky);
        new GlowSprite(s_sun.WithAlpha(190)).Draw(canvas, SKRect.Create(rect.Right - 580, rect.Top - 60, 620, 620), SKColors.White);
        using var paint = new SKPaint { IsAntialias = true, Color = s_sun.Mix(SKColors.White, 0.35) };
        canvas.DrawCircle(rect.Right - 270, rect.Top + 250, 78, paint);
        paint.Color = SKColors.White.WithAlpha(90);
        foreach (var (x, y, width) in new[]
        {
            (70f, 330f, 280f),
            (rect.Width - 640, 120f, 210f),
            (rect.Width - 330, 420f, 230f)
        }) DrawCloud(canvas, paint, rect.Left + x, rect.Top + y, width);
        m_Town?.Draw(canvas, SKRect.Create(rect.Left, ground - 330, rect.Width, rect.Width * 560 / 1440), s_town.WithAlpha(110));
        using (var street = new Fill(new(0x3B, 0x4C, 0xB8), new(0x23, 0x2F, 0x78)).Paint(canvas, rect with { Top = ground }))
            canvas.DrawRect(rect with { Top = ground }, street);
        paint.Color = SKColors.White.WithAlpha(90);
        canvas.DrawRect(rect with { Top = ground, Bottom = ground + 5 }, paint);
        new GlowSprite(SKColors.White.WithAlpha(90))
            .Draw(canvas, SKRect.Create(rect.MidX - 0.75f * side, ground - 1.15f * side, 1.5f * side, 1.5f * side), SKColors.White);
        estate?.Draw(canvas, SKRect.Create(rect.MidX - side / 2, ground + 34 - side * EstateFoot, side, side), color);
    }

    private static void DrawCloud(SKCanvas canvas, SKPaint paint, float x, float y, float width)
    {
        canvas.DrawRoundRect(SKRect.Create(x, y, width, 50), 25, 25, paint);
        canvas.DrawRoundRect(SKRect.Create(x + 0.2f * width, y - 36, 0.5f * width, 60), 30, 30, paint);
    }
}
