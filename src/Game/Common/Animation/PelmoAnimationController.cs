using System.Collections;

namespace Common.Animation;

/// <summary>Plays animations one after another.</summary>
[Unplaced, ComponentBean(InitMethod = nameof(Init))]
public sealed class PelmoAnimationController : Component
{
    private readonly PelmoAnimationQueue m_PelmoAnimationQueue = new();
    private IPelmoAnimation? m_CurrentAnimation;
    private int m_AnimationIdCount;

    public void Init() => StartTask(Play());

    public void Add(IPelmoAnimation animation)
    {
        animation.Id = m_AnimationIdCount++;
        m_PelmoAnimationQueue.Enqueue(animation);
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
        else if (m_PelmoAnimationQueue.Remove(animation)) animation.Cancel();
    }

    /// <summary>The one that plays counts, too.</summary>
    public bool IsNotInQueueAnimationsWithKey(string key) => m_PelmoAnimationQueue.GetCount(key) == 0;

    /// <summary>Whether nobody waits.</summary>
    public bool IsQueueEmpty() => m_PelmoAnimationQueue.GetCount() == 0;

    protected override void OnDestroyed() => m_CurrentAnimation?.Cancel();

    private IEnumerator Play()
    {
        while (true)
        {
            if (m_PelmoAnimationQueue.Dequeue().Object is { } animation)
            {
                m_CurrentAnimation = animation;
                var hasBegun = Try(animation, animation.Animate);
                if (hasBegun) yield return Wait.Until(() => HasEnded(animation));
                m_PelmoAnimationQueue.Forget(animation);
                if (hasBegun) Try(animation, animation.CompleteActions);
                m_CurrentAnimation = null;
            }
            yield return null;
        }
    }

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
