using System.Collections;
using System.Numerics;

namespace App.Core.Windows;

/// <summary>Direction, distance and speed of a window that slides in.</summary>
public sealed record MoveAndFadeWindowAnimationConfig
{
    public float Distance { get; init; } = 200;
    public Vector2 Direction { get; init; } = Vector2.UnitY;
    public double Duration { get; init; } = 0.3;
    public Easing Ease { get; init; } = Engine.Ease.OutQuad;
    /// <summary>Away from its place instead of into it.</summary>
    public bool Invert { get; init; }
    public float AlphaFrom { get; init; } = 1;
    public float AlphaTo { get; init; } = 1;
}

/// <summary>Slides a window into its place.</summary>
public sealed class MoveAndFadeWindowAnimation(MoveAndFadeWindowAnimationConfig config) : IWindowAnimation
{
    private ObjectAnimatableEntity? m_Entity;
    private Vector2 m_Place;

    public double Duration => config.Duration;

    public void SetAnimatableEntity(ObjectAnimatableEntity entity)
    {
        m_Entity = entity;
        m_Place = entity.Position;
    }

    public IEnumerator Animate()
    {
        if (m_Entity is not { } entity) yield break;
        var away = m_Place - config.Direction * config.Distance;
        var (start, end) = config.Invert ? (m_Place, away) : (away, m_Place);
        entity.SetDefaultProperties();
        entity.Position = start;
        entity.Alpha = config.AlphaFrom;
        yield return new Sequence()
            .Join(Tween.To(() => entity.Position, value => entity.Position = value, end, config.Duration).Ease(config.Ease))
            .Join(Tween.To(() => entity.Alpha, value => entity.Alpha = value, config.AlphaTo, config.Duration * 0.7).Ease(Engine.Ease.Linear))
            .Target(entity.Node);
        // A change of scene ends all tweens half-way.
        entity.Position = end;
        entity.Alpha = config.AlphaTo;
    }
}
