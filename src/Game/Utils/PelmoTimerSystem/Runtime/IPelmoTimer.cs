namespace Utils.PelmoTimerSystem.Runtime;

/// Runs a duration; a timer manager lets it tick.
public interface IPelmoTimer
{
    int GetId();
    void Update(float time);
    PelmoTimerData GetData();
    void AddActionToCompleteEvent(Action<IPelmoTimer> action);
    void RemoveActionToCompleteEvent(Action<IPelmoTimer> action);
}

/// Seconds run and seconds left. A timer hands the same object to every tick.
public sealed class PelmoTimeInfo
{
    public float Time { get; set; }
    public float TimeLeft { get; set; }
}
