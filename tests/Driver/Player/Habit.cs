using System.Numerics;

namespace Driver;

/// <summary>Money is in cents, the gain is that of an hour.</summary>
public sealed record Wish(string Name, BigInteger Price, double Gain, Action Buy)
{
    /// <summary>In all, until he comes back.</summary>
    public double Worth { get; init; } = Gain * SimulatedPlayer.HoursAway;
    /// <summary>With the way there and back.</summary>
    public int Taps { get; init; } = 4;
    /// <summary>The first of its kind, or something that opens others.</summary>
    public bool IsNew { get; init; }
    /// <summary>Something new comes soon after it.</summary>
    public bool LeadsToNews { get; init; }
}

/// <summary>What a ticket or a break can do, and how much money that brings him in all.</summary>
public sealed record Shortcut(string Name, double Worth, Action Take);

/// <summary>What the simulated player knows of one feature. Each feature has a file here; he finds it by itself, anew each time the game starts.</summary>
public abstract class Habit(SimulatedPlayer player)
{
    protected SimulatedPlayer Player => player;
    protected GameDriver Game => player.Game;

    /// <summary>What is worth buying there now, whatever it costs.</summary>
    public virtual IEnumerable<Wish> Wishes => [];
    public virtual IEnumerable<Shortcut> Shortcuts => [];
    /// <summary>Money that is only parked there.</summary>
    public virtual BigInteger Savings => 0;

    /// <summary>Each time he looks up from the button: collect, start the next thing.</summary>
    public virtual void Tend() { }
    /// <summary>Before he closes the game, and after he has opened it again.</summary>
    public virtual void Leave() { }
    public virtual void Return() { }

    protected void Do(params ReadOnlySpan<string> taps)
    {
        foreach (var tap in taps) player.Do(tap);
    }
}
