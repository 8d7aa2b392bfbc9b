using System.Collections;

namespace Engine;

/// <summary>A running task: an iterator whose steps are spread over frames.</summary>
public sealed class TaskHandle : IFinished
{
    private readonly TaskScheduler m_scheduler;
    private readonly Stack<IEnumerator> m_routines = new();
    private readonly string m_name;
    private readonly List<TaskHandle> m_waiting = [];
    private Func<bool>? m_resting;
    private long m_restingSince;
    private bool m_stepping;

    internal TaskHandle(TaskScheduler scheduler, object? owner, IEnumerator routine)
    {
        m_scheduler = scheduler;
        Owner = owner;
        Routine = routine;
        m_name = routine.GetType().Name;
        m_routines.Push(routine);
    }

    internal object? Owner { get; }
    internal IEnumerator Routine { get; }
    internal bool AwaitsFrameEnd { get; private set; }
    public bool IsFinished { get; private set; }

    public override string ToString() => Owner == null ? m_name : $"{m_name} of {Owner.GetType().Name}";

    /// <summary>Harmless on a task that has ended, and from inside the task itself.</summary>
    public void Stop()
    {
        if (IsFinished) return;
        IsFinished = true;
        if (!m_stepping) Release();
    }

    internal void Frame()
    {
        if (!IsFinished && m_restingSince < m_scheduler.FrameNumber) Step();
    }

    internal void FrameEnd()
    {
        AwaitsFrameEnd = false;
        Step();
    }

    /// <summary>Goes on until the task rests or ends.</summary>
    internal void Step()
    {
        if (m_stepping) return;
        m_stepping = true;
        try
        {
            if (m_resting == null || m_resting()) GoOn();
        }
        catch (Exception e)
        {
            IsFinished = true;
            Log.Exception(Owner, e, $"task {m_name}");
        }
        finally { m_stepping = false; }
        if (!IsFinished) return;

        Release();
        // Whoever waits for this task goes on in the same frame.
        foreach (var task in m_waiting)
            if (!task.IsFinished) task.Step();
    }

    private void GoOn()
    {
        m_resting = null;
        while (!IsFinished && m_resting == null && !AwaitsFrameEnd)
        {
            if (!m_routines.Peek().MoveNext())
            {
                (m_routines.Pop() as IDisposable)?.Dispose();
                IsFinished |= m_routines.Count == 0;
            }
            else if (!IsFinished) Rest(m_routines.Peek().Current);
        }
    }

    private void Rest(object? reason)
    {
        m_restingSince = m_scheduler.FrameNumber;
        var clock = m_scheduler.Clock;
        switch (reason)
        {
            case IEnumerator nested:
                m_routines.Push(nested);
                break;
            case Wait.FrameEnd:
                AwaitsFrameEnd = true;
                break;
            case Wait.GameSeconds wait:
                var end = clock.Time + wait.Length;
                m_resting = () => clock.Time >= end;
                break;
            case Wait.RealTime wait:
                var realEnd = clock.RealSinceStart + wait.Length;
                m_resting = () => clock.RealSinceStart >= realEnd;
                break;
            case Wait.Condition wait:
                m_resting = () => wait.Test() == wait.Wanted;
                break;
            case TaskHandle { IsFinished: false } other:
                other.m_waiting.Add(this);
                m_resting = () => other.IsFinished;
                break;
            case IFinished other:
                m_resting = () => other.IsFinished;
                break;
            case Task task:
                m_resting = () =>
                {
                    if (task.IsCompleted) task.GetAwaiter().GetResult();
                    return task.IsCompleted;
                };
                break;
            case null:
                m_resting = () => true;
                break;
            default:
                throw new InvalidOperationException($"a task cannot wait for {reason.GetType().Name}");
        }
    }

    /// <summary>Lets the routines clean up after themselves.</summary>
    private void Release()
    {
        while (m_routines.TryPop(out var routine))
            try { (routine as IDisposable)?.Dispose(); }
            catch (Exception e) { Log.Exception(Owner, e, $"task {m_name}"); }
    }
}
