using System.Diagnostics;
using Engine;

namespace Desktop;

/// <summary>Runs the game frame by frame: in a hurry while it starts, then at its own pace.</summary>
internal static class FrameLoop
{
    /// <summary>A start that waits for something does not need a busy processor.</summary>
    private const double LongestHurry = 10;

    public static void Run(Runtime game, DesktopHost host, Action whenPlayable)
    {
        game.Renderer.PaintsAside = true;
        var due = host.Now;
        var wasPlayable = false;
        while (!game.IsClosed)
        {
            game.Frame();
            if (game.IsPlayable && !wasPlayable)
            {
                wasPlayable = true;
                Log.Info("start", $"playable after {(DateTime.Now - Process.GetCurrentProcess().StartTime).TotalSeconds:0.00} s");
                whenPlayable();
            }

            var now = host.Now;
            if (!game.IsPlayable && game.RealSinceStart < LongestHurry) continue;

            // A rest that ended with an event leaves nothing to catch up with.
            due = Math.Clamp(due + game.Pace.FrameLength, now, now + game.Pace.FrameLength);
            host.Rest(due - now);
        }
    }
}
