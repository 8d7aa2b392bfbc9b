using System.Collections;

namespace App.Core.Windows;

/// <summary>Moves a window while it changes its state. Each window has its own.</summary>
public interface IWindowAnimation
{
    /// <summary>Called once, when the window's view exists.</summary>
    void SetAnimatableEntity(ObjectAnimatableEntity entity);
    /// <summary>A task that ends with the animation.</summary>
    IEnumerator Animate();
    /// <summary>Seconds of game time; an animation that takes longer is cut off.</summary>
    double Duration { get; }
}

/// <summary>Changes the state without a movement, one frame later.</summary>
public sealed class EmptyAnimation : IWindowAnimation
{
    public double Duration => 0;
    public void SetAnimatableEntity(ObjectAnimatableEntity entity) { }
    public IEnumerator Animate() { yield return null; }
}
