using System.Text.RegularExpressions;
using SkiaSharp;

namespace App.Core.Investments.Estates;

/// <summary>A country in its shallow sea. The land is painted anew at every zoom, so its coast is always sharp; the soft light is kept as an image.</summary>
public sealed partial class LandGraphic : Graphic
{
    /// <summary>The width of outlines in their files.</summary>
    private const float FileWidth = 1000;
    /// <summary>The reach of the light into the sea, and the dots of its picture in a unit; it is soft enough for few.</summary>
    private const float Shallows = 110, Dots = 0.5f;

    /// <summary>The height by which the land stands out of the sea.</summary>
    private const float Cliff = 9;

    private static readonly SKColor
        s_land = new(0x62, 0x6C, 0xEA), s_north = new(0x93, 0x9E, 0xFF), s_south = new(0x38, 0x3E, 0xB4), s_cliff = new(0x1E, 0x20, 0x66),
        s_water = new(0x2A, 0xC8, 0xD8), s_coast = new(0xDC, 0xE2, 0xFF);

    private readonly SKPath m_Outline;
    private SKImage? m_Light;

    public LandGraphic(string drawing)
    {
        var files = ShippedFiles.Current;
        var svg = files.ReadText(files.Find(AssetKind.Drawing, drawing) ?? throw new FileNotFoundException(drawing));
        m_Outline = SKPath.ParseSvgPathData(PathData().Match(svg).Groups[1].Value);
        Proportion = float.Parse(Height().Match(svg).Groups[1].Value) / FileWidth;
    }

    /// <summary>The land's height as a share of its width.</summary>
    public float Proportion { get; }

    protected override Edges Overhang => new(Shallows);
    protected override bool IsCheap => true;

    protected override void Paint(SKCanvas canvas, SKRect rect)
    {
        m_Light ??= PaintLight(rect.Size);
        using var paint = new SKPaint { IsAntialias = true };
        canvas.Save();
        canvas.Scale(rect.Width / FileWidth);
        canvas.Translate(0, Cliff);
        paint.Color = s_cliff;
        canvas.DrawPath(m_Outline, paint);
        canvas.Translate(0, -Cliff);
        paint.Color = s_land;
        canvas.DrawPath(m_Outline, paint);
        canvas.Restore();

        rect.Inflate(Shallows, Shallows);
        canvas.DrawImage(m_Light, rect, new SKSamplingOptions(SKFilterMode.Nearest));
        rect.Inflate(-Shallows, -Shallows);

        canvas.Scale(rect.Width / FileWidth);
        (paint.Color, paint.IsStroke) = (s_coast, true);
        canvas.DrawPath(m_Outline, paint);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        m_Light?.Dispose();
        m_Light = null;
    }

    /// <summary>The sea shines where it is shallow, the land is lighter in the north.</summary>
    private SKImage PaintLight(SKSize size)
    {
        var info = new SKImageInfo((int)((size.Width + 2 * Shallows) * Dots), (int)((size.Height + 2 * Shallows) * Dots),
            SKColorType.Bgra8888, SKAlphaType.Premul);
        using var surface = SKSurface.Create(info);
        var canvas = surface.Canvas;
        canvas.Scale(Dots);
        canvas.Translate(Shallows, Shallows);
        canvas.Scale(size.Width / FileWidth);

        using var paint = new SKPaint { IsAntialias = true, StrokeJoin = SKStrokeJoin.Round, IsStroke = true };
        foreach (var (reach, strength) in new[] { (75f, 22), (50f, 30), (27f, 40), (10f, 70) })
        {
            (paint.StrokeWidth, paint.Color) = (2 * reach, s_water.WithAlpha((byte)strength));
            canvas.DrawPath(m_Outline, paint);
        }
        // Clears the shallows where the land and its cliffs lie.
        (paint.IsStroke, paint.BlendMode) = (false, SKBlendMode.Clear);
        canvas.DrawPath(m_Outline, paint);
        canvas.Translate(0, Cliff);
        canvas.DrawPath(m_Outline, paint);
        canvas.Translate(0, -Cliff);

        using var slope = SKShader.CreateLinearGradient(new(0, 0), new(0, size.Height / size.Width * FileWidth),
            [s_north.WithAlpha(200), s_land.WithAlpha(0), s_south.WithAlpha(200)], SKShaderTileMode.Clamp);
        using var soft = SKMaskFilter.CreateBlur(SKBlurStyle.Inner, 6);
        (paint.Color, paint.BlendMode, paint.Shader, paint.MaskFilter) = (SKColors.White, SKBlendMode.SrcOver, slope, soft);
        canvas.DrawPath(m_Outline, paint);
        return surface.Snapshot();
    }

    [GeneratedRegex(" d=\"([^\"]+)\"")] private static partial Regex PathData();
    [GeneratedRegex("viewBox=\"0 0 1000 (\\d+)\"")] private static partial Regex Height();
}
