using SkiaSharp;

namespace Engine;

/// What fills a shape: one colour, or two along an angle (0 is left to right, 90 is bottom to top).
public readonly record struct Fill(SKColor From, SKColor To, float Angle = -90)
{
    public static implicit operator Fill(SKColor color) => new(color, color);
    public bool IsPlain => From == To;
    public bool IsOpaque => From.Alpha == 255 && To.Alpha == 255;

    public Fill Times(SKColor color) => new(From.Times(color), To.Times(color), Angle);

    /// For shapes in this rectangle: the first colour touches one corner, the second the other.
    public SKPaint Paint(SKRect rect)
    {
        var paint = new SKPaint { IsAntialias = true, Color = From };
        if (IsPlain) return paint;
        using var shader = Angle % 90 == 0 ? Strip(rect) : Gradient(rect);
        paint.Color = SKColors.White;
        paint.Shader = shader;
        return paint;
    }

    private SKShader Gradient(SKRect rect)
    {
        var (sin, cos) = MathF.SinCos(Angle * MathF.PI / 180);
        var half = (MathF.Abs(rect.Width * cos) + MathF.Abs(rect.Height * sin)) / 2;
        var along = new SKPoint(cos * half, -sin * half);
        var center = new SKPoint(rect.MidX, rect.MidY);
        return SKShader.CreateLinearGradient(center - along, center + along, [From, To], SKShaderTileMode.Clamp);
    }

    /// Stretching a thin gradient costs a tenth of computing a large one.
    private SKShader Strip(SKRect rect)
    {
        const int steps = 256;
        var isLevel = Angle % 180 == 0;
        var info = new SKImageInfo(isLevel ? steps : 1, isLevel ? 1 : steps, SKColorType.Bgra8888, IsOpaque ? SKAlphaType.Opaque : SKAlphaType.Premul);
        using var surface = SKSurface.Create(info);
        using var gradient = Gradient(info.Rect);
        using var paint = new SKPaint { Shader = gradient };
        surface.Canvas.DrawPaint(paint);
        using var strip = surface.Snapshot();
        var place = SKMatrix.CreateScaleTranslation(rect.Width / info.Width, rect.Height / info.Height, rect.Left, rect.Top);
        return strip.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, new SKSamplingOptions(SKFilterMode.Nearest), place);
    }
}

public readonly record struct Shadow(SKColor Color, float Blur, float Down)
{
    /// Black at 43 %, moved down by 0.7 of the blur.
    public static Shadow Soft(float blur) => new(new SKColor(0, 0, 0, 110), blur, blur * 0.7f);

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
