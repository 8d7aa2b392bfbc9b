using SkiaSharp;

namespace Engine;

/// <summary>The quiet night beside the canvas, where the window has another shape. The picture fades into it: there is no edge.</summary>
public static class Surround
{
    /// <summary>Width of the fading edge in units; content begins further inside.</summary>
    private const float Fading = 50;

    public static readonly SKColor Color = new(0x0A, 0x0E, 0x22);

    internal static void DrawFading(SKCanvas canvas, SKSizeI window, SKRectI part)
    {
        var fit = new CanvasFit(window);
        SKRect shown = fit.Bounds;
        var length = MathF.Ceiling(Fading * fit.Scale);
        if (fit.Left >= 1)
        {
            Fade(canvas, part, shown with { Right = shown.Left + length }, 0);
            Fade(canvas, part, shown with { Left = shown.Right - length }, 180);
        }
        if (fit.Top >= 1)
        {
            Fade(canvas, part, shown with { Bottom = shown.Top + length }, -90);
            Fade(canvas, part, shown with { Top = shown.Bottom - length }, 90);
        }
    }

    private static void Fade(SKCanvas canvas, SKRectI part, SKRect edge, float angle)
    {
        // Soft shapes reach a pixel or two beyond the canvas.
        if (!SKRect.Inflate(edge, 2, 2).IntersectsWith(part)) return;
        canvas.Save();
        canvas.ResetMatrix();
        canvas.ClipRect(part);
        using (var paint = new Fill(Color, Color.WithAlpha(0), angle).Paint(canvas, edge)) canvas.DrawRect(SKRect.Inflate(edge, 2, 2), paint);
        canvas.Restore();
    }
}
