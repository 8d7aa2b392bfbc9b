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
