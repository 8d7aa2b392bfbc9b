using System.Collections;

namespace Engine;

/// <summary>Runs the game's tasks, in the order they were started.</summary>
public sealed class TaskScheduler
{
    private readonly List<TaskHandle> m_tasks = [];

    internal TaskScheduler(Clock clock) => Clock = clock;

    internal Clock Clock { get; }
    internal long FrameNumber => Clock.FrameNumber;
    public IEnumerable<TaskHandle> Running => m_tasks.Where(task => !task.IsFinished);
    public int Count => Running.Count();

    /// <summary>The first step runs inside the call. The task ends when its owner is destroyed.</summary>
    public TaskHandle Start(object? owner, IEnumerator routine)
    {
        var task = new TaskHandle(this, owner, routine);
        m_tasks.Add(task);
        task.Step();
        return task;
    }

    public void StopAll(object owner)
    {
        foreach (var task in m_tasks.ToArray())
            if (ReferenceEquals(task.Owner, owner)) task.Stop();
    }

    public void Stop(object owner, IEnumerator routine)
    {
        foreach (var task in m_tasks.ToArray())
            if (ReferenceEquals(task.Owner, owner) && ReferenceEquals(task.Routine, routine)) task.Stop();
    }

    internal void Frame()
    {
        // Tasks started by other tasks have had their first step; they go on with the next frame.
        for (int i = 0, count = m_tasks.Count; i < count; i++)
        {
            var task = m_tasks[i];
            if (!task.IsFinished && task.Owner is IMortal { IsGone: true }) task.Stop();
            if (!task.AwaitsFrameEnd) task.Frame();
        }
        m_tasks.RemoveAll(task => task.IsFinished);
    }

    internal void FrameEnd()
    {
        for (int i = 0, count = m_tasks.Count; i < count; i++)
            if (m_tasks[i] is { IsFinished: false, AwaitsFrameEnd: true } task) task.FrameEnd();
    }
}
