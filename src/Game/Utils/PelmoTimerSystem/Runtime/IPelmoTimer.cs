namespace Utils.PelmoTimerSystem.Runtime;

/// <summary>Runs a duration; a timer manager lets it tick.</summary>
public interface IPelmoTimer
{
    int GetId();
    void Update(float time);
    PelmoTimerData GetData();
    void AddActionToCompleteEvent(Action<IPelmoTimer> action);
    void RemoveActionToCompleteEvent(Action<IPelmoTimer> action);
}

/// <summary>Seconds run and seconds left. A timer hands the same object to every tick.</summary>
public sealed class PelmoTimeInfo
{
    public float Time { get; set; }
    public float TimeLeft { get; set; }
}
