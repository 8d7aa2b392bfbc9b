using System.Collections;
using System.Diagnostics;
using System.Globalization;
using App;
using App.Core.Currency;
using Desktop;
using Engine;
using SDL;
using static SDL.SDL3;

namespace Benchmarks;

/// <summary>How long a new player waits until a tap pays. This program is published as the game is, and taps the coin from the first frame on.</summary>
internal static class Start
{
    public const string OneStart = "one-start";
    private const int Runs = 7;

    public static void Run()
    {
        var program = Directory.CreateTempSubdirectory("quorvi-").FullName;
        try
        {
            Publish(program);
            var times = Enumerable.Range(0, Runs).Select(_ => SecondsToPlay(Path.Combine(program, "Benchmarks"))).Order().ToArray();
            Console.WriteLine($"{"start to the first tap that pays",-38} {times[Runs / 2],5:0.00} s, from {times[0]:0.00} to {times[^1]:0.00}");
        }
        finally { Directory.Delete(program, true); }
    }

    private static void Publish(string folder)
    {
        var project = AppContext.BaseDirectory;
        while (!File.Exists(Path.Combine(project, "Quorvi.slnx")))
            project = Path.GetDirectoryName(project) ?? throw new InvalidOperationException("the project's folder is not above this program");
        using var publish = Process.Start("dotnet",
            ["publish", Path.Combine(project, "tests/Benchmarks"), "-c", "Release", "-o", folder, "-v", "q", "--nologo",
                "-p:SelfContained=true", "-p:PublishReadyToRun=true", "-p:PublishReadyToRunComposite=true"]);
        publish.WaitForExit();
        if (publish.ExitCode != 0) throw new InvalidOperationException("the program cannot be published");
    }

    private static double SecondsToPlay(string program)
    {
        using var process = Process.Start(new ProcessStartInfo(program, OneStart) { RedirectStandardOutput = true })!;
        var seconds = process.StandardOutput.ReadToEnd();
        process.WaitForExit();
        return double.Parse(seconds, CultureInfo.InvariantCulture);
    }

    /// <summary>Starts the game, taps until the balance grows, and writes the seconds since the process began.</summary>
    public static void UntilATapPays()
    {
        if (!OpenWindow.HasDisplay) SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "dummy");
        FirstUse.Prepare();
        var folder = Directory.CreateTempSubdirectory("quorvi-").FullName;
        try
        {
            var host = new DesktopHost(new DesktopSettings("Quorvi", "com.quorvi.app", folder, Path.Combine(AppContext.BaseDirectory, "Content")));
            using var game = QuorviGame.Start(host);
            game.Logged += line => { if (line.Kind >= LogKind.Error) Console.Error.WriteLine(line); };
            game.Tasks.Start(null, TapTheCoin(game));
            FrameLoop.Run(game, host, DesktopHost.ReturnMemory);
        }
        finally { Directory.Delete(folder, true); }
    }

    private static IEnumerator TapTheCoin(Runtime game)
    {
        while (!game.IsPlayable || game.Scenes.FindAll<SoftCurrencyController>().Single().Value.IsZero)
        {
            Send(SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN);
            Send(SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP);
            yield return null;
        }
        using var process = Process.GetCurrentProcess();
        Console.WriteLine((DateTime.Now - process.StartTime).TotalSeconds.ToString(CultureInfo.InvariantCulture));
        game.Quit();
    }

    private static unsafe void Send(SDL_EventType type)
    {
        using var windows = SDL_GetWindows();
        int width, height;
        SDL_GetWindowSize(windows![0], &width, &height);
        var happened = new SDL_Event
        {
            button = new SDL_MouseButtonEvent
            {
                type = type,
                windowID = SDL_GetWindowID(windows[0]),
                button = (byte)SDL_BUTTON_LEFT,
                x = width / 2f,
                y = 0.36f * height,
            },
        };
        SDL_PushEvent(&happened);
    }
}
