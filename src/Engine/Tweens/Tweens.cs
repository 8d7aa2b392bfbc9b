namespace Engine;

/// Moves everything that is being animated in the running game.
public sealed class Tweens
{
    private readonly List<Animation> m_running = [];

    public int Count => m_running.Count(animation => !animation.IsFinished);

    /// Ends all of them where they are; no completion call comes.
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

    internal void Frame(double time)
    {
        for (var i = 0; i < m_running.Count; i++)
        {
            var animation = m_running[i];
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
