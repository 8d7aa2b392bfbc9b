namespace Common.Animation;

/// <summary>The animations that wait for their turn, and how many there are of each key.</summary>
internal sealed class PelmoAnimationQueue
{
    private readonly List<IPelmoAnimation> m_Animations = [];
    /// <summary>The one that plays counts, too. Zero: there were some.</summary>
    private readonly Dictionary<string, int> m_AnimationRefs = [];

    public int GetCount() => m_Animations.Count;

    public int GetCount(string key)
    {
        if (!m_AnimationRefs.TryGetValue(key, out var count)) ReportUnknown(key);
        return count;
    }

    public void Enqueue(IPelmoAnimation animation)
    {
        m_Animations.Add(animation);
        if (animation.Key is { } key) m_AnimationRefs[key] = m_AnimationRefs.GetValueOrDefault(key) + 1;
    }

    /// <summary>Its key knows it until `Forget`.</summary>
    public Result<IPelmoAnimation> Dequeue()
    {
        if (m_Animations.Count == 0) return default;
        var first = m_Animations[0];
        m_Animations.RemoveAt(0);
        return new(first, true);
    }

    /// <summary>Takes out one that still waits.</summary>
    public bool Remove(IPelmoAnimation animation)
    {
        if (!m_Animations.Remove(animation))
        {
            ReportUnknown(animation.Key!);
            return false;
        }
        Forget(animation);
        return true;
    }

    public void Forget(IPelmoAnimation animation)
    {
        if (animation.Key is { } key) m_AnimationRefs[key]--;
    }

    private void ReportUnknown(string key) => Log.Error(this, $"animation with key={key} does not exist!");
}
