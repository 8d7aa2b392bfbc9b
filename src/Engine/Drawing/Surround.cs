using SkiaSharp;

namespace Engine;

/// <summary>
/// The quiet night beside the canvas, where the window has another shape. The picture fades into it: there is no edge. It stands still, and is painted
/// once for each size of the window.
/// </summary>
public sealed class Surround : IDisposable
{
    /// <summary>Width of the fading edge in units; content begins further inside.</summary>
    private const float Fading = 50;

    public static readonly SKColor Color = new(0x0A, 0x0E, 0x22);

    private readonly Runtime m_runtime;
    private readonly List<(SKImage Picture, SKRectI Place)> m_sides = [];
    private SKSizeI m_window;

    internal Surround(Runtime runtime) => m_runtime = runtime;

    internal void Draw(SKCanvas canvas, SKSizeI window, SKRectI part)
    {
        if (window != m_window) Fit(window);
        foreach (var (picture, place) in m_sides)
        {
            if (!place.IntersectsWith(part)) continue;
            canvas.Save();
            canvas.ResetMatrix();
            canvas.ClipRect(part);
            canvas.DrawImage(picture, place.Left, place.Top, new SKSamplingOptions(SKFilterMode.Nearest));
            canvas.Restore();
        }
    }

    public void Dispose()
    {
        foreach (var (picture, _) in m_sides) picture.Dispose();
        m_sides.Clear();
    }

    private void Fit(SKSizeI window)
    {
        Dispose();
        m_window = window;
        var fit = new CanvasFit(window);
        var (shown, whole, length) = (fit.Bounds, new SKRectI(0, 0, window.Width, window.Height), (int)MathF.Ceiling(Fading * fit.Scale));
        if (fit.Left >= 1)
        {
            Add(fit, whole with { Right = shown.Left + length }, shown with { Right = shown.Left + length }, 180);
            Add(fit, whole with { Left = shown.Right - length }, shown with { Left = shown.Right - length }, 0);
        }
        if (fit.Top >= 1)
        {
            Add(fit, whole with { Bottom = shown.Top + length }, shown with { Bottom = shown.Top + length }, 90);
            Add(fit, whole with { Top = shown.Bottom - length }, shown with { Top = shown.Bottom - length }, -90);
        }
    }

    /// <summary>Paints one side. On the `edge` of the canvas it begins to be seen, in the direction of the angle.</summary>
    private void Add(CanvasFit fit, SKRectI place, SKRect edge, float angle)
    {
        using var surface = SKSurface.Create(new SKImageInfo(place.Width, place.Height, SKColorType.Bgra8888, SKAlphaType.Premul));
        var canvas = surface.Canvas;
        canvas.Clear(Color);
        canvas.Translate(-place.Left, -place.Top);
        canvas.Save();
        canvas.Translate(fit.Left, fit.Top);
        canvas.Scale(fit.Scale);
        m_runtime.State<Backdrop>().Beside?.Draw(canvas, canvas.LocalClipBounds, SKColors.White);
        canvas.Restore();
        using var fade = new Fill(SKColors.White.WithAlpha(0), SKColors.White, angle).Paint(canvas, edge);
        fade.BlendMode = SKBlendMode.DstIn;
        canvas.DrawRect(edge, fade);
        m_sides.Add((surface.Snapshot(), place));
    }
}
