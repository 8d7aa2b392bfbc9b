using System.Numerics;

namespace Driver;

/// <summary>Something to buy. Money is in cents, the gain is that of an hour.</summary>
public sealed record Wish(string Name, BigInteger Price, double Gain, Action Buy)
{
    /// <summary>The first of its kind.</summary>
    public bool IsNew { get; init; }
}

/// <summary>Something that a ticket or a break brings, and how much money that is in all.</summary>
public sealed record Shortcut(string Name, double Worth, Action Take);

/// <summary>Says which buttons of one feature are tapped, and for what. Prices and gains are those that the running game names.</summary>
public abstract class Habit(SimulatedPlayer player)
{
    protected SimulatedPlayer Player => player;
    protected GameDriver Game => player.Game;

    public virtual IEnumerable<Wish> Wishes => [];
    public virtual IEnumerable<Shortcut> Shortcuts => [];
    /// <summary>Money that is only parked there, and comes back.</summary>
    public virtual BigInteger Savings => 0;

    /// <summary>Each time he looks up from the button: collect, begin the next work.</summary>
    public virtual void Tend() { }
    /// <summary>Called before he closes the game.</summary>
    public virtual void Leave() { }
    /// <summary>Called after he has opened it again.</summary>
    public virtual void Return() { }

    protected void Do(params ReadOnlySpan<string> taps)
    {
        foreach (var tap in taps) player.Do(tap);
    }
}
