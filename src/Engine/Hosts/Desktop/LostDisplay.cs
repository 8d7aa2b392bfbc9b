using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>
/// When the player logs out, X and Windows end a program at once, and SDL says nothing of it. X does so after any request that it refuses, too.
/// </summary>
internal static unsafe partial class LostDisplay
{
    private const int WindowProcedure = -4, EndOfSession = 0x16;
    private const byte NoWindow = 3, NoDrawable = 9;

    private static Action? s_lastCall;
    private static nint s_procedure;
    private static nuint s_window;
    private static delegate* unmanaged[Cdecl]<nint, XError*, int> s_end;

    public static void CallFirst(SDL_Window* window, Action lastCall)
    {
        s_lastCall = lastCall;
        var properties = SDL_GetWindowProperties(window);
        if (SDL_GetCurrentVideoDriver() == "x11")
        {
            s_window = (nuint)SDL_GetNumberProperty(properties, SDL_PROP_WINDOW_X11_WINDOW_NUMBER, 0);
            SetHandler(&OnLost);
            if (s_end == null) s_end = SetErrorHandler(&OnError);
        }
        if (!OperatingSystem.IsWindows()) return;
        var handle = SDL_GetPointerProperty(properties, SDL_PROP_WINDOW_WIN32_HWND_POINTER, 0);
        s_procedure = SetWindowLong(handle, WindowProcedure, &OnMessage);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static int OnLost(nint display)
    {
        s_lastCall?.Invoke();
        return 0;
    }

    /// <summary>Mostly it is about another program's window, which asked for the clipboard and has gone since. Without its own the game cannot go on.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static int OnError(nint display, XError* error)
    {
        Log.Warning(typeof(LostDisplay), $"X refuses request {error->Request}.{error->Detail} for {error->Resource:x}: error {error->Code}");
        if (error->Resource != s_window || error->Code is not (NoWindow or NoDrawable)) return 0;
        s_lastCall?.Invoke();
        return s_end(display, error);
    }

    [UnmanagedCallersOnly]
    private static nint OnMessage(nint window, uint message, nint isSure, nint reason)
    {
        if (message == EndOfSession && isSure != 0) s_lastCall?.Invoke();
        return CallProcedure(s_procedure, window, message, isSure, reason);
    }

    [LibraryImport("libX11.so.6", EntryPoint = "XSetIOErrorHandler")]
    private static partial nint SetHandler(delegate* unmanaged[Cdecl]<nint, int> handler);

    [LibraryImport("libX11.so.6", EntryPoint = "XSetErrorHandler")]
    private static partial delegate* unmanaged[Cdecl]<nint, XError*, int> SetErrorHandler(delegate* unmanaged[Cdecl]<nint, XError*, int> handler);

    [LibraryImport("user32", EntryPoint = "SetWindowLongPtrW")]
    private static partial nint SetWindowLong(nint window, int what, delegate* unmanaged<nint, uint, nint, nint, nint> procedure);

    [LibraryImport("user32", EntryPoint = "CallWindowProcW")]
    private static partial nint CallProcedure(nint procedure, nint window, uint message, nint isSure, nint reason);

    /// <summary>As X lays it out.</summary>
    private readonly record struct XError(int Type, nint Display, nuint Resource, nuint Number, byte Code, byte Request, byte Detail);
}
