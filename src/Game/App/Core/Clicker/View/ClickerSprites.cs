using System.Numerics;
using Material.Icons;
using SkiaSharp;

namespace App.Core.Clicker.View;

/// <summary>The colours of the button and of its circles: cool at rest, warm while a boost runs.</summary>
public sealed record ClickerLight(SKColor Light, SKColor Pure, SKColor Dark, SKColor Edge, SKColor[] Circles)
{
    public static readonly ClickerLight
        Cool = new(new(0xB5, 0xA0, 0xFF), Look.Violet, new(0x4A, 0x35, 0xC8), new(0x2A, 0x1D, 0x86), [Look.Teal, Look.Sky, Look.Violet]),
        Warm = new(new(0xFF, 0xE0, 0x8A), new(0xFF, 0x9A, 0x3D), new(0xE8, 0x46, 0x7E), new(0x7A, 0x1F, 0x5C), [Look.Pink, Look.Orange, Look.Gold]);
}

/// <summary>A circle of strokes with gaps, one colour on one side and another on the other.</summary>
public sealed class ArcsSprite(float radius, float width, float turn, int count, ClickerLight light) : Sprite($"arcs {radius} {turn}")
{
    private const float Filled = 0.72f;
    /// <summary>Plain pieces, too short for the eye, cost a quarter of a gradient. The circles turn all the time.</summary>
    private const int Pieces = 6;

    private readonly List<(SKPath Shape, SKColor Color)> m_Pieces = [];

    public override Vector2 Size => new(2 * radius + width);
    public override bool IsRound => true;
    public override bool IsCheap => true;

    public override void Draw(SKCanvas canvas, SKRect rect, SKColor color)
    {
        if (m_Pieces.Count == 0) Cut();
        canvas.Translate(rect.MidX, rect.MidY);
        canvas.Scale(rect.Width / Size.X);
        using var paint = new SKPaint { IsAntialias = true };
        foreach (var piece in m_Pieces)
        {
            paint.Color = piece.Color;
            canvas.DrawPath(piece.Shape, paint);
        }
    }

    private void Cut()
    {
        var (arc, length) = (360f / count * Filled, 360f / count * Filled / Pieces);
        using var pen = new SKPaint { IsStroke = true, StrokeWidth = width };
        for (var i = 0; i < count; i++)
        {
            var start = turn + i * 360f / count;
            for (var piece = 0; piece < Pieces; piece++)
            {
                using var line = new SKPathBuilder();
                // A little longer, so that no gap shows before the next one.
                line.AddArc(new SKRect(-radius, -radius, radius, radius), start + piece * length, length + (piece < Pieces - 1 ? 0.3f : 0));
                using var middle = line.Detach();
                var shape = pen.GetFillPath(middle)!;
                if (piece == 0) shape = WithEnd(shape, start);
                if (piece == Pieces - 1) shape = WithEnd(shape, start + arc);
                m_Pieces.Add((shape, ColorAt(start + (piece + 0.5f) * length)));
            }
        }
    }

    private SKPath WithEnd(SKPath shape, float angle)
    {
        var (sin, cos) = MathF.SinCos(angle * MathF.PI / 180);
        using var round = new SKPathBuilder();
        round.AddCircle(cos * radius, sin * radius, width / 2);
        using var end = round.Detach();
        using (shape) return shape.Op(end, SKPathOp.Union)!;
    }

    /// <summary>The first colour at the upper left, the last at the lower right.</summary>
    private SKColor ColorAt(float angle)
    {
        var place = 1 + MathF.Cos((angle - 45) * MathF.PI / 180);
        return place < 1 ? light.Circles[0].Mix(light.Circles[1], place) : light.Circles[1].Mix(light.Circles[2], place - 1);
    }
}

/// <summary>The foot of the button, milled like the edge of a coin: it can be seen below.</summary>
public sealed class ClickerEdgeSprite(ClickerLight light) : Sprite("clicker edge")
{
    private const int Notches = 120;

    public override Vector2 Size => new(600);
    public override bool IsRound => true;
    public override Edges Overhang(Vector2 size) => s_shadow.Overhang;
    private static readonly Shadow s_shadow = Shadow.Soft(40);

    public override void Draw(SKCanvas canvas, SKRect rect, SKColor color)
    {
        s_shadow.Draw(canvas, rect, rect.Width / 2);
        using (var shader = SKShader.CreateLinearGradient(new(rect.Left, 0), new(rect.Right, 0),
            [light.Edge, light.Edge.Mix(light.Dark, 0.9), light.Edge], SKShaderTileMode.Clamp))
        using (var side = new SKPaint { IsAntialias = true, Shader = shader }) canvas.DrawOval(rect, side);
        // Seen from above, the notches stand closer together where the edge turns away.
        using var round = new SKPathBuilder();
        round.AddOval(rect);
        using var edge = round.Detach();
        canvas.ClipPath(edge, antialias: true);
        using var notch = new SKPaint { IsAntialias = true, StrokeWidth = 6, Color = light.Edge.Mix(SKColors.Black, 0.3).WithAlpha(130) };
        for (var i = 1; i < Notches / 2; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / Notches);
            var (x, y) = (rect.MidX - cos * rect.Width / 2, rect.MidY + sin * rect.Height / 2);
            canvas.DrawLine(x, y - 60, x, y, notch);
        }
    }
}

/// <summary>The button itself: a coin with a groove, light on its upper half, and the sign of what it gives.</summary>
public sealed class ClickerButtonSprite(ClickerLight light) : Sprite("clicker button")
{
    private const float Inner = 0.83f;

    private readonly Sprite m_Sign = Kit.Sprite(MaterialIconKind.CurrencyUsd);

    public override Vector2 Size => new(600);
    public override bool IsRound => true;

    public override void Draw(SKCanvas canvas, SKRect rect, SKColor color)
    {
        var (center, radius) = (new SKPoint(rect.MidX, rect.MidY), rect.Width / 2);
        void Circle(float share, params SKColor[] colors)
        {
            var size = radius * share;
            using var shader = SKShader.CreateLinearGradient(new(center.X, center.Y - size), new(center.X, center.Y + size), colors, SKShaderTileMode.Clamp);
            using var paint = new SKPaint { IsAntialias = true, Shader = shader };
            canvas.DrawCircle(center, size, paint);
        }
        Circle(1, SKColors.White, light.Light, light.Pure);
        Circle(0.98f, light.Light, light.Pure, light.Dark);
        Circle(Inner + 0.02f, light.Dark.Mix(light.Edge, 0.4), light.Pure, light.Light);
        Circle(Inner - 0.01f, light.Light.Mix(light.Pure, 0.3), light.Pure, light.Dark);

        canvas.Save();
        canvas.ClipRoundRect(new SKRoundRect(SKRect.Inflate(rect, -(1.01f - Inner) * radius, -(1.01f - Inner) * radius), radius), antialias: true);
        // The night is reflected in its lower half, the sky in the upper one.
        var below = SKRect.Create(center.X - 0.8f * radius, center.Y + 0.2f * radius, 1.6f * radius, 1.6f * radius);
        new GlowSprite(light.Light.WithAlpha(170)).Draw(canvas, below, color);
        var gloss = SKRect.Create(rect.Left + 0.04f * rect.Width, rect.Top - 0.12f * rect.Height, 0.92f * rect.Width, 0.62f * rect.Height);
        using (var white = new Fill(SKColors.White.WithAlpha(120), SKColors.White.WithAlpha(16)).Paint(canvas, gloss)) canvas.DrawOval(gloss, white);
        canvas.Restore();

        using (var shine = new SKPaint
        {
            IsAntialias = true,
            IsStroke = true,
            StrokeCap = SKStrokeCap.Round,
            StrokeWidth = 0.042f * radius,
            Color = SKColors.White.WithAlpha(225)
        })
        {
            var arc = SKRect.Inflate(rect, -0.085f * radius, -0.085f * radius);
            canvas.DrawArc(arc, 202, 36, false, shine);
            canvas.DrawArc(arc, 246, 5, false, shine);
        }

        var sign = SKRect.Inflate(rect, -0.2f * rect.Width, -0.2f * rect.Height);
        m_Sign.Draw(canvas, sign with { Top = sign.Top + 18, Bottom = sign.Bottom + 18 }, light.Edge.WithAlpha(170));
        m_Sign.Draw(canvas, sign, SKColors.White);
    }
}

/// <summary>The sky behind the button while a boost runs: dusk, and rays from the button.</summary>
public sealed class BoostSkySprite(float middle) : Sprite("boost")
{
    // The picture has no proportion of its own.
    public override Vector2 Size => default;

    public override void Draw(SKCanvas canvas, SKRect rect, SKColor color)
    {
        using (var dusk = new Fill(new(0x4C, 0x1D, 0x6B), new(0x14, 0x0C, 0x36)).Paint(canvas, rect)) canvas.DrawRect(rect, dusk);
        new GlowSprite(new SKColor(0xFF, 0x4F, 0x7E, 220)).Draw(canvas, SKRect.Create(rect.MidX - 1100, middle - 1100, 2200, 2200), color);
        new RaysSprite(SKColors.White.WithAlpha(34)).Draw(canvas, SKRect.Create(rect.MidX - 1000, middle - 1000, 2000, 2000), color);
    }
}

/// <summary>A ring, for the place of a tap; in a boost it strikes sparks.</summary>
public sealed class TapRingSprite(bool isBoosted) : Sprite("tap")
{
    private const float Ring = 240;
    private static readonly (float X, float Y, float Side)[] s_sparks = [
        (0.76f, 0.06f, 0.1f), (0.95f, 0.3f, 0.13f), (0.8f, 0.56f, 0.07f), (0.78f, 0.84f, 0.11f),
        (0.55f, 0.96f, 0.14f), (0.3f, 0.92f, 0.07f), (0.06f, 0.7f, 0.09f), (0.12f, 0.2f, 0.08f)
    ];

    protected override object Made => isBoosted;
    // Sparks fly beyond the ring.
    public override Vector2 Size => new(isBoosted ? 400 : Ring);
    public override bool IsRound => true;

    public override void Draw(SKCanvas canvas, SKRect rect, SKColor color)
    {
        var side = Ring * rect.Width / Size.X;
        new GlowSprite(SKColors.White.WithAlpha(150)).Draw(canvas, SKRect.Create(rect.MidX - side / 2, rect.MidY - side / 2, side, side), color);
        using var ring = new SKPaint { IsAntialias = true, IsStroke = true, StrokeWidth = 9, Color = SKColors.White.WithAlpha(150) };
        canvas.DrawCircle(rect.MidX, rect.MidY, side / 2 - 5, ring);
        canvas.DrawCircle(rect.MidX, rect.MidY, side / 3, ring);
        if (!isBoosted) return;
        var spark = new SparkSprite(Look.Spark);
        foreach (var (x, y, size) in s_sparks) spark.Draw(canvas,
            SKRect.Create(rect.Left + (x - size / 2) * rect.Width, rect.Top + (y - size / 2) * rect.Height, size * rect.Width, size * rect.Height),
            color);
    }
}

/// <summary>The sky at rest: stars of three sizes, fewer towards the town, and the glow of the button, so far above the middle.</summary>
public sealed class ClickerSkySprite(float up) : Sprite("clicker sky")
{
    private const int Count = 70;

    // The picture has no proportion of its own.
    public override Vector2 Size => default;

    public override void Draw(SKCanvas canvas, SKRect rect, SKColor color)
    {
        var random = new Random(7);
        using var star = new SKPaint { IsAntialias = true };
        for (var i = 0; i < Count; i++)
        {
            var (x, y, size) = (random.NextSingle(), MathF.Pow(random.NextSingle(), 1.4f), i % 9 == 0 ? 4.5f : i % 3 == 0 ? 3.2f : 2.2f);
            star.Color = new SKColor(0xD8, 0xDC, 0xFF).WithAlpha((byte)((1 - 0.7f * y) * (90 + 40 * size)));
            canvas.DrawCircle(rect.Left + x * rect.Width, rect.Top + 500 + 900 * y, size, star);
        }
        new GlowSprite(Look.Violet.WithAlpha(190)).Draw(canvas, SKRect.Create(rect.MidX - 900, rect.MidY - up - 900, 1800, 1800), color);
    }
}
