using System.Collections;

namespace Engine;

/// A running task: an iterator whose steps are spread over frames.
public sealed class TaskHandle : IFinished
{
    private readonly TaskScheduler m_scheduler;
    private readonly Stack<IEnumerator> m_routines = new();
    private readonly string m_name;
    private List<TaskHandle>? m_waiting;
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

    /// Harmless on a task that has ended, and from inside the task itself.
    public void Stop()
    {
        if (IsFinished) return;
        IsFinished = true;
        m_resting = null;
        if (!m_stepping) Release();
    }

    internal void Frame()
    {
        if (IsFinished || m_restingSince == m_scheduler.FrameNumber) return;
        try { if (m_resting != null && !m_resting()) return; }
        catch (Exception e) { Fail(e); return; }
        Step();
    }

    internal void FrameEnd()
    {
        AwaitsFrameEnd = false;
        Step();
    }

    /// Goes on until the task rests or ends.
    internal void Step()
    {
        if (m_stepping) return;
        m_stepping = true;
        try
        {
            m_resting = null;
            while (!IsFinished && m_resting == null && !AwaitsFrameEnd)
            {
                if (!m_routines.Peek().MoveNext())
                {
                    (m_routines.Pop() as IDisposable)?.Dispose();
                    if (m_routines.Count == 0) IsFinished = true;
                }
                else if (!IsFinished) Rest(m_routines.Peek().Current);
            }
        }
        catch (Exception e) { Fail(e); }
        finally { m_stepping = false; }
        if (IsFinished) Release();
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
                (other.m_waiting ??= []).Add(this);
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

    private void Fail(Exception e)
    {
        IsFinished = true;
        Log.Exception(Owner, e, $"task {m_name}");
    }

    private void Release()
    {
        while (m_routines.TryPop(out var routine))
            try { (routine as IDisposable)?.Dispose(); }
            catch (Exception e) { Log.Exception(Owner, e, $"task {m_name}"); }

        // Whoever waits for this task goes on in the same frame.
        var waiting = m_waiting;
        m_waiting = null;
        if (waiting == null) return;
        foreach (var task in waiting)
            if (!task.IsFinished) task.Step();
    }
}
