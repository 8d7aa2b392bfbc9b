using SkiaSharp;

namespace Engine;

public enum ImageFill { Whole, Radial, Horizontal, Vertical }

/// <summary>Shows a sprite in its own proportions; without one, a plain rectangle in its colour.</summary>
public sealed class Image : Graphic
{
    private Sprite? m_sprite;
    private ImageFill m_fillKind;
    private float m_fillAmount = 1;

    public Sprite? Sprite { get => m_sprite; set => Change(ref m_sprite, value); }
    public ImageFill FillKind { get => m_fillKind; set => Change(ref m_fillKind, value); }
    /// <summary>Share that is drawn, 0 to 1: clockwise from the top, from the left, or from the bottom.</summary>
    public float FillAmount { get => m_fillAmount; set => Change(ref m_fillAmount, Math.Clamp(value, 0, 1)); }

    private bool IsWhole => m_fillKind == ImageFill.Whole || m_fillAmount >= 1;

    protected override object PictureKey => (m_sprite, IsWhole ? ImageFill.Whole : m_fillKind, IsWhole ? 1 : m_fillAmount, Ink);
    protected internal override SKColor? Plain => m_sprite == null && IsWhole ? Ink : null;
    protected internal override float? OpaqueFrom => Plain != null ? 0 : null;
    protected internal override bool IsCheap => m_sprite is { IsCheap: true };
    protected internal override bool TakesLong => m_sprite is { TakesLong: true };
    protected internal override bool IsRound => m_sprite is { IsRound: true };
    protected internal override Edges Overhang => m_sprite == null ? default : m_sprite.Overhang(Node.Size);

    protected internal override void Paint(SKCanvas canvas, SKRect rect)
    {
        if (!IsWhole)
        {
            if (m_fillAmount <= 0) return;
            using var part = Part(rect);
            canvas.ClipPath(part, antialias: true);
        }
        if (m_sprite != null)
        {
            m_sprite.Draw(canvas, Fit(rect), Ink);
            return;
        }
        using var paint = new SKPaint { Color = Ink };
        canvas.DrawRect(rect, paint);
    }

    private SKRect Fit(SKRect rect)
    {
        var size = m_sprite!.Size;
        return size.X > 0 && size.Y > 0 ? rect.AspectFit(new SKSize(size.X, size.Y)) : rect;
    }

    private SKPath Part(SKRect rect)
    {
        using var path = new SKPathBuilder();
        if (m_fillKind == ImageFill.Horizontal) path.AddRect(new SKRect(rect.Left, rect.Top, rect.Left + rect.Width * m_fillAmount, rect.Bottom));
        else if (m_fillKind == ImageFill.Vertical) path.AddRect(new SKRect(rect.Left, rect.Bottom - rect.Height * m_fillAmount, rect.Right, rect.Bottom));
        else
        {
            var reach = MathF.Max(rect.Width, rect.Height);
            var around = new SKRect(rect.MidX - reach, rect.MidY - reach, rect.MidX + reach, rect.MidY + reach);
            path.MoveTo(rect.MidX, rect.MidY);
            path.ArcTo(around, -90, 360 * m_fillAmount, false);
            path.Close();
        }
        return path.Detach();
    }
}
