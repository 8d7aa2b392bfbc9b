using System.Numerics;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Engine;

/// <summary>A window has two sizes: the one its events are in, and the one in pixels. They differ on displays with small pixels.</summary>
internal static unsafe class WindowSize
{
    public static SKSizeI InPixels(SDL_Window* window)
    {
        int width, height;
        SDL_GetWindowSizeInPixels(window, &width, &height);
        return new SKSizeI(width, height);
    }

    public static Vector2 ToUnits(SDL_Window* window, float x, float y)
    {
        var density = SDL_GetWindowPixelDensity(window);
        return new CanvasFit(InPixels(window)).ToUnits(new Vector2(x, y) * density);
    }

    public static SDL_Rect ToWindow(SDL_Window* window, Rect place)
    {
        var density = SDL_GetWindowPixelDensity(window);
        var fit = new CanvasFit(InPixels(window));
        var corner = fit.ToPixels(new Vector2(place.XMin, place.YMax)) / density;
        var size = place.Size * fit.Scale / density;
        return new SDL_Rect { x = (int)corner.X, y = (int)corner.Y, w = (int)size.X, h = (int)size.Y };
    }
}
