using System.Diagnostics;

namespace Benchmarks;

/// The program itself, window included: how long a new player waits for the first frame that can be played, and what it costs to leave it open.
internal static class Start
{
    private const int Runs = 7;

    public static void Run()
    {
        var times = new List<double>();
        for (var i = 0; i < Runs; i++)
        {
            using var program = new Launched();
            times.Add(program.SecondsToPlay);
            if (i == Runs - 1) MeasureRest(program.Process);
        }
        times.Sort();
        Console.WriteLine($"{"start to first playable frame",-34} {times[Runs / 2],6:0.00} s, most {times[^1]:0.00}");
    }

    private static void MeasureRest(Process program)
    {
        const double seconds = 10;
        Thread.Sleep(3000);
        program.Refresh();
        var before = program.TotalProcessorTime;
        Thread.Sleep(TimeSpan.FromSeconds(seconds));
        program.Refresh();
        var share = (program.TotalProcessorTime - before).TotalSeconds / seconds;
        Console.WriteLine($"{"left open on the clicker",-34} {share,6:0.0%} of one core, {program.WorkingSet64 >> 20} MB");
    }

    private sealed class Launched : IDisposable
    {
        private readonly string m_folder = Directory.CreateTempSubdirectory("quorvi-").FullName;

        public Launched()
        {
            var log = Path.Combine(m_folder, "quorvi.log");
            var start = new ProcessStartInfo(Path.Combine(AppContext.BaseDirectory, "Quorvi")) { ArgumentList = { "--data", m_folder }, RedirectStandardError = true };
            if (OperatingSystem.IsLinux() && Environment.GetEnvironmentVariable("DISPLAY") == null) start.Environment["SDL_VIDEO_DRIVER"] = "dummy";

            var passed = Stopwatch.StartNew();
            Process = Process.Start(start)!;
            while (!File.Exists(log) || !File.ReadAllText(log).Contains("playable after"))
            {
                if (Process.HasExited || passed.Elapsed.TotalMinutes > 1) throw new InvalidOperationException($"the game did not start: {Process.StandardError.ReadToEnd()}");
                Thread.Sleep(10);
            }
            SecondsToPlay = passed.Elapsed.TotalSeconds;
        }

        public Process Process { get; }
        public double SecondsToPlay { get; }

        public void Dispose()
        {
            Process.Kill();
            Process.WaitForExit();
            Process.Dispose();
            Directory.Delete(m_folder, true);
        }
    }
}
