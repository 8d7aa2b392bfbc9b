using SkiaSharp;

namespace Engine;

/// <summary>
/// The quiet night beside the canvas, where the window has another shape. The picture fades into it: there is no edge. It stands still, and is painted
/// once for each size of the canvas.
/// </summary>
public sealed class Surround : IDisposable
{
    /// <summary>Width of the fading edge in units; content begins further inside.</summary>
    private const float Fading = 50;
    /// <summary>So many pixels more are painted: a window that grows does not need a new picture for each step.</summary>
    private const int Reserve = 200;

    public static readonly SKColor Color = new(0x0A, 0x0E, 0x22);

    private readonly Runtime m_runtime;
    /// <summary>Places count from the upper left corner of the canvas.</summary>
    private readonly List<(SKImage Picture, SKRectI Place)> m_sides = [];
    private SKRectI m_painted;
    private float m_scale;
    private SKColor m_veil;

    internal Surround(Runtime runtime) => m_runtime = runtime;

    /// <summary>Answers whether it looks different now.</summary>
    internal bool Cover(SKColor veil)
    {
        if (veil == m_veil) return false;
        m_veil = veil;
        return true;
    }

    internal void Draw(SKCanvas canvas, SKSizeI window, SKRectI part)
    {
        var fit = new CanvasFit(window);
        var shown = fit.Bounds;
        if (shown is { Left: <= 0, Top: <= 0 }) return;
        var whole = SKRectI.Create(-shown.Left, -shown.Top, window.Width, window.Height);
        if (fit.Scale != m_scale || !m_painted.Contains(whole))
        {
            Dispose();
            (m_scale, m_painted) = (fit.Scale, SKRectI.Inflate(whole, shown.Left > 0 ? Reserve : 0, shown.Top > 0 ? Reserve : 0));
            Paint(SKRectI.Create(shown.Size));
        }
        canvas.Save();
        canvas.ResetMatrix();
        canvas.ClipRect(part);
        canvas.Translate(shown.Left, shown.Top);
        part.Offset(-shown.Left, -shown.Top);
        using var filter = SKColorFilter.CreateBlendMode(m_veil, SKBlendMode.SrcATop);
        using var paint = new SKPaint { ColorFilter = filter };
        foreach (var (picture, place) in m_sides)
            if (place.IntersectsWith(part)) canvas.DrawImage(picture, place.Left, place.Top, new SKSamplingOptions(SKFilterMode.Nearest), paint);
        canvas.Restore();
    }

    public void Dispose()
    {
        foreach (var (picture, _) in m_sides) picture.Dispose();
        m_sides.Clear();
    }

    private void Paint(SKRectI shown)
    {
        var length = (int)MathF.Ceiling(Fading * m_scale);
        if (m_painted.Left < 0)
        {
            Add(m_painted with { Right = length }, shown with { Right = length }, 180);
            Add(m_painted with { Left = shown.Right - length }, shown with { Left = shown.Right - length }, 0);
        }
        else
        {
            Add(m_painted with { Bottom = length }, shown with { Bottom = length }, 90);
            Add(m_painted with { Top = shown.Bottom - length }, shown with { Top = shown.Bottom - length }, -90);
        }
    }

    /// <summary>Paints one side. On the `edge` of the canvas it begins to be seen, in the direction of the angle.</summary>
    private void Add(SKRectI place, SKRect edge, float angle)
    {
        using var surface = SKSurface.Create(new SKImageInfo(place.Width, place.Height, SKColorType.Bgra8888, SKAlphaType.Premul));
        var canvas = surface.Canvas;
        canvas.Clear(Color);
        canvas.Translate(-place.Left, -place.Top);
        canvas.Save();
        canvas.Scale(m_scale);
        m_runtime.State<Backdrop>().Beside?.Draw(canvas, canvas.LocalClipBounds, SKColors.White);
        canvas.Restore();
        using var fade = new Fill(SKColors.White.WithAlpha(0), SKColors.White, angle).Paint(canvas, edge);
        fade.BlendMode = SKBlendMode.DstIn;
        canvas.DrawRect(edge, fade);
        m_sides.Add((surface.Snapshot(), place));
    }
}
