using SkiaSharp;

namespace Engine;

/// <summary>A window's picture. What was drawn stays until it is drawn over.</summary>
public interface IScreen
{
    /// <summary>Size in pixels; changes with the window.</summary>
    SKSizeI Size { get; }
    /// <summary>False before the first picture, and when the last one was lost.</summary>
    bool HasPicture { get; }
    /// <summary>Begins a picture; `isNew` when nothing of the last one is left.</summary>
    SKCanvas Begin(out bool isNew);
    /// <summary>Shows it; only these parts were drawn.</summary>
    void Present(IReadOnlyList<SKRectI> changed);
}
