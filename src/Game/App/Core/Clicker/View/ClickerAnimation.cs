using System.Collections;
using System.Numerics;

namespace App.Core.Clicker.View;

/// <summary>One circle around the button. Speeds are in turns a second; a negative maximum, with a negative increment, turns the other way.</summary>
public sealed class CircleSettings(Node circle)
{
    public Node Circle { get; } = circle;
    public float BaseSpeed { get; init; } = 1;
    public float MaxSpeed { get; init; } = 5;
    public float Increment { get; init; } = 0.2f;
    /// <summary>Per second.</summary>
    public float Decrease { get; init; } = 0.5f;
    public float Speed { get; private set; }

    public void Rest()
    {
        Speed = BaseSpeed;
        if (Circle.Alive()) Circle.LocalScale = Vector2.One;
    }

    public void StepUp() => Speed = Within(Speed + Increment);
    public void StepDown(float frameTime) => Speed = Within(Speed - (MaxSpeed < 0 ? Increment : Decrease * frameTime));

    private float Within(float speed) => Math.Clamp(speed, MathF.Min(BaseSpeed, MaxSpeed), MathF.Max(BaseSpeed, MaxSpeed));
}

/// <summary>The circles grow a little with each press and turn faster while the player taps. The button sinks.</summary>
public sealed class ClickerAnimation(IReadOnlyList<CircleSettings> circles, Node? button = null) : Component, IPointerDown, IPointerUp, IEndlessMovement
{
    private const double PressingDuration = 0.1;
    private const double ReleaseDuration = 1.0;
    private const double ClickIncrementDelay = 0.1;
    private const float LargestScale = 1.3f;
    private const float PressGrowth = 0.02f;
    private const float Depth = 20;

    private Sequence? m_Sequence;
    private bool m_IsPressed;

    void IPointerDown.OnPointerDown(PointerEvent e) => Press();
    void IPointerUp.OnPointerUp(PointerEvent e) => Release();

    public void Press()
    {
        if (!m_IsPressed)
        {
            m_IsPressed = true;
            StartTask(ChangeSpeed());
        }
        m_Sequence?.Kill();
        m_Sequence = new Sequence();
        Sink(Depth, 0.06);
        foreach (var settings in circles)
        {
            var circle = settings.Circle;
            if (circle.LocalScale.X > LargestScale) circle.LocalScale = new Vector2(LargestScale);
            m_Sequence.Insert(0, Tween.Scale(circle, circle.LocalScale.X + PressGrowth, PressingDuration).Ease(Ease.InOutSine));
        }
    }

    public void Release()
    {
        m_IsPressed = false;
        m_Sequence?.Kill();
        m_Sequence = new Sequence();
        Sink(0, 0.14);
        for (var i = 0; i < circles.Count; i++)
            m_Sequence.Insert(0.02 * i, Tween.Scale(circles[i].Circle, 1, ReleaseDuration + 0.02 * i).Ease(Ease.OutSine));
    }

    private void Sink(float depth, double seconds)
    {
        if (button != null) m_Sequence!.Insert(0, Tween.Move(button, new Vector2(0, -depth), seconds));
    }

    void IEndlessMovement.Move(float seconds)
    {
        // Behind a window hardly anything is seen of it, but the screen would be drawn all the time.
        if (Runtime.Pointer.HitAt(Node.WorldPosition) is { } front && front != Node) return;
        // Kept within one turn: small steps would be lost in the sum of some days.
        foreach (var settings in circles) settings.Circle.Rotation = (settings.Circle.Rotation + settings.Speed * seconds * 360) % 360;
    }

    protected override void OnEnabled() => Rest();
    protected override void OnDisabled() => Rest();
    protected override void OnDestroyed() => m_Sequence?.Kill();

    private void Rest()
    {
        m_Sequence?.Kill();
        foreach (var settings in circles) settings.Rest();
    }

    private IEnumerator ChangeSpeed()
    {
        while (m_IsPressed)
        {
            foreach (var settings in circles) settings.StepUp();
            yield return Wait.Seconds(ClickIncrementDelay);
        }
        while (!m_IsPressed && circles.Any(settings => settings.Speed != settings.BaseSpeed))
        {
            foreach (var settings in circles) settings.StepDown((float)Runtime.FrameTime);
            yield return null;
        }
    }
}
