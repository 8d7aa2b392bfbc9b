using SkiaSharp;

namespace Engine;

public enum ImageFill { Whole, Radial, Horizontal, Vertical }

/// Shows a sprite; without one, a plain rectangle in its colour.
public sealed class Image : Graphic
{
    private Sprite? m_sprite;
    private ImageFill m_fillKind;
    private float m_fillAmount = 1;
    private bool m_keepsAspect = true;

    public Sprite? Sprite { get => m_sprite; set => Change(ref m_sprite, value); }
    public ImageFill FillKind { get => m_fillKind; set => Change(ref m_fillKind, value); }
    /// 0 to 1.
    public float FillAmount { get => m_fillAmount; set => Change(ref m_fillAmount, Math.Clamp(value, 0, 1)); }
    public bool KeepsAspect { get => m_keepsAspect; set => Change(ref m_keepsAspect, value); }

    protected internal override void Paint(SKCanvas canvas, SKRect rect)
    {
        if (m_sprite != null) { m_sprite.Draw(canvas, rect, Color); return; }
        using var paint = new SKPaint { Color = Color };
        canvas.DrawRect(rect, paint);
    }
}
