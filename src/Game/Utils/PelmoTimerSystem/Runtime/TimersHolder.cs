namespace Utils.PelmoTimerSystem.Runtime;

public interface ITimerManager
{
    void AddTimer(IPelmoTimer timer);
    bool RemoveTimer(IPelmoTimer timer);
}

/// <summary>Lets timers tick, and drops those that ended.</summary>
public sealed class TimersHolder : ITimerManager
{
    private readonly List<IPelmoTimer> m_Timers = [];
    private readonly List<IPelmoTimer> m_TimersToDelete = [];

    public void AddTimer(IPelmoTimer timer)
    {
        if (m_Timers.Contains(timer))
        {
            Log.Error(null, $"u already added this timer in manager! id = {timer.GetId()}");
            return;
        }
        m_Timers.Add(timer);
        timer.AddActionToCompleteEvent(OnComplete);
    }

    public bool RemoveTimer(IPelmoTimer timer)
    {
        timer.RemoveActionToCompleteEvent(OnComplete);
        return m_Timers.Remove(timer);
    }

    public void Update(float time)
    {
        // Callbacks may add and remove timers.
        foreach (var timer in m_Timers.ToArray())
            if (m_Timers.Contains(timer)) timer.Update(time);
        foreach (var timer in m_TimersToDelete) RemoveTimer(timer);
        m_TimersToDelete.Clear();
    }

    private void OnComplete(IPelmoTimer timer) => m_TimersToDelete.Add(timer);
}
