using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>Brings the window in front of all others, wherever the player has left it and as far as his desktop allows.</summary>
internal static unsafe partial class RaisedWindow
{
    public static void BringUp(SDL_Window* window)
    {
        var driver = SDL_GetCurrentVideoDriver();
        var flags = SDL_GetWindowFlags(window);
        // SDL would wait until it is there. On another of the player's desktops that may be never.
        if (driver == "x11") AskManager(SDL_GetWindowProperties(window));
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

    /// <summary>Asks as a task bar does. Some managers refuse a program that asks for itself.</summary>
    private static void AskManager(SDL_PropertiesID window)
    {
        const int ClientMessage = 33, Longs = 32;
        const nint TaskBar = 2, ToManager = 1 << 19 | 1 << 20;
        var display = SDL_GetPointerProperty(window, SDL_PROP_WINDOW_X11_DISPLAY_POINTER, 0);
        var number = (nuint)SDL_GetNumberProperty(window, SDL_PROP_WINDOW_X11_WINDOW_NUMBER, 0);
        // X counts the same milliseconds. Without them some managers only mark the window.
        var now = (uint)Environment.TickCount64;
        var message = new XMessage(ClientMessage, 0, 0, 0, number, GetName(display, "_NET_ACTIVE_WINDOW", 0), Longs, TaskBar, (nint)now);
        Send(display, GetRoot(display), 0, ToManager, message);
    }

    [LibraryImport("libX11.so.6", EntryPoint = "XInternAtom", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nuint GetName(nint display, string name, int onlyIfKnown);

    [LibraryImport("libX11.so.6", EntryPoint = "XDefaultRootWindow")]
    private static partial nuint GetRoot(nint display);

    [LibraryImport("libX11.so.6", EntryPoint = "XSendEvent")]
    private static partial int Send(nint display, nuint window, int toParents, nint mask, in XMessage message);

    [LibraryImport("user32", EntryPoint = "AllowSetForegroundWindow")]
    [return: MarshalAs(UnmanagedType.Bool)]
    private static partial bool AllowToComeUp(int process);

    /// <summary>As X lays it out.</summary>
    [StructLayout(LayoutKind.Sequential, Size = 96)]
    private readonly record struct XMessage(
        int Type, nuint Number, int IsSent, nint Display, nuint Window, nuint Name, int Format, nint Source, nint Time);
}
