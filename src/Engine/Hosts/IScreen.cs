using SkiaSharp;

namespace Engine;

/// A window's picture. What was drawn stays until it is drawn over.
public interface IScreen
{
    /// In pixels; changes with the window.
    SKSizeI Size { get; }
    /// False before the first picture, and when the last one was lost.
    bool HasPicture { get; }
    /// Begins a picture; `isNew` when nothing of the last one is left.
    SKCanvas Begin(out bool isNew);
    /// Shows it; only these parts were drawn.
    void Present(IReadOnlyList<SKRectI> changed);
}
