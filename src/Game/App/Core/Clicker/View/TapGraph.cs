using SkiaSharp;

namespace App.Core.Clicker.View;

/// The last seconds of tapping as a curve that moves to the left.
public sealed class TapGraph : Graphic
{
    private const int VisibleSize = 150;
    private readonly float[] m_Values = new float[VisibleSize];
    private int m_First;
    private bool m_IsFlat;

    public void Fill(float value)
    {
        Array.Fill(m_Values, value);
        m_IsFlat = true;
        Repaint();
    }

    public void Add(float value)
    {
        var stays = m_IsFlat && m_Values[m_First] == value;
        m_Values[m_First] = value;
        m_First = (m_First + 1) % VisibleSize;
        if (stays) return;
        m_IsFlat = Array.TrueForAll(m_Values, x => x == value);
        Repaint();
    }

    protected override void Paint(SKCanvas canvas, SKRect rect)
    {
        SKPoint At(int i) => new(rect.Left + rect.Width * i / (VisibleSize - 1), rect.Bottom - 6 - (rect.Height - 12) * m_Values[(m_First + i) % VisibleSize]);

        using var line = new SKPathBuilder();
        line.MoveTo(At(0));
        for (var i = 1; i < VisibleSize; i++) line.LineTo(At(i));
        using var curve = line.Snapshot();
        using var paint = new SKPaint { IsAntialias = true, Color = Engine.Look.Teal, IsStroke = true, StrokeWidth = 9, StrokeJoin = SKStrokeJoin.Round, StrokeCap = SKStrokeCap.Round };
        canvas.DrawPath(curve, paint);

        line.LineTo(rect.Right, rect.Bottom);
        line.LineTo(rect.Left, rect.Bottom);
        line.Close();
        using var area = line.Detach();
        using var shader = SKShader.CreateLinearGradient(new(0, rect.Top), new(0, rect.Bottom), [Engine.Look.Teal.WithAlpha(90), Engine.Look.Teal.WithAlpha(20)], SKShaderTileMode.Clamp);
        using var fill = new SKPaint { IsAntialias = true, Shader = shader };
        canvas.DrawPath(area, fill);
    }
}
