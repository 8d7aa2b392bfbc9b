using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using static SDL.SDL3;

namespace Engine;

/// <summary>X ends a program at once when its display goes away, as it does when the player logs out.</summary>
internal static unsafe partial class LostDisplay
{
    private static Action? s_lastCall;

    public static void CallFirst(Action lastCall)
    {
        s_lastCall = lastCall;
        if (SDL_GetCurrentVideoDriver() == "x11") SetHandler(&OnLost);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static int OnLost(nint display)
    {
        s_lastCall?.Invoke();
        return 0;
    }

    [LibraryImport("libX11.so.6", EntryPoint = "XSetIOErrorHandler")]
    private static partial nint SetHandler(delegate* unmanaged[Cdecl]<nint, int> handler);
}
