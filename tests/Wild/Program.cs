using System.Diagnostics;
using System.Globalization;
using Driver;
using Wild;

// Looks for what breaks the game. With a number of minutes, random players tap for so long; with "life" and a number of weeks, one player lives through all
// that can happen to a saved game; with "clicks", impatient fingers tap everything twice on the gallery's screens, or on those named; with "content", the
// lists of the shipped configuration are spoilt, one at a time; else every value of a saved game is changed, and it must start. After the number may follow
// a seed.
var watch = Stopwatch.StartNew();
var findings = args switch
{
    [] => ChangeValues(),
    ["content", .. var files] => ShippedValues.Spoil(files),
    ["clicks", .. var screens] => Crawler.Crawl(screens),
    ["life", var weeks, .. var seed] => Live(int.Parse(weeks, CultureInfo.InvariantCulture), Seed(seed)),
    [var minutes, .. var seed] => Play(TimeSpan.FromMinutes(double.Parse(minutes, CultureInfo.InvariantCulture)), Seed(seed)),
};
Console.WriteLine($"{findings} findings, {watch.Elapsed.TotalSeconds:0} s");
return findings == 0 ? 0 : 1;

static int Seed(string[] args) => args.Length > 0 ? int.Parse(args[0], CultureInfo.InvariantCulture) : 1;

static int Live(int weeks, int seed)
{
    using var life = new LongLife(seed);
    life.Live(weeks);
    return life.Findings;
}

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
    foreach (var record in saved.Changes.CountBy(change => change.Record).OrderByDescending(record => record.Value).Take(5))
        Console.WriteLine($"  {record.Value,6} {record.Key}");
    var found = 0;
    foreach (var finding in saved.Findings(saved.Changes))
    {
        Console.WriteLine(finding);
        found++;
    }
    return found;
}
