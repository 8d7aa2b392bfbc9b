using System.Numerics;
using SkiaSharp;

namespace Engine;

/// A finished picture from a file. Like a drawing it is read when it is painted: what is shown is kept as an image of its size.
public sealed class BitmapSprite(string name, Func<Stream> open) : Sprite(name)
{
    private readonly WeakReference<SKImage?> m_image = new(null);

    private SKImage Image
    {
        get
        {
            if (m_image.TryGetTarget(out var image)) return image;
            using var stream = open();
            m_image.SetTarget(image = SKImage.FromEncodedData(stream) ?? throw new InvalidDataException($"{Name} is no picture"));
            return image;
        }
    }

    public override Vector2 Size => new(Image.Width, Image.Height);

    public override void Draw(SKCanvas canvas, SKRect rect, SKColor color)
    {
        using var paint = color == SKColors.White ? null : new SKPaint { ColorFilter = SKColorFilter.CreateBlendMode(color, SKBlendMode.Modulate) };
        canvas.DrawImage(Image, rect, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear), paint);
    }
}
