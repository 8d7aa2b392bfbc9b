namespace Engine;

/// <summary>Moves everything that is being animated in the running game.</summary>
public sealed class Tweens
{
    /// <summary>Longer ones are countdowns: nobody sees them move.</summary>
    private const double LongestMovement = 10;

    private readonly List<Animation> m_running = [];

    public int Count => m_running.Count(animation => !animation.IsFinished);

    internal bool AreMoving => m_running.Exists(animation => animation is { IsMoving: true, Length: < LongestMovement });

    /// <summary>Ends all of them where they are; no completion call comes.</summary>
    public void KillAll()
    {
        foreach (var animation in m_running.ToArray()) animation.Kill();
    }

    public void Kill(object target, bool complete = false)
    {
        foreach (var animation in m_running.ToArray())
            if (ReferenceEquals(animation.TargetObject, target)) animation.Kill(complete);
    }

    internal void Add(Animation animation) => m_running.Add(animation);
    internal void Remove(Animation animation) => m_running.Remove(animation);

    /// <summary>Endless ones may rest in some frames, and catch up.</summary>
    internal void Frame(double time, bool movesEndless)
    {
        for (var i = 0; i < m_running.Count; i++)
        {
            var animation = m_running[i];
            if (!movesEndless && double.IsInfinity(animation.Length)) continue;
            try { animation.Frame(time); }
            catch (Exception e)
            {
                Log.Exception(animation.TargetObject ?? animation, e, "tween");
                animation.Kill();
            }
        }
        m_running.RemoveAll(animation => animation.IsFinished);
    }
}
