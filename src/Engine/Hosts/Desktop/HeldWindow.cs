using System.Runtime.CompilerServices;
using System.Runtime.ExceptionServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>
/// While the player moves or resizes the window, Windows and macOS do not come back from a look for events. SDL says again and again
/// that the window is to be drawn, and the game plays on from in there.
/// </summary>
internal static unsafe class HeldWindow
{
    private static Action? s_frame;
    private static ExceptionDispatchInfo? s_failure;

    /// <summary>Set during the frames from in there. They look for no events: the window has them.</summary>
    public static bool IsPlaying { get; private set; }

    public static void PlayOn(Action frame)
    {
        s_frame = frame;
        SDL_AddEventWatch(&OnEvent, 0);
    }

    /// <summary>A failure cannot leave through the system's own calls, so it waits until they are over.</summary>
    public static void ThrowFailure()
    {
        var failure = s_failure;
        s_failure = null;
        failure?.Throw();
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static SDLBool OnEvent(nint _, SDL_Event* happened)
    {
        var isHeld = happened->Type == SDL_EventType.SDL_EVENT_WINDOW_EXPOSED && happened->window.data1 != 0;
        if (!isHeld || IsPlaying || s_failure != null) return true;
        IsPlaying = true;
        try { s_frame!(); }
        catch (Exception e) { s_failure = ExceptionDispatchInfo.Capture(e); }
        IsPlaying = false;
        return true;
    }
}
