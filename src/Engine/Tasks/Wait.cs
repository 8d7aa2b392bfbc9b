namespace Engine;

/// <summary>What a task yields to rest for a while. A plain value: yielding the same one again waits anew.</summary>
public abstract record Wait
{
    public static Wait Seconds(double seconds) => new GameSeconds(seconds);
    /// <summary>Real time: goes on at any time scale and while the computer sleeps.</summary>
    public static Wait RealSeconds(double seconds) => new RealTime(seconds);
    public static Wait Until(Func<bool> condition) => new Condition(condition, true);
    public static Wait While(Func<bool> condition) => new Condition(condition, false);
    /// <summary>Waits until the current frame has been drawn.</summary>
    public static Wait EndOfFrame { get; } = new FrameEnd();

    internal sealed record GameSeconds(double Length) : Wait;
    internal sealed record RealTime(double Length) : Wait;
    internal sealed record Condition(Func<bool> Test, bool Wanted) : Wait;
    internal sealed record FrameEnd : Wait;
}

/// <summary>Anything a task can wait for by yielding it: another task, a tween, a request.</summary>
public interface IFinished
{
    bool IsFinished { get; }
}
