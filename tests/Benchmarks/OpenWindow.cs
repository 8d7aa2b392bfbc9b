using System.Collections;
using System.Diagnostics;
using App;
using App.Core.UI;
using Core.Canvases;
using Desktop;
using Engine;
using Hivorn;
using ResourceManager;
using SDL;
using static SDL.SDL3;

namespace Benchmarks;

/// <summary>The game in its real window: what it takes from the computer while it stands open, and after everything in it was looked at.</summary>
internal static class OpenWindow
{
    private const double Seconds = 10;

    public static bool HasDisplay => !OperatingSystem.IsLinux()
        || Environment.GetEnvironmentVariable("DISPLAY") != null
        || Environment.GetEnvironmentVariable("WAYLAND_DISPLAY") != null;

    public static void Run()
    {
        if (!HasDisplay) SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "dummy");
        var folder = Directory.CreateTempSubdirectory("quorvi-").FullName;
        try
        {
            var host = new DesktopHost(new DesktopSettings("Quorvi", "com.quorvi.app", folder, Path.Combine(AppContext.BaseDirectory, "Content")));
            using var game = QuorviGame.Start(host);
            game.Logged += line => { if (line.Kind >= LogKind.Error) Console.WriteLine(line); };
            SetSize();
            game.Tasks.Start(null, Visit(game));
            FrameLoop.Run(game, host, DesktopHost.ReturnMemory);
        }
        finally { Directory.Delete(folder, true); }
    }

    private static IEnumerator Visit(Runtime game)
    {
        yield return Wait.Until(() => game.IsPlayable);
        yield return Wait.RealSeconds(1);
        Console.WriteLine($"{"memory, a second after the start",-38} {MemoryInUse(),5} MB");
        Console.WriteLine($"a window of {game.Host.Screen!.Size}");
        // A game that is left open runs for hours: its first minute, in which .NET still improves the code, says little.
        yield return Wait.RealSeconds(20);
        yield return Measure(game, "clicker, left open");

        game.Scenes.FindAll<Toggle>().Single(toggle => toggle.Node.Name == "BusinessesToggle").IsOn = true;
        yield return Measure(game, "a screen on which nothing changes");

        Tell(SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED);
        yield return Measure(game, "minimised");
        Tell(SDL_EventType.SDL_EVENT_WINDOW_RESTORED);

        yield return OpenAll(game);
        Console.WriteLine($"{"memory, while every screen is opened",-38} {MemoryInUse(),5} MB");
        yield return Wait.RealSeconds(6);
        Console.WriteLine($"{"memory, after every screen was opened",-38} {MemoryInUse(),5} MB");
        game.Quit();
    }

    private static IEnumerator Measure(Runtime game, string name)
    {
        // Nobody touches it any more, and the game has noticed.
        yield return Wait.RealSeconds(6);
        var (time, processor, drawn) = (game.RealSinceStart, Environment.CpuUsage.TotalTime, game.Renderer.DrawnFrames);
        yield return Wait.RealSeconds(Seconds);
        var (passed, worked) = (game.RealSinceStart - time, Environment.CpuUsage.TotalTime - processor);
        drawn = game.Renderer.DrawnFrames - drawn;
        Console.WriteLine(
            $"{name,-38} {worked.TotalSeconds / passed,5:0.0%} of one core, {drawn} frames drawn{(drawn > 0 ? $", {worked.TotalMilliseconds / drawn:0.00} ms each" : "")}");
    }

    /// <summary>Each tab, and each template of the game for some frames.</summary>
    private static IEnumerator OpenAll(Runtime game)
    {
        foreach (var toggle in game.Scenes.FindAll<MainCanvasBottomPanelView>().Single().Node.GetAllInChildren<Toggle>().ToArray())
        {
            toggle.IsOn = true;
            yield return Wait.RealSeconds(0.5);
        }
        var canvas = ApplicationContext.GetContext()!.GetBean<PopupCanvas>().GetTransform();
        foreach (var template in TemplateList.OfTheGame.All.Values)
        {
            var node = template.Clone(canvas);
            yield return Wait.RealSeconds(0.2);
            node.Destroy();
        }
    }

    private static long MemoryInUse()
    {
        using var process = Process.GetCurrentProcess();
        return process.WorkingSet64 >> 20;
    }

    private static unsafe void Tell(SDL_EventType type)
    {
        var happened = new SDL_Event { type = (uint)type };
        SDL_PushEvent(&happened);
    }

    private static unsafe void SetSize()
    {
        using var windows = SDL_GetWindows();
        SDL_SetWindowSize(windows![0], 720, 1480);
    }
}
