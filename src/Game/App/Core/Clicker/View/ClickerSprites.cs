using System.Numerics;
using Material.Icons;
using SkiaSharp;

namespace App.Core.Clicker.View;

/// A circle of six strokes with gaps, teal on one side and violet on the other.
public sealed class ArcsSprite(float radius, float width, float turn) : Sprite($"arcs {radius} {turn}")
{
    private const int Count = 6;
    private const float Gap = 9;
    /// Plain pieces, too short for the eye, cost a quarter of a gradient. The circles turn all the time.
    private const int Pieces = 8;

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
        const float arc = 360f / Count - Gap, length = arc / Pieces;
        using var pen = new SKPaint { IsStroke = true, StrokeWidth = width };
        for (var i = 0; i < Count; i++)
        {
            var start = turn + i * 360f / Count + Gap / 2;
            AddEnd(start);
            AddEnd(start + arc);
            for (var piece = 0; piece < Pieces; piece++)
            {
                using var line = new SKPathBuilder();
                // A little longer, so that no gap shows before the next one.
                line.AddArc(new SKRect(-radius, -radius, radius, radius), start + piece * length, length + (piece < Pieces - 1 ? 0.3f : 0));
                using var middle = line.Detach();
                m_Pieces.Add((pen.GetFillPath(middle)!, ColorAt(start + (piece + 0.5f) * length)));
            }
        }
    }

    private void AddEnd(float angle)
    {
        var (sin, cos) = MathF.SinCos(angle * MathF.PI / 180);
        using var end = new SKPathBuilder();
        end.AddCircle(cos * radius, sin * radius, width / 2);
        m_Pieces.Add((end.Detach(), ColorAt(angle)));
    }

    /// Teal at the upper left, violet at the lower right.
    private static SKColor ColorAt(float angle)
    {
        var place = 1 + MathF.Cos((angle - 45) * MathF.PI / 180);
        var (from, to) = place < 1 ? (Look.Teal, Look.Sky) : (Look.Sky, Look.Violet);
        byte Between(byte a, byte b) => (byte)(a + (b - a) * (place < 1 ? place : place - 1));
        return new SKColor(Between(from.Red, to.Red), Between(from.Green, to.Green), Between(from.Blue, to.Blue));
    }
}

/// The button itself: a violet ball with light on its upper half, and the sign of what it gives.
public sealed class ClickerButtonSprite() : Sprite("clicker button")
{
    private readonly Sprite m_Sign = Kit.Sprite(MaterialIconKind.CurrencyUsd);

    public override Vector2 Size => new(640);
    public override bool IsRound => true;
    public override Edges Overhang(Vector2 size) => ShadowOf(size.X).Overhang;
    private static Shadow ShadowOf(float side) => Shadow.Soft(side * 0.04f);

    public override void Draw(SKCanvas canvas, SKRect rect, SKColor color)
    {
        var (center, radius) = (new SKPoint(rect.MidX, rect.MidY), rect.Width / 2);
        ShadowOf(rect.Width).Draw(canvas, rect, radius);
        using var paint = new SKPaint { IsAntialias = true };
        using (paint.Shader = SKShader.CreateLinearGradient(new(rect.MidX, rect.Top), new(rect.MidX, rect.Bottom), [new(0x8E, 0x74, 0xFF), new(0x4A, 0x38, 0xC8)], SKShaderTileMode.Clamp))
            canvas.DrawCircle(center, radius, paint);
        var light = SKRect.Create(rect.Left + 0.055f * rect.Width, rect.Top + 0.04f * rect.Height, 0.89f * rect.Width, 0.8f * rect.Height);
        using (paint.Shader = SKShader.CreateLinearGradient(new(rect.MidX, light.Top), new(rect.MidX, rect.MidY), [new(255, 255, 255, 90), new(255, 255, 255, 0)], SKShaderTileMode.Clamp))
            canvas.DrawOval(light, paint);
        m_Sign.Draw(canvas, SKRect.Inflate(rect, -0.24f * rect.Width, -0.24f * rect.Height), SKColors.White);
    }
}
