namespace Engine;

/// What a task yields to rest for a while. A plain value: yielding the same one again waits anew.
public abstract record Wait
{
    public static Wait Seconds(double seconds) => new GameSeconds(seconds);
    /// Real time: goes on at any time scale and while the computer sleeps.
    public static Wait RealSeconds(double seconds) => new RealTime(seconds);
    public static Wait Until(Func<bool> condition) => new Condition(condition, true);
    public static Wait While(Func<bool> condition) => new Condition(condition, false);
    /// Until the current frame has been drawn.
    public static Wait EndOfFrame { get; } = new FrameEnd();

    internal sealed record GameSeconds(double Length) : Wait;
    internal sealed record RealTime(double Length) : Wait;
    internal sealed record Condition(Func<bool> Test, bool Wanted) : Wait;
    internal sealed record FrameEnd : Wait;
}

/// Anything a task can wait for by yielding it: another task, a tween, a request.
public interface IFinished
{
    bool IsFinished { get; }
}
