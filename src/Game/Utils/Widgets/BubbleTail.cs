using SkiaSharp;

namespace Utils;

/// <summary>Reaches from a bubble to what it speaks of.</summary>
public sealed class BubbleTail : Graphic
{
    private const float Roundness = 14;

    private bool m_PointsUp = true;

    public bool PointsUp { get => m_PointsUp; set => Change(ref m_PointsUp, value); }

    protected override bool IsCheap => true;

    protected override void Paint(SKCanvas canvas, SKRect rect)
    {
        var (tip, foot) = m_PointsUp ? (rect.Top, rect.Bottom) : (rect.Bottom, rect.Top);
        var slope = Roundness * rect.Width / 2 / rect.Height;
        var below = tip + (m_PointsUp ? Roundness : -Roundness);
        using var line = new SKPathBuilder();
        line.MoveTo(rect.Left, foot);
        line.LineTo(rect.MidX - slope, below);
        line.QuadTo(rect.MidX, tip, rect.MidX + slope, below);
        line.LineTo(rect.Right, foot);
        line.Close();
        using var path = line.Detach();
        using var paint = new SKPaint { Color = Color, IsAntialias = true };
        canvas.DrawPath(path, paint);
    }
}
