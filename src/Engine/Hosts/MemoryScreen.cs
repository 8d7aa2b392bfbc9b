using SkiaSharp;

namespace Engine;

/// <summary>A screen that nobody sees: for tests and measurements with real pixels.</summary>
public sealed class MemoryScreen(int width, int height) : IScreen, IDisposable
{
    private bool m_isNew = true;
    private SKCanvas? m_canvas;

    public SKBitmap Picture { get; } = new(width, height, SKColorType.Bgra8888, SKAlphaType.Opaque);
    public SKSizeI Size => Picture.Info.Size;
    public bool HasPicture => !m_isNew;
    /// <summary>The parts that were drawn last.</summary>
    public IReadOnlyList<SKRectI> Changed { get; private set; } = [];

    public SKCanvas Begin(out bool isNew)
    {
        (isNew, m_isNew) = (m_isNew, false);
        return m_canvas ??= new SKCanvas(Picture);
    }

    public void Present(IReadOnlyList<SKRectI> changed) => Changed = [.. changed];

    public void Dispose()
    {
        m_canvas?.Dispose();
        Picture.Dispose();
    }
}
