using System.Diagnostics;

namespace Benchmarks;

/// How long a new player waits: from the process's start to the first frame that can be played, window included.
internal static class Start
{
    private const int Runs = 7;

    public static void Run()
    {
        var times = Enumerable.Range(0, Runs).Select(_ => Once()).Order().ToArray();
        Console.WriteLine($"{"start to first playable frame",-34} {times[Runs / 2],6:0.00} s, most {times[^1]:0.00}");
    }

    private static double Once()
    {
        var folder = Directory.CreateTempSubdirectory("quorvi-").FullName;
        var log = Path.Combine(folder, "quorvi.log");
        var program = new ProcessStartInfo(Path.Combine(AppContext.BaseDirectory, "Quorvi")) { ArgumentList = { "--data", folder }, RedirectStandardError = true };
        if (OperatingSystem.IsLinux() && Environment.GetEnvironmentVariable("DISPLAY") == null) program.Environment["SDL_VIDEO_DRIVER"] = "dummy";

        var passed = Stopwatch.StartNew();
        using var game = Process.Start(program)!;
        while (!File.Exists(log) || !File.ReadAllText(log).Contains("playable after"))
        {
            if (game.HasExited || passed.Elapsed.TotalMinutes > 1) throw new InvalidOperationException($"the game did not start: {game.StandardError.ReadToEnd()}");
            Thread.Sleep(10);
        }
        var seconds = passed.Elapsed.TotalSeconds;
        game.Kill();
        game.WaitForExit();
        Directory.Delete(folder, true);
        return seconds;
    }
}
