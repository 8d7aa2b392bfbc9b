using System.Diagnostics;
using Driver;

namespace Benchmarks;

/// <summary>How long a test waits for an hour of the game, tapped all the time.</summary>
internal static class Hour
{
    public static void Run()
    {
        using var driver = new GameDriver();
        driver.Play();
        var player = new SimulatedPlayer(driver);
        var passed = Stopwatch.StartNew();
        player.Play(3600);
        Console.WriteLine($"{"an hour, played by the driver",-38} {passed.Elapsed.TotalSeconds,5:0.00} s");
    }
}
