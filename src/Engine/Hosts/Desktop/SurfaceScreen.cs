using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Engine;

/// <summary>Draws without a graphics card, straight into the memory that the window shows.</summary>
internal sealed unsafe class SurfaceScreen : IWindowScreen
{
    private SKSurface? m_picture;
    private nint m_pixels;
    private SKSizeI m_size;

    private SurfaceScreen(SDL_Window* window) => Window = window;

    /// <summary>None where windows have no such memory; the window is closed then.</summary>
    public static SurfaceScreen? Create(SDL_Window* window)
    {
        if (window == null) return null;
        if (SDL_GetWindowSurface(window) != null) return new SurfaceScreen(window);
        SDL_DestroyWindow(window);
        return null;
    }

    public SDL_Window* Window { get; }
    public SKSizeI Size => WindowSize.InPixels(Window);
    public bool HasPicture => m_picture != null;

    public SKCanvas Begin(out bool isNew)
    {
        // The window has another surface after each change of its size.
        var surface = SDL_GetWindowSurface(Window);
        if (surface == null) throw new InvalidOperationException($"the window cannot be drawn on: {SDL_GetError()}");
        var size = new SKSizeI(surface->w, surface->h);
        isNew = m_picture == null || surface->pixels != m_pixels || size != m_size;
        if (isNew)
        {
            m_picture?.Dispose();
            m_picture = SKSurface.Create(
                new SKImageInfo(size.Width, size.Height, ColorsOf(surface->format), SKAlphaType.Opaque),
                surface->pixels,
                surface->pitch);
            m_pixels = surface->pixels;
            m_size = size;
        }
        return m_picture!.Canvas;
    }

    public void Present(IReadOnlyList<SKRectI> changed)
    {
        Span<SDL_Rect> parts = changed.Count <= 16 ? stackalloc SDL_Rect[changed.Count] : new SDL_Rect[changed.Count];
        var count = 0;
        foreach (var part in changed)
            if (SKRectI.Intersect(part, new SKRectI(0, 0, m_size.Width, m_size.Height)) is { IsEmpty: false } seen)
                parts[count++] = new SDL_Rect { x = seen.Left, y = seen.Top, w = seen.Width, h = seen.Height };
        if (count == 0) return;
        fixed (SDL_Rect* first = parts) SDL_UpdateWindowSurfaceRects(Window, first, count);
    }

    public void ShowAgain()
    {
        if (m_picture != null && m_size == Size) SDL_UpdateWindowSurface(Window);
    }

    public void Forget()
    {
        m_picture?.Dispose();
        m_picture = null;
    }

    public void Dispose()
    {
        m_picture?.Dispose();
        SDL_DestroyWindow(Window);
    }

    private static SKColorType ColorsOf(SDL_PixelFormat format) => format switch
    {
        SDL_PixelFormat.SDL_PIXELFORMAT_XRGB8888 or SDL_PixelFormat.SDL_PIXELFORMAT_ARGB8888 => SKColorType.Bgra8888,
        SDL_PixelFormat.SDL_PIXELFORMAT_XBGR8888 or SDL_PixelFormat.SDL_PIXELFORMAT_ABGR8888 => SKColorType.Rgba8888,
        SDL_PixelFormat.SDL_PIXELFORMAT_XRGB2101010 or SDL_PixelFormat.SDL_PIXELFORMAT_ARGB2101010 => SKColorType.Bgr101010x,
        SDL_PixelFormat.SDL_PIXELFORMAT_RGB565 => SKColorType.Rgb565,
        _ => throw new NotSupportedException($"a window with the colours {format}"),
    };
}
