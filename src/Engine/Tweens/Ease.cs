namespace Engine;

/// <summary>How a tween's progress (0 to 1) bends on its way.</summary>
public delegate double Easing(double progress);

public static class Ease
{
    private const double Overshoot = 1.70158;

    public static readonly Easing Linear = t => t;
    public static readonly Easing OutQuad = t => t * (2 - t);
    public static readonly Easing OutCubic = t => 1 - Math.Pow(1 - t, 3);
    public static readonly Easing InSine = t => 1 - Math.Cos(t * Math.PI / 2);
    public static readonly Easing OutSine = t => Math.Sin(t * Math.PI / 2);
    public static readonly Easing InOutSine = t => (1 - Math.Cos(t * Math.PI)) / 2;
    public static readonly Easing InBack = t => t * t * ((Overshoot + 1) * t - Overshoot);
    public static readonly Easing OutBack = t => 1 - InBack(1 - t);
}
