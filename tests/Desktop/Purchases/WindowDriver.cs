using System.Diagnostics;
using System.Numerics;
using Driver;
using Engine;

namespace Purchases;

/// <summary>Plays in the real window, with the system's pointer and keys. Needs xdotool.</summary>
internal sealed class WindowDriver(DesktopHost host) : GameDriver(host)
{
    private const double FrameLength = 1.0 / 60;
    private const double AfterATap = 0.1;

    public override void Frame(double seconds = FrameLength)
    {
        var end = host.Now + seconds;
        do
        {
            var due = host.Now + FrameLength;
            Game.Frame();
            host.Rest(Math.Min(due, end) - host.Now);
        } while (host.Now < end);
    }

    public override void Tap(Vector2 place)
    {
        Point(place);
        Do("click", "1");
    }

    public override void Roll(Node node, Vector2 steps)
    {
        Point(node.ToWorld(node.Rect.Center));
        for (var i = 0; i < Math.Abs(steps.Y); i++) Do("click", steps.Y > 0 ? "4" : "5");
    }

    public override void Press(Key key) => Do("key", key.ToString());
    public override void Type(string text) => Do("type", text);

    private void Point(Vector2 place)
    {
        var pixel = new CanvasFit(host.Screen!.Size).ToPixels(place);
        Do("search", "--onlyvisible", "--name", "^Quorvi$", "mousemove", "--window", "%1", $"{(int)pixel.X}", $"{(int)pixel.Y}");
    }

    /// <summary>The game goes on meanwhile, as it does for a player.</summary>
    private void Do(params string[] words)
    {
        using var process = Process.Start("xdotool", words);
        while (!process.HasExited) Frame();
        if (process.ExitCode != 0) throw new InvalidOperationException($"xdotool {string.Join(' ', words)} failed");
        Frame(AfterATap);
    }
}
