using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>Brings the window in front of all others, wherever the player has left it.</summary>
internal static unsafe partial class RaisedWindow
{
    public static void BringUp(SDL_Window* window)
    {
        var driver = SDL_GetCurrentVideoDriver();
        var flags = SDL_GetWindowFlags(window);
        // SDL waits until it is there. On another of the player's desktops that may be never.
        if (driver == "x11") ShowWithX(SDL_GetWindowProperties(window));
        // Wayland only marks a window that wants to come up, but shows a new one.
        else if (driver == "wayland" && !flags.HasFlag(SDL_WindowFlags.SDL_WINDOW_INPUT_FOCUS))
        {
            SDL_HideWindow(window);
            SDL_ShowWindow(window);
        }
        // One that fills the screen goes on doing so.
        else if (flags.HasFlag(SDL_WindowFlags.SDL_WINDOW_MINIMIZED)) SDL_RestoreWindow(window);
        SDL_RaiseWindow(window);
    }

    /// <summary>Windows leaves it to the program that was started last who may come to the front.</summary>
    public static void LetOthersComeUp()
    {
        const int Anyone = -1;
        if (OperatingSystem.IsWindows()) AllowToComeUp(Anyone);
    }

    private static void ShowWithX(SDL_PropertiesID window) => Show(
        SDL_GetPointerProperty(window, SDL_PROP_WINDOW_X11_DISPLAY_POINTER, 0),
        (nuint)SDL_GetNumberProperty(window, SDL_PROP_WINDOW_X11_WINDOW_NUMBER, 0));

    [LibraryImport("libX11.so.6", EntryPoint = "XMapRaised")]
    private static partial int Show(nint display, nuint window);

    [LibraryImport("user32", EntryPoint = "AllowSetForegroundWindow")]
    [return: MarshalAs(UnmanagedType.Bool)]
    private static partial bool AllowToComeUp(int process);
}
