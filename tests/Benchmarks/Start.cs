using System.Diagnostics;

namespace Benchmarks;

/// The program itself: how long a new player waits for the first frame that can be played.
internal static class Start
{
    private const int Runs = 7;

    public static void Run()
    {
        var times = Enumerable.Range(0, Runs).Select(_ => SecondsToPlay()).Order().ToArray();
        Console.WriteLine($"{"start to first playable frame",-38} {times[Runs / 2],5:0.00} s, most {times[^1]:0.00}");
    }

    private static double SecondsToPlay()
    {
        var folder = Directory.CreateTempSubdirectory("quorvi-").FullName;
        var log = Path.Combine(folder, "quorvi.log");
        var start = new ProcessStartInfo(Path.Combine(AppContext.BaseDirectory, "Quorvi")) { ArgumentList = { "--data", folder }, RedirectStandardError = true };
        if (!OpenWindow.HasDisplay) start.Environment["SDL_VIDEO_DRIVER"] = "dummy";

        var passed = Stopwatch.StartNew();
        using var process = Process.Start(start)!;
        try
        {
            while (!File.Exists(log) || !File.ReadAllText(log).Contains("playable after"))
            {
                if (process.HasExited || passed.Elapsed.TotalMinutes > 1) throw new InvalidOperationException($"the game did not start: {process.StandardError.ReadToEnd()}");
                Thread.Sleep(10);
            }
            return passed.Elapsed.TotalSeconds;
        }
        finally
        {
            process.Kill();
            process.WaitForExit();
            Directory.Delete(folder, true);
        }
    }
}
