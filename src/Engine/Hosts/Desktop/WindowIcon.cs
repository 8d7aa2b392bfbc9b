using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Engine;

/// <summary>The picture that the desktop shows for the window.</summary>
internal static unsafe class WindowIcon
{
    private const int Side = 128;

    public static void Set(SDL_Window* window, Sprite sprite)
    {
        using var drawing = SKSurface.Create(new SKImageInfo(Side, Side, SKColorType.Bgra8888, SKAlphaType.Premul));
        sprite.Draw(drawing.Canvas, new SKRect(0, 0, Side, Side), SKColors.White);

        var pixels = stackalloc byte[Side * Side * 4];
        drawing.ReadPixels(new SKImageInfo(Side, Side, SKColorType.Bgra8888, SKAlphaType.Unpremul), (nint)pixels, Side * 4, 0, 0);
        var icon = SDL_CreateSurfaceFrom(Side, Side, SDL_PixelFormat.SDL_PIXELFORMAT_ARGB8888, (nint)pixels, Side * 4);
        SDL_SetWindowIcon(window, icon);
        SDL_DestroySurface(icon);
    }
}
