using System.Collections;

namespace Common.Animation;

/// <summary>Plays animations one after another.</summary>
[Unplaced, ComponentBean(InitMethod = nameof(Init))]
public sealed class PelmoAnimationController : Component
{
    private readonly List<IPelmoAnimation> m_Animations = [];
    /// <summary>How many of a key wait or play. Zero: there were some.</summary>
    private readonly Dictionary<string, int> m_AnimationRefs = [];
    private IPelmoAnimation? m_CurrentAnimation;
    private int m_AnimationIdCount;

    public void Init() => StartTask(Play());

    public void Add(IPelmoAnimation animation)
    {
        animation.Id = m_AnimationIdCount++;
        m_Animations.Add(animation);
        if (animation.Key is { } key) m_AnimationRefs[key] = m_AnimationRefs.GetValueOrDefault(key) + 1;
    }

    public void Cancel(IPelmoAnimation animation)
    {
        if (animation.Key == null) Log.Info(null, "u cant cancel animation with key=null");
        else if (animation == m_CurrentAnimation)
        {
            if (animation is IPelmoCancelable cancelable)
            {
                cancelable.ForceComplete();
                animation.Cancel();
            }
            else Log.Error(null, "u cant cancel current animation, cause it's not cancelable and it was started");
        }
        else if (m_Animations.Remove(animation))
        {
            Forget(animation);
            animation.Cancel();
        }
        else ReportUnknown(animation.Key);
    }

    /// <summary>The one that plays counts, too.</summary>
    public bool IsNotInQueueAnimationsWithKey(string key)
    {
        if (m_AnimationRefs.TryGetValue(key, out var count)) return count == 0;
        ReportUnknown(key);
        return true;
    }

    /// <summary>Whether nobody waits.</summary>
    public bool IsQueueEmpty() => m_Animations.Count == 0;

    protected override void OnDestroyed() => m_CurrentAnimation?.Cancel();

    private IEnumerator Play()
    {
        while (true)
        {
            if (m_Animations.Count > 0)
            {
                var animation = m_CurrentAnimation = m_Animations[0];
                m_Animations.RemoveAt(0);
                var hasBegun = Try(animation, animation.Animate);
                if (hasBegun) yield return Wait.Until(() => HasEnded(animation));
                Forget(animation);
                if (hasBegun) Try(animation, animation.CompleteActions);
                m_CurrentAnimation = null;
            }
            yield return null;
        }
    }

    private void Forget(IPelmoAnimation animation)
    {
        if (animation.Key is { } key) m_AnimationRefs[key]--;
    }

    private void ReportUnknown(string key) => Log.Error(this, $"animation with key={key} does not exist!");

    /// <summary>An animation that fails keeps no other waiting.</summary>
    private static bool Try(IPelmoAnimation animation, Action step)
    {
        try
        {
            step();
            return true;
        }
        catch (Exception e)
        {
            Log.Exception(animation, e);
            return false;
        }
    }

    private static bool HasEnded(IPelmoAnimation animation)
    {
        var isComplete = false;
        return !Try(animation, () => isComplete = animation.IsComplete()) || isComplete;
    }
}
