using System.Numerics;

namespace Driver;

/// Money is in cents, the gain is that of an hour.
public sealed record Wish(string Name, BigInteger Price, double Gain, Action Buy);

/// What a ticket or a break of ten seconds can do, and how much money that brings him in all.
public sealed record Shortcut(string Name, double Worth, Action Take);

/// What the simulated player knows of one feature. Each feature has a file here; he finds it by itself, anew each time the game starts.
public abstract class Habit(SimulatedPlayer player)
{
    protected SimulatedPlayer Player => player;
    protected GameDriver Game => player.Game;

    /// What is worth buying there now, whatever it costs.
    public virtual IEnumerable<Wish> Wishes => [];
    public virtual IEnumerable<Shortcut> Shortcuts => [];
    /// Money that is only parked there.
    public virtual BigInteger Savings => 0;

    /// Each time he looks up from the button: collect, start the next thing.
    public virtual void Tend() { }
    /// Before he closes the game, and after he has opened it again.
    public virtual void Leave() { }
    public virtual void Return() { }

    protected void Do(params ReadOnlySpan<string> taps)
    {
        foreach (var tap in taps) player.Do(tap);
    }
}
