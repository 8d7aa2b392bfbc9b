using SkiaSharp;

namespace Engine;

/// <summary>A curve through evenly spaced values, from left to right, with a soft area of its colour below.</summary>
public sealed class LineChart : Graphic
{
    private const float LineWidth = 10, MarkGlow = 76;
    /// <summary>A piece that bends less than this is drawn as a line: that takes a third of the time.</summary>
    private const float Unseen = 0.4f;
    private static readonly SKColor s_gridColor = Look.Dim.WithAlpha(30);

    private float[] m_values = [];
    private (float From, float To)? m_range;
    private int m_gridLines;
    private bool m_marksLast;
    private float m_ahead;

    /// <summary>The values at the lower and the upper edge; by itself the chart fits the values.</summary>
    public (float From, float To)? Range { get => m_range; set => Change(ref m_range, value); }
    public int GridLines { get => m_gridLines; set => Change(ref m_gridLines, value); }
    /// <summary>A dot on the newest value.</summary>
    public bool MarksLast { get => m_marksLast; set => Change(ref m_marksLast, value); }

    /// <summary>Room that is left on the right of the newest value.</summary>
    public float Ahead { get => m_ahead; set => Change(ref m_ahead, value); }

    public void Show(ReadOnlySpan<float> values)
    {
        if (values.SequenceEqual(m_values)) return;
        if (m_values.Length == values.Length) values.CopyTo(m_values);
        else m_values = values.ToArray();
        Repaint();
    }

    protected internal override Edges Overhang => new(MarkGlow);

    protected internal override void Paint(SKCanvas canvas, SKRect rect)
    {
        DrawGrid(canvas, rect);
        if (m_values.Length < 2) return;
        rect.Right -= m_ahead;
        var (from, to) = m_range ?? (m_values.Min(), m_values.Max());
        // All values alike: a line in the middle.
        if (to <= from) (from, to) = (from - 1, from + 1);

        var points = new SKPoint[m_values.Length];
        for (var i = 0; i < points.Length; i++)
            points[i] = new SKPoint(rect.Left + rect.Width * i / (points.Length - 1),
                rect.Bottom - rect.Height * Math.Clamp((m_values[i] - from) / (to - from), 0, 1));

        using var path = new SKPathBuilder();
        path.MoveTo(points[0]);
        AddCurve(path, points);
        using var curve = path.Snapshot();
        path.LineTo(rect.Right, rect.Bottom);
        path.LineTo(rect.Left, rect.Bottom);
        path.Close();
        using var area = path.Detach();
        using (var below = new Fill(Ink.WithAlpha(100), Ink.WithAlpha(0)).Paint(canvas, rect))
        {
            // The line hides its upper edge; a soft one would take twice as long.
            below.IsAntialias = false;
            canvas.DrawPath(area, below);
        }

        using var line = new SKPaint
        {
            Color = Ink,
            IsAntialias = true,
            IsStroke = true,
            StrokeWidth = LineWidth,
            StrokeJoin = SKStrokeJoin.Round,
            StrokeCap = SKStrokeCap.Round
        };
        canvas.DrawPath(curve, line);
        if (!m_marksLast) return;
        line.IsStroke = false;
        GlowSprite.Draw(canvas, new(points[^1].X, points[^1].Y), MarkGlow, Ink.WithAlpha(170));
        line.Color = SKColors.White;
        canvas.DrawCircle(points[^1], LineWidth * 1.9f, line);
        line.Color = Ink;
        canvas.DrawCircle(points[^1], LineWidth * 1.25f, line);
    }

    /// <summary>Through all points, and nowhere higher or lower than they are.</summary>
    private static void AddCurve(SKPathBuilder path, SKPoint[] points)
    {
        var third = (points[1].X - points[0].X) / 3;
        var slope = SlopeAt(0);
        for (var i = 1; i < points.Length; i++)
        {
            var (from, to, next) = (points[i - 1], points[i], SlopeAt(i));
            var straight = (to.Y - from.Y) / 3;
            if (MathF.Abs(slope - straight) < Unseen && MathF.Abs(next - straight) < Unseen) path.LineTo(to);
            else path.CubicTo(from.X + third, from.Y + slope, to.X - third, to.Y - next, to.X, to.Y);
            slope = next;
        }

        // The slope at a point; level where the curve turns.
        float SlopeAt(int i)
        {
            if (i == 0 || i == points.Length - 1) return (points[Math.Max(i, 1)].Y - points[Math.Max(i, 1) - 1].Y) / 3;
            var (before, after) = (points[i].Y - points[i - 1].Y, points[i + 1].Y - points[i].Y);
            return before * after <= 0 ? 0 : 2 * before * after / (before + after) / 3;
        }
    }

    private void DrawGrid(SKCanvas canvas, SKRect rect)
    {
        using var faint = new SKPaint { Color = s_gridColor, StrokeWidth = 3 };
        for (var i = 1; i <= m_gridLines; i++)
        {
            var y = rect.Top + rect.Height * i / (m_gridLines + 1);
            canvas.DrawLine(rect.Left, y, rect.Right, y, faint);
        }
    }
}
