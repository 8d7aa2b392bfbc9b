using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>When the player logs out, X and Windows end a program at once, and SDL says nothing of it.</summary>
internal static unsafe partial class LostDisplay
{
    private const int WindowProcedure = -4, EndOfSession = 0x16;

    private static Action? s_lastCall;
    private static nint s_procedure;

    public static void CallFirst(SDL_Window* window, Action lastCall)
    {
        s_lastCall = lastCall;
        if (SDL_GetCurrentVideoDriver() == "x11") SetHandler(&OnLost);
        if (!OperatingSystem.IsWindows()) return;
        var handle = SDL_GetPointerProperty(SDL_GetWindowProperties(window), SDL_PROP_WINDOW_WIN32_HWND_POINTER, 0);
        s_procedure = SetWindowLong(handle, WindowProcedure, &OnMessage);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static int OnLost(nint display)
    {
        s_lastCall?.Invoke();
        return 0;
    }

    [UnmanagedCallersOnly]
    private static nint OnMessage(nint window, uint message, nint isSure, nint reason)
    {
        if (message == EndOfSession && isSure != 0) s_lastCall?.Invoke();
        return CallProcedure(s_procedure, window, message, isSure, reason);
    }

    [LibraryImport("libX11.so.6", EntryPoint = "XSetIOErrorHandler")]
    private static partial nint SetHandler(delegate* unmanaged[Cdecl]<nint, int> handler);

    [LibraryImport("user32", EntryPoint = "SetWindowLongPtrW")]
    private static partial nint SetWindowLong(nint window, int what, delegate* unmanaged<nint, uint, nint, nint, nint> procedure);

    [LibraryImport("user32", EntryPoint = "CallWindowProcW")]
    private static partial nint CallProcedure(nint procedure, nint window, uint message, nint isSure, nint reason);
}
