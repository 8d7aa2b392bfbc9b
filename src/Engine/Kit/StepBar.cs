using SkiaSharp;

namespace Engine;

/// <summary>Steps as pieces of a bar, lit as far as they are done.</summary>
public sealed class StepBar : Graphic
{
    /// <summary>Narrower pieces are no pieces any more: the bar is whole then.</summary>
    private const float SmallestPiece = 10;

    private int m_count = 1;
    private float m_done;
    private Sprite? m_mark;
    private Fill m_fill = Look.ProgressFill, m_track = Look.WellFill;

    public int Count { get => m_count; set => Change(ref m_count, Math.Max(1, value)); }
    /// <summary>The last piece may be lit in part.</summary>
    public float Done { get => m_done; set => Change(ref m_done, value); }
    public Fill Fill { get => m_fill; set => Change(ref m_fill, value); }

    /// <summary>Colour of what is not done. A well in a card; on the bare screen it must be lighter than that.</summary>
    public Fill Track { get => m_track; set => Change(ref m_track, value); }

    /// <summary>A picture on each piece that is lit.</summary>
    public Sprite? Mark { get => m_mark; set => Change(ref m_mark, value); }

    protected override object PictureKey => (m_count, m_done, m_fill, m_track, m_mark, Ink);

    protected internal override void Paint(SKCanvas canvas, SKRect rect)
    {
        var gap = MathF.Min(20, 0.13f * rect.Width / m_count);
        var piece = (rect.Width + gap) / m_count - gap;
        if (piece < SmallestPiece) DrawPieces(canvas, rect, 1, m_done / m_count, rect.Width, 0);
        else DrawPieces(canvas, rect, m_count, m_done, piece, gap);
    }

    private void DrawPieces(SKCanvas canvas, SKRect rect, int count, float done, float width, float gap)
    {
        var radius = MathF.Min(0.2f * width, rect.Height / 2);
        using var lit = m_fill.Times(Ink).Paint(canvas, rect);
        using var dark = m_track.Times(Ink).Paint(canvas, rect);
        using var light = new SKPaint { IsAntialias = true, Color = SKColors.White.WithAlpha(70) };
        for (var i = 0; i < count; i++)
        {
            var piece = SKRect.Create(rect.Left + i * (width + gap), rect.Top, width, rect.Height);
            canvas.DrawRoundRect(piece, radius, radius, dark);
            var share = Math.Clamp(done - i, 0, 1);
            if (share <= 0) continue;
            canvas.Save();
            canvas.ClipRect(piece with { Right = piece.Left + share * width });
            canvas.DrawRoundRect(piece, radius, radius, lit);
            var inset = MathF.Min(0.2f * width, 14);
            canvas.DrawRoundRect(SKRect.Create(piece.Left + inset, piece.Top + 0.16f * piece.Height, width - 2 * inset, 0.16f * piece.Height), 6, 6, light);
            canvas.Restore();
            var side = 0.76f * piece.Height;
            if (share >= 1) m_mark?.Draw(canvas, SKRect.Create(piece.MidX - side / 2, piece.MidY - side / 2, side, side), Ink);
        }
    }
}
