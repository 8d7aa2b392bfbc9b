using System.Diagnostics;
using System.Globalization;
using Driver;

// Looks for what breaks the game. With a number of minutes, random players tap for so long; else every value of a saved game is changed, one at a time, and it must start.
var watch = Stopwatch.StartNew();
var findings = args.Length > 0 ? Play(TimeSpan.FromMinutes(double.Parse(args[0], CultureInfo.InvariantCulture)), args.Length > 1 ? int.Parse(args[1], CultureInfo.InvariantCulture) : 1) : ChangeValues();
Console.WriteLine($"{findings} findings, {watch.Elapsed.TotalSeconds:0} s");
return findings == 0 ? 0 : 1;

int Play(TimeSpan length, int seed)
{
    const int Steps = 1500;
    var (players, found) = (0, 0);
    // Each runs on two threads: a game of its own, and the start of others.
    Parallel.For(0, Environment.ProcessorCount / 2, _ =>
    {
        while (watch.Elapsed < length)
        {
            var mine = seed + Interlocked.Increment(ref players) - 1;
            using var player = new WildPlayer(mine);
            for (var step = 1; step <= Steps && watch.Elapsed < length; step++)
            {
                if (player.Step() is not { } finding) continue;
                Interlocked.Increment(ref found);
                Console.WriteLine($"player {mine}, step {step}: {finding}");
                break;
            }
        }
    });
    Console.WriteLine($"{players} players");
    return found;
}

int ChangeValues()
{
    using var saved = new SavedValues(secondsPlayed: 600);
    Console.WriteLine($"{saved.Changes.Count} changes, {watch.Elapsed.TotalSeconds:0} s");
    foreach (var record in saved.Changes.CountBy(change => change.Record).OrderByDescending(record => record.Value).Take(5)) Console.WriteLine($"  {record.Value,6} {record.Key}");
    var found = 0;
    foreach (var finding in saved.Findings(saved.Changes))
    {
        Console.WriteLine(finding);
        found++;
    }
    return found;
}
