using System.Numerics;
using System.Runtime.CompilerServices;
using SkiaSharp;

namespace Engine;

/// <summary>A finished picture from a file. It is read when it is painted, in the size that is needed: what is shown is kept as an image.</summary>
public sealed class BitmapSprite(string name, Func<Stream> open) : Sprite(name)
{
    /// <summary>Kept whole: two painters may ask at once.</summary>
    private StrongBox<Vector2>? m_size;

    protected override object Made => Name;

    public override Vector2 Size
    {
        get
        {
            if (m_size is { } known) return known.Value;
            using var codec = Open();
            return (m_size = new(new(codec.Info.Width, codec.Info.Height))).Value;
        }
    }

    private SKCodec Open() => SKCodec.Create(open()) ?? throw new InvalidDataException($"{Name} is no picture");

    public override void Draw(SKCanvas canvas, SKRect rect, SKColor color)
    {
        using var codec = Open();
        var size = codec.GetScaledDimensions(Math.Min(1, rect.Width * canvas.TotalMatrix.MapRadius(1) / codec.Info.Width));
        using var pixels =
            new SKBitmap(new SKImageInfo(size.Width, size.Height, SKColorType.Bgra8888, codec.Info.IsOpaque ? SKAlphaType.Opaque : SKAlphaType.Premul));
        if (codec.GetPixels(pixels.Info, pixels.GetPixels()) != SKCodecResult.Success) throw new InvalidDataException($"{Name} cannot be read");
        // The image would copy pixels that may still change.
        pixels.SetImmutable();
        using var image = SKImage.FromBitmap(pixels);
        using var paint = color == SKColors.White ? null : new SKPaint { ColorFilter = SKColorFilter.CreateBlendMode(color, SKBlendMode.Modulate) };
        canvas.DrawImage(image, rect, new SKSamplingOptions(SKFilterMode.Linear), paint);
    }
}
