using System.Diagnostics;
using Engine;

namespace Desktop;

/// Runs the game frame by frame: in a hurry while it starts, then as often as the eye can see, and seldom when nobody looks.
internal static class FrameLoop
{
    private const double Frame = 1.0 / 60;
    private const double UnseenFrame = 1.0 / 4;
    /// A start that waits for something does not need a busy processor.
    private const double LongestHurry = 10;

    public static void Run(Runtime game, DesktopHost host)
    {
        var due = host.Now;
        var wasPlayable = false;
        while (!game.IsClosed)
        {
            game.Frame();
            if (game.IsPlayable && !wasPlayable)
            {
                wasPlayable = true;
                Log.Info("start", $"playable after {(DateTime.Now - Process.GetCurrentProcess().StartTime).TotalSeconds:0.00} s");
            }

            var now = host.Now;
            if (!game.IsPlayable && game.RealSinceStart < LongestHurry) continue;

            due = Math.Max(due + (host.Screen == null ? UnseenFrame : Frame), now);
            host.Rest(due - now);
        }
    }
}
