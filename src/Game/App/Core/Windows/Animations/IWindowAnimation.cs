using System.Collections;

namespace App.Core.Windows;

/// Moves a window while it changes its state. Each window has its own.
public interface IWindowAnimation
{
    /// Once, when the window's view exists.
    void SetAnimatableEntity(AnimatableEntity entity);
    /// A task that ends with the animation.
    IEnumerator Animate();
    /// In seconds of game time; an animation that takes longer is cut off.
    double Duration { get; }
}

/// Changes the state without a movement, one frame later.
public sealed class EmptyAnimation : IWindowAnimation
{
    public double Duration => 0;
    public void SetAnimatableEntity(AnimatableEntity entity) { }
    public IEnumerator Animate() { yield return null; }
}
