using System.Numerics;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine;

/// <summary>What fills a shape: one colour, or two along an angle (0 is left to right, 90 is bottom to top).</summary>
public readonly record struct Fill(SKColor From, SKColor To, float Angle = -90)
{
    public static implicit operator Fill(SKColor color) => new(color, color);
    public bool IsPlain => From == To;
    public bool IsOpaque => From.Alpha == 255 && To.Alpha == 255;

    public Fill Times(SKColor color) => new(From.Times(color), To.Times(color), Angle);

    /// <summary>Paint for shapes in this rectangle: the first colour touches one corner, the second the other.</summary>
    public SKPaint Paint(SKCanvas canvas, SKRect rect)
    {
        var paint = new SKPaint { IsAntialias = true, Color = From };
        if (IsPlain) return paint;
        using var shader = Angle % 90 == 0 ? Strip(rect, canvas.TotalMatrix.MapRadius(1)) : Slanted(rect);
        paint.Color = SKColors.White;
        paint.Shader = shader;
        return paint;
    }

    private SKShader Slanted(SKRect rect)
    {
        var (sin, cos) = MathF.SinCos(Angle * MathF.PI / 180);
        var half = (MathF.Abs(rect.Width * cos) + MathF.Abs(rect.Height * sin)) / 2;
        var along = new SKPoint(cos * half, -sin * half);
        var center = new SKPoint(rect.MidX, rect.MidY);
        return SKShader.CreateLinearGradient(center - along, center + along, [From, To], SKShaderTileMode.Clamp);
    }

    /// <summary>A thin dithered gradient, pixel by pixel, that repeats across: twenty times as fast as a computed one.</summary>
    private SKShader Strip(SKRect rect, float scale)
    {
        const int margin = 32; // for soft edges and what stands out
        var isLevel = Angle % 180 == 0;
        var isBackwards = (Angle % 360 + 360) % 360 is 90 or 180;
        var length = (int)Math.Clamp(MathF.Round((isLevel ? rect.Width : rect.Height) * scale), 1, 8192);
        var (from, to) = (Dither.Exact(isBackwards ? To : From), Dither.Exact(isBackwards ? From : To));

        // Asking the bitmap for its width at each pixel would take longer than all the rest.
        var (width, height) = isLevel ? (length + 2 * margin, Dither.Side) : (Dither.Side, length + 2 * margin);
        using var strip = new SKBitmap(width, height, SKColorType.Bgra8888, IsOpaque ? SKAlphaType.Opaque : SKAlphaType.Premul);
        var pixels = MemoryMarshal.Cast<byte, uint>(strip.GetPixelSpan());
        for (var i = 0; i < pixels.Length; i++)
        {
            var (x, y) = (i % width, i / width);
            var place = ((isLevel ? x : y) - margin + 0.5f) / length;
            pixels[i] = Dither.Pixel(Vector4.Lerp(from, to, Math.Clamp(place, 0, 1)), x, y);
        }
        var (left, top) = isLevel ? (rect.Left - margin / scale, rect.Top) : (rect.Left, rect.Top - margin / scale);
        return strip.ToShader(SKShaderTileMode.Repeat, SKShaderTileMode.Repeat,
            new SKSamplingOptions(SKFilterMode.Nearest),
            SKMatrix.CreateScaleTranslation(1 / scale, 1 / scale, left, top));
    }
}

/// <summary>What a shape throws on all that lies behind it: a shadow, or its own light.</summary>
public readonly record struct Shadow(SKColor Color, float Blur, float Down)
{
    /// <summary>Black at 43 %, moved down by 0.7 of the blur.</summary>
    public static Shadow Soft(float blur) => new(new SKColor(0, 0, 0, 110), blur, blur * 0.7f);

    /// <summary>The light that a card or a scene of this colour throws to all sides.</summary>
    public static Shadow Around(SKColor color) => new(color.WithAlpha(130), 44, 8);

    /// <summary>The light that a button of this colour throws.</summary>
    public static Shadow Of(SKColor color) => new(color.WithAlpha(150), 34, 30);

    public Edges Overhang => Color.Alpha == 0 ? default : new(Blur * 2, MathF.Max(0, Blur * 2 - Down), Blur * 2, Blur * 2 + Down);

    public void Draw(SKCanvas canvas, SKRect rect, float radius)
    {
        if (Color.Alpha == 0) return;
        using var paint = new SKPaint { Color = Color, IsAntialias = true };
        using var blur = Blur > 0 ? SKMaskFilter.CreateBlur(SKBlurStyle.Normal, Blur) : null;
        paint.MaskFilter = blur;
        rect.Offset(0, Down);
        canvas.DrawRoundRect(rect, radius, radius, paint);
    }
}
