using System.Collections;
using System.Numerics;
using Common.Animation;
using Common.Plugins;
using Engine;

namespace Samples;

/// <summary>Eight balls that wait for each other.</summary>
public sealed class AnimationsSample()
    : Sample("The queue plays animations one after another; a group counts as one. What has a key can be found and cancelled."), ICoroutineRunner
{
    private const string Key = "balls", CancelledKey = "with cancel";

    protected override void OnCreated()
    {
        var queue = Node.Attach(new PelmoAnimationController());
        queue.Init();
        var balls = Enumerable.Range(0, 8).Select(number => Kit.Frame(Look.VioletFill, 60).Square(120)).ToArray();
        Stage.Add(Kit.Row(30, balls).Fills());

        foreach (var scale in new[] { 0f, 1 }) queue.Add(new Told(this, "the first ball", new ScalePelmoTween(null, balls[0], scale, 0.5)));
        foreach (var scale in new[] { 0f, 1 })
            queue.Add(new GroupPelmoAnimations([.. balls.Select(ball => new ScalePelmoTween(null, ball, scale, 0.5))], this, 0.1f, Key));
        StartTask(Follow());

        IEnumerator Follow()
        {
            yield return Wait.Until(() => queue.IsNotInQueueAnimationsWithKey(Key));
            Say("all balls were small and are large again");
            var last = new ScalePelmoTween(CancelledKey, balls[0], 0, 4);
            queue.Add(last);
            yield return Wait.Seconds(2);
            queue.Cancel(last);
            Say($"cancelled half-way, the first ball has its size {balls[0].LocalScale.X} again");
        }
    }

    TaskHandle ICoroutineRunner.StartCoroutine(IEnumerator routine) => StartTask(routine);
    void ICoroutineRunner.StopCoroutine(TaskHandle? handle) => StopTask(handle);

    /// <summary>Says when it begins.</summary>
    private sealed class Told(Sample sample, string name, ScalePelmoTween inner) : IPelmoAnimation
    {
        public int Id { get; set; }
        public string? Key => inner.Key;
        public float GetDuration() => inner.GetDuration();
        public bool IsComplete() => inner.IsComplete();
        public void CompleteActions() { }
        public void Cancel() => inner.Cancel();

        public void Animate()
        {
            sample.Say($"{name} changes its size");
            inner.Animate();
        }
    }
}

/// <summary>Brings an object to a size. Cancelled, it gives back the old one.</summary>
public sealed class ScalePelmoTween(string? key, Node target, float scale, double seconds) : IPelmoAnimation, IPelmoCancelable
{
    private Vector2 m_before;
    private Tween? m_tween;
    private bool m_isComplete;

    public int Id { get; set; }
    public string? Key => key;
    public float GetDuration() => (float)seconds;
    public bool IsComplete() => m_isComplete;
    public void CompleteActions() { }
    public void ForceComplete() => m_isComplete = true;

    public void Animate()
    {
        m_before = target.LocalScale;
        m_tween = Tween.Scale(target, scale, seconds).OnComplete(() => m_isComplete = true);
    }

    public void Cancel()
    {
        if (m_tween == null) return;
        m_tween.Kill();
        target.LocalScale = m_before;
    }
}
