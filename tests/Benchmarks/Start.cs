using System.Diagnostics;

namespace Benchmarks;

/// <summary>The program as it is published: how long a new player waits until a tap pays.</summary>
internal static class Start
{
    private const int Runs = 7;

    public static void Run()
    {
        var program = Directory.CreateTempSubdirectory("quorvi-").FullName;
        try
        {
            Publish(program);
            var times = Enumerable.Range(0, Runs).Select(_ => SecondsToPlay(Path.Combine(program, "Quorvi"))).Order().ToArray();
            Console.WriteLine($"{"start to the first tap that pays",-38} {times[Runs / 2],5:0.00} s, from {times[0]:0.00} to {times[^1]:0.00}");
        }
        finally { Directory.Delete(program, true); }
    }

    private static void Publish(string folder)
    {
        var project = AppContext.BaseDirectory;
        while (!File.Exists(Path.Combine(project, "Quorvi.slnx")))
            project = Path.GetDirectoryName(project) ?? throw new InvalidOperationException("the project's folder is not above this program");
        using var publish = Process.Start("dotnet", ["publish", Path.Combine(project, "src/Desktop"), "-c", "Release", "-o", folder, "-v", "q", "--nologo"]);
        publish.WaitForExit();
        if (publish.ExitCode != 0) throw new InvalidOperationException("the program cannot be published");
    }

    private static double SecondsToPlay(string program)
    {
        var folder = Directory.CreateTempSubdirectory("quorvi-").FullName;
        var log = Path.Combine(folder, "quorvi.log");
        var start = new ProcessStartInfo(program) { ArgumentList = { "--data", folder }, RedirectStandardError = true };
        if (!OpenWindow.HasDisplay) start.Environment["SDL_VIDEO_DRIVER"] = "dummy";

        var passed = Stopwatch.StartNew();
        using var process = Process.Start(start)!;
        try
        {
            while (!File.Exists(log) || !File.ReadAllText(log).Contains("playable after"))
            {
                if (process.HasExited || passed.Elapsed.TotalMinutes > 1)
                    throw new InvalidOperationException($"the game did not start: {process.StandardError.ReadToEnd()}");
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
