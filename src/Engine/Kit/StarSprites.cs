using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>A star of four points: something is new, or precious.</summary>
public sealed class SparkSprite(SKColor light) : Sprite($"spark {light}")
{
    private const float Waist = 0.135f;

    protected override object Made => light;

    public override Vector2 Size => new(100);
    public override bool IsRound => true;

    public override void Draw(SKCanvas canvas, SKRect rect, SKColor color)
    {
        using var shape = Star(new(rect.MidX, rect.MidY), rect.Width / 2, Waist * rect.Width, 4);
        using var paint = new SKPaint { IsAntialias = true, Color = light.Times(color) };
        canvas.DrawPath(shape, paint);
    }

    /// <summary>A star with one point upwards.</summary>
    internal static SKPath Star(SKPoint middle, float outer, float inner, int points)
    {
        var corners = Enumerable.Range(0, 2 * points).Select(i =>
        {
            var (sin, cos) = MathF.SinCos((i * 180f / points - 90) * MathF.PI / 180);
            var reach = i % 2 == 0 ? outer : inner;
            return new SKPoint(middle.X + cos * reach, middle.Y + sin * reach);
        });
        using var star = new SKPathBuilder();
        star.AddPoly(corners.ToArray(), close: true);
        return star.Detach();
    }
}

/// <summary>A round star of gold, or the dark place of one.</summary>
public sealed class StarSprite(bool isLit) : Sprite("star")
{
    /// <summary>How far its light reaches.</summary>
    private const float Glow = 0.8f;

    protected override object Made => isLit;
    public override Vector2 Size => new(100);
    public override Edges Overhang(Vector2 size) => isLit ? new Edges((Glow - 0.5f) * size.X) : default;

    public override void Draw(SKCanvas canvas, SKRect rect, SKColor color)
    {
        using var shape = SparkSprite.Star(new(rect.MidX, rect.MidY + 0.02f * rect.Height), 0.4f * rect.Width, 0.21f * rect.Width, 5);
        using var paint = new SKPaint { IsAntialias = true, StrokeWidth = 0.09f * rect.Width, StrokeJoin = SKStrokeJoin.Round };
        void Star(float down, SKPaint fill)
        {
            canvas.Save();
            canvas.Translate(0, down * rect.Height);
            canvas.DrawPath(shape, fill);
            canvas.Restore();
        }
        if (!isLit)
        {
            (paint.Color, paint.IsStroke, paint.StrokeWidth) = (Look.PlainFill.From.Times(color), true, 0.05f * rect.Width);
            using var dark = Look.WellFill.Times(color).Paint(canvas, rect);
            Star(0, dark);
            Star(0, paint);
            return;
        }
        GlowSprite.Draw(canvas, new(rect.MidX, rect.MidY), Glow * rect.Width, Look.Gold.WithAlpha(90).Times(color));
        (paint.Style, paint.Color) = (SKPaintStyle.StrokeAndFill, new SKColor(0xC2, 0x5E, 0x1A).Times(color));
        Star(0.05f, paint);
        using var gold = new Fill(new(0xFF, 0xE9, 0x9C), new(0xFF, 0xA0, 0x34)).Times(color).Paint(canvas, rect);
        (gold.Style, gold.StrokeWidth, gold.StrokeJoin) = (SKPaintStyle.StrokeAndFill, paint.StrokeWidth, SKStrokeJoin.Round);
        Star(0, gold);
        // A star's face is a little lighter than its edge.
        using var face = new Fill(new(0xFF, 0xF4, 0xC4), new(0xFF, 0xBE, 0x44)).Times(color).Paint(canvas, rect);
        canvas.Save();
        canvas.Scale(0.82f, 0.82f, rect.MidX, rect.MidY + 0.02f * rect.Height);
        canvas.DrawPath(shape, face);
        canvas.Restore();
    }
}
