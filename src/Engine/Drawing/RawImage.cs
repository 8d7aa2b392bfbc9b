using SkiaSharp;

namespace Engine;

/// <summary>A picture that repeats in both directions and can be moved without end.</summary>
public sealed class RawImage : Graphic
{
    private Sprite? m_texture;
    private Rect m_textureRect = new(0, 0, 1, 1);

    public Sprite? Texture { get => m_texture; set => Change(ref m_texture, value); }
    /// <summary>What the object's rectangle shows: 1 is the texture's whole width or height, and everything beyond repeats it.</summary>
    public Rect TextureRect { get => m_textureRect; set => Change(ref m_textureRect, value); }

    protected internal override void Paint(SKCanvas canvas, SKRect rect)
    {
        if (m_texture == null || m_textureRect.Width <= 0 || m_textureRect.Height <= 0) return;
        var tile = new SKRect(0, 0, rect.Width / m_textureRect.Width, rect.Height / m_textureRect.Height);
        using var recorder = new SKPictureRecorder();
        m_texture.Draw(recorder.BeginRecording(tile), tile, Ink);
        using var picture = recorder.EndRecording();
        var place = SKMatrix.CreateTranslation(-m_textureRect.X % 1 * tile.Width, (m_textureRect.Y + m_textureRect.Height) % 1 * tile.Height);
        using var shader = picture.ToShader(SKShaderTileMode.Repeat, SKShaderTileMode.Repeat, SKFilterMode.Linear, place, tile);
        using var paint = new SKPaint { Shader = shader };
        canvas.DrawRect(rect, paint);
    }
}
