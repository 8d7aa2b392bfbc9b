using System.Collections;
using Common.Plugins;

namespace Common.Animation;

/// <summary>Starts several animations, a little after each other, as one.</summary>
public sealed class GroupPelmoAnimations(IReadOnlyList<IPelmoAnimation> animations, ICoroutineRunner runner, float timerBetweenLaunches, string? key)
    : IPelmoAnimation
{
    private TaskHandle? m_Launches;

    public int Id { get; set; }
    public string? Key => key;
    public float GetDuration() => timerBetweenLaunches * animations.Count;
    public bool IsComplete() => animations.All(animation => animation.IsComplete());
    public void CompleteActions() { }

    public void Animate()
    {
        m_Launches = runner.StartCoroutine(Launch());
        IEnumerator Launch()
        {
            foreach (var animation in animations)
            {
                animation.Animate();
                yield return Wait.Seconds(timerBetweenLaunches);
            }
        }
    }

    /// <summary>Starts no more; those that were started play on.</summary>
    public void Cancel()
    {
        if (runner.Alive()) runner.StopCoroutine(m_Launches);
    }
}
