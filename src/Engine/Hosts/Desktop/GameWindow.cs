using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>Opens a window in the canvas's proportions, with the best way to draw on it.</summary>
internal static unsafe class GameWindow
{
    private const int SmallestWidth = 240;
    /// <summary>What a title bar takes of the display's height.</summary>
    private const int TitleBar = 40;

    /// <summary>Linux takes a tenth of a second to say that its OpenGL has no card.</summary>
    private static bool MayHaveCard => !OperatingSystem.IsLinux() || Directory.Exists("/dev/dri") || File.Exists("/dev/nvidiactl") || File.Exists("/dev/dxg");

    public static IWindowScreen Open(string title)
    {
        var screen = OpenHere(title);
        if (screen is not SurfaceScreen || SDL_GetCurrentVideoDriver() != "wayland" || Environment.GetEnvironmentVariable("DISPLAY") == null) return screen;
        // Without a graphics card, Wayland takes many times as much of the processor as X.
        screen.Dispose();
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
        SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "x11,wayland");
        return OpenHere(title);
    }

    private static IWindowScreen OpenHere(string title)
    {
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO)) throw new InvalidOperationException($"there is no display: {SDL_GetError()}");

        // A setting of the system's goes before this one; "1" there asks for OpenGL in any case.
        SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0");
        var evenInSoftware = SDL_GetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION) != "0";

        return (evenInSoftware || MayHaveCard ? OpenCard(title, evenInSoftware) : null)
            ?? (IWindowScreen?)SurfaceScreen.Create(Create(title, 0))
            ?? OpenCard(title, evenInSoftware: true)
            ?? throw new InvalidOperationException($"the window cannot be drawn on: {SDL_GetError()}");
    }

    private static CardScreen? OpenCard(string title, bool evenInSoftware)
    {
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_CORE);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 2);
        return CardScreen.Create(Create(title, SDL_WindowFlags.SDL_WINDOW_OPENGL), evenInSoftware);
    }

    /// <summary>Makes a window that is still hidden, as high as fits the display.</summary>
    private static SDL_Window* Create(string title, SDL_WindowFlags kind)
    {
        var display = SDL_GetPrimaryDisplay();
        SDL_Rect room;
        if (!SDL_GetDisplayUsableBounds(display, &room)) room = new SDL_Rect { w = 1280, h = 720 };
        var proportion = Canvas.Units.X / Canvas.Units.Y;
        var titleBar = TitleBar * Math.Max(1, SDL_GetDisplayContentScale(display));
        var height = Math.Min(room.h - titleBar, room.w / proportion);

        var window = SDL_CreateWindow(title, (int)(height * proportion), (int)height,
            kind | SDL_WindowFlags.SDL_WINDOW_HIDDEN | SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY);
        if (window == null) return null;
        SDL_SetWindowMinimumSize(window, SmallestWidth, (int)(SmallestWidth / proportion));
        if (!OperatingSystem.IsWindows()) return window;
        // There it would be centred without its title bar, and partly above the display.
        SDL_SetWindowPosition(window, room.x + (int)(room.w - height * proportion) / 2, room.y + (int)(room.h + titleBar - height) / 2);
        return window;
    }
}
