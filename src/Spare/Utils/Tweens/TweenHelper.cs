using System.Numerics;
using SkiaSharp;

namespace Utils;

/// <summary>Movements of one property of one thing. They end with the thing, and `Tweens.Kill` finds them by it.</summary>
public static class TweenHelper
{
    // ---- place; with `snapping` in whole units

    public static Tween TweenDOMove(this Node target, Vector2 endValue, double duration, bool snapping = false) =>
        To(target, () => target.WorldPosition, value => target.WorldPosition = value, endValue, duration, snapping);

    public static Tween TweenDOMoveX(this Node target, float endValue, double duration, bool snapping = false) =>
        To(target, () => target.WorldPosition, value => target.WorldPosition = value, new(endValue), duration, snapping, Axis.Horizontal);

    public static Tween TweenDOMoveY(this Node target, float endValue, double duration, bool snapping = false) =>
        To(target, () => target.WorldPosition, value => target.WorldPosition = value, new(endValue), duration, snapping, Axis.Vertical);

    public static Tween TweenDOLocalMove(this Node target, Vector2 endValue, double duration, bool snapping = false) =>
        To(target, () => target.LocalPosition, value => target.LocalPosition = value, endValue, duration, snapping);

    /// <summary>The same value both ways.</summary>
    public static Tween TweenDOLocalMove(this Node target, float endValue, double duration, bool snapping = false) =>
        target.TweenDOLocalMove(new Vector2(endValue), duration, snapping);

    public static Tween TweenDOLocalMoveX(this Node target, float endValue, double duration, bool snapping = false) =>
        To(target, () => target.LocalPosition, value => target.LocalPosition = value, new(endValue), duration, snapping, Axis.Horizontal);

    public static Tween TweenDOAnchorPos(this Node target, Vector2 endValue, double duration, bool snapping = false) =>
        To(target, () => target.AnchoredPosition, value => target.AnchoredPosition = value, endValue, duration, snapping);

    public static Tween TweenDOAnchorPosX(this Node target, float endValue, double duration, bool snapping = false) =>
        To(target, () => target.AnchoredPosition, value => target.AnchoredPosition = value, new(endValue), duration, snapping, Axis.Horizontal);

    public static Tween TweenDOAnchorPosY(this Node target, float endValue, double duration, bool snapping = false) =>
        To(target, () => target.AnchoredPosition, value => target.AnchoredPosition = value, new(endValue), duration, snapping, Axis.Vertical);

    // ---- size

    public static Tween TweenDOSizeDelta(this Node target, Vector2 endValue, double duration, bool snapping = false) =>
        To(target, () => target.SizeDelta, value => target.SizeDelta = value, endValue, duration, snapping);

    public static Tween TweenDOPivotX(this Node target, float endValue, double duration) =>
        To(target, () => target.Pivot, value => target.Pivot = value, new(endValue), duration, only: Axis.Horizontal);

    public static Tween TweenDoScale(this Node target, float endValue, double duration) => Tween.Scale(target, endValue, duration);

    public static Tween TweenDoScale(this Node target, Vector2 endValue, double duration) =>
        To(target, () => target.LocalScale, value => target.LocalScale = value, endValue, duration);

    /// <summary>Begins there, whatever the scale is.</summary>
    public static Tween TweenDoScale(this Node target, Vector2 startValue, Vector2 endValue, double duration) =>
        To(target, () => startValue, value => target.LocalScale = value, endValue, duration);

    public static Tween TweenDOScaleX(this Node target, float endValue, double duration) =>
        To(target, () => target.LocalScale, value => target.LocalScale = value, new(endValue), duration, only: Axis.Horizontal);

    public static Tween TweenDOScaleY(this Node target, float endValue, double duration) =>
        To(target, () => target.LocalScale, value => target.LocalScale = value, new(endValue), duration, only: Axis.Vertical);

    // ---- rotation, in degrees

    /// <summary>Turns a node as seen on the screen, however its parents are turned.</summary>
    public static Tween TweenDORotate(this Node target, float endValue, double duration, RotateMode mode = RotateMode.AsFarAsItSays) =>
        Turn(target, () => WorldRotation(target), value => target.Rotation += value - WorldRotation(target), endValue, duration, mode);

    public static Tween TweenDOLocalRotate(this Node target, float endValue, double duration, RotateMode mode = RotateMode.AsFarAsItSays) =>
        Turn(target, () => target.Rotation, value => target.Rotation = value, endValue, duration, mode);

    /// <summary>Turns by so much from there, and stands there again in the end.</summary>
    public static Tween TweenDORotate(this Node target, float startValue, float rotateValue, double duration, RotateMode mode = RotateMode.AsFarAsItSays) =>
        Turn(target, () => startValue, value => target.Rotation += value - WorldRotation(target), startValue + rotateValue, duration, mode)
            .OnComplete(() => target.Rotation += startValue - WorldRotation(target));

    // ---- colour

    public static Tween TweenDOFade(this AlphaGroup target, float endValue, double duration) => Tween.Fade(target, endValue, duration);

    public static Tween TweenDOFade(this Graphic target, float endValue, double duration) => Tween.Fade(target, endValue, duration);

    public static Tween TweenDOColor(this Graphic target, SKColor endValue, double duration) =>
        Tween.To(() => target.Color, value => target.Color = value, endValue, duration).Target(target);

    // ----

    private static Tween To(
        Node target, Func<Vector2> get, Action<Vector2> set, Vector2 end, double duration, bool snapping = false, Axis? only = null) =>
        Tween.To(get, value =>
        {
            if (snapping) value = new Vector2(MathF.Round(value.X), MathF.Round(value.Y));
            set(only switch
            {
                Axis.Horizontal => get() with { X = value.X },
                Axis.Vertical => get() with { Y = value.Y },
                _ => value,
            });
        }, end, duration).Target(target);

    private static Tween Turn(Node target, Func<float> get, Action<float> set, float end, double duration, RotateMode mode) =>
        Tween.To(() => mode == RotateMode.ShorterWay ? end - MathF.IEEERemainder(end - get(), 360) : get(), set, end, duration).Target(target);

    private static float WorldRotation(Node? node) => node == null ? 0 : node.Rotation + WorldRotation(node.Parent);
}

/// <summary>How a turn comes to its end.</summary>
public enum RotateMode
{
    /// <summary>300 degrees are 300 degrees, and 720 are two full turns.</summary>
    AsFarAsItSays,
    /// <summary>300 degrees are 60 the other way.</summary>
    ShorterWay,
}
