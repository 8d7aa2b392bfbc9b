/*
 * Plays the game through a driver on a screen in memory and prints the cost of its frames for one
 * scene after another. The scenes share the driver, so each begins in the state that the one
 * before has left.
 */
using System.Diagnostics;
using System.Numerics;
using App.Core.Settings;
using Common.EventManager;
using Driver;
using Engine;

namespace Benchmarks;

/// <summary>What a frame of the real game costs at 720 x 1480, drawn without a graphics card.</summary>
internal static class Frames
{
    private static readonly Vector2 s_button = new(720, 1610);

    public static void Run()
    {
        using var driver = new GameDriver();
        using var screen = new MemoryScreen(720, 1480);
        driver.Host.Screen = screen;
        driver.Play();

        Measure(driver, "clicker, nobody taps", 600, _ => { });
        Measure(driver, "clicker, tapped all the time", 600, frame =>
        {
            // Pressed for four frames and released for four, which makes a tap every eight frames.
            if (frame % 8 == 0) driver.Host.Send(new HostEvent.PointerPressed(s_button));
            if (frame % 8 == 4) driver.Host.Send(new HostEvent.PointerReleased(s_button));
        });
        Measure(driver, "settings, opened and closed", 600, frame =>
        {
            if (frame % 120 == 0) EventManagerWithContextClean.Trigger<SettingsOpenSignal>();
            if (frame % 120 == 60) driver.Host.Send(new HostEvent.KeyPressed(Key.Escape));
        });
        Measure(driver, "everything drawn anew", 100, _ => driver.Game.Renderer.AllChanged());
    }

    internal static void Measure(GameDriver driver, string name, int frames, Action<int> before)
    {
        var times = new double[frames];
        var pixels = 0L;
        var (allocated, drawn) = (GC.GetAllocatedBytesForCurrentThread(), driver.Game.Renderer.DrawnFrames);
        // The 60 frames below zero warm up: they are played with their input but not timed.
        // `before` counts from 0 through them.
        for (var i = -60; i < frames; i++)
        {
            // Called ahead of the timestamp, so preparing the input is not part of the measured
            // time.
            before(i + 60);
            var start = Stopwatch.GetTimestamp();
            driver.Frame();
            if (i < 0) continue;
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            pixels += driver.Game.Renderer.DrawnPixels;
        }
        // Sorted, the middle entry is the median and the one at 99 percent the rare slow frame:
        // index 594 of 600.
        Array.Sort(times);
        Console.WriteLine($"{name,-38} {times[frames / 2],5:0.00} ms, seldom {times[frames * 99 / 100],5:0.00}; {pixels / frames / 1000,5} thousand pixels, " +
            $"{(GC.GetAllocatedBytesForCurrentThread() - allocated) / frames / 1024,4} KB, {driver.Game.Renderer.DrawnFrames - drawn} drawn");
    }
}
