using System.Numerics;
using SkiaSharp;
using Svg.Skia;

namespace Engine;

/// Draws an SVG text. It is read when it is first needed.
public sealed class SvgSprite(string name, string svg) : Sprite(name)
{
    private SKPicture? m_picture;

    private SKPicture Picture => m_picture ??= new SKSvg().FromSvg(svg) ?? throw new InvalidDataException($"{Name} is no drawing");

    public override Vector2 Size => new(Picture.CullRect.Width, Picture.CullRect.Height);

    public override void Draw(SKCanvas canvas, SKRect rect, SKColor color)
    {
        var bounds = Picture.CullRect;
        canvas.Save();
        canvas.Translate(rect.Left, rect.Top);
        canvas.Scale(rect.Width / bounds.Width, rect.Height / bounds.Height);
        canvas.Translate(-bounds.Left, -bounds.Top);
        using var tint = color == SKColors.White ? null : new SKPaint { ColorFilter = SKColorFilter.CreateBlendMode(color, SKBlendMode.Modulate) };
        canvas.DrawPicture(Picture, tint);
        canvas.Restore();
    }
}
