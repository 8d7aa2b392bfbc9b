using System.Numerics;
using SkiaSharp;

namespace Utils;

/// <summary>Movements of one property of one thing. They end with the thing, and `Tweens.Kill` finds them by it.</summary>
public static class TweenHelper
{
    // ---- place

    public static Tween TweenDOMove(this Node target, Vector2 endValue, double duration) =>
        Tween.To(() => target.WorldPosition, value => target.WorldPosition = value, endValue, duration).Target(target);

    public static Tween TweenDOMoveX(this Node target, float endValue, double duration) =>
        Tween.To(() => target.WorldPosition.X, value => target.WorldPosition = target.WorldPosition with { X = value }, endValue, duration).Target(target);

    public static Tween TweenDOMoveY(this Node target, float endValue, double duration) =>
        Tween.To(() => target.WorldPosition.Y, value => target.WorldPosition = target.WorldPosition with { Y = value }, endValue, duration).Target(target);

    public static Tween TweenDOLocalMove(this Node target, Vector2 endValue, double duration) =>
        Tween.To(() => target.LocalPosition, value => target.LocalPosition = value, endValue, duration).Target(target);

    public static Tween TweenDOLocalMoveX(this Node target, float endValue, double duration) =>
        Tween.To(() => target.LocalPosition.X, value => target.LocalPosition = target.LocalPosition with { X = value }, endValue, duration).Target(target);

    public static Tween TweenDOAnchorPos(this Node target, Vector2 endValue, double duration) => Tween.Move(target, endValue, duration);

    public static Tween TweenDOAnchorPosX(this Node target, float endValue, double duration) =>
        Tween.To(() => target.AnchoredPosition.X, value => target.AnchoredPosition = target.AnchoredPosition with { X = value }, endValue, duration)
            .Target(target);

    public static Tween TweenDOAnchorPosY(this Node target, float endValue, double duration) =>
        Tween.To(() => target.AnchoredPosition.Y, value => target.AnchoredPosition = target.AnchoredPosition with { Y = value }, endValue, duration)
            .Target(target);

    // ---- size

    public static Tween TweenDOSizeDelta(this Node target, Vector2 endValue, double duration) =>
        Tween.To(() => target.SizeDelta, value => target.SizeDelta = value, endValue, duration).Target(target);

    public static Tween TweenDOPivotX(this Node target, float endValue, double duration) =>
        Tween.To(() => target.Pivot.X, value => target.Pivot = target.Pivot with { X = value }, endValue, duration).Target(target);

    public static Tween TweenDoScale(this Node target, float endValue, double duration) => Tween.Scale(target, endValue, duration);

    public static Tween TweenDoScale(this Node target, Vector2 endValue, double duration) =>
        Tween.To(() => target.LocalScale, value => target.LocalScale = value, endValue, duration).Target(target);

    /// <summary>Begins there, whatever the scale is.</summary>
    public static Tween TweenDoScale(this Node target, Vector2 startValue, Vector2 endValue, double duration) =>
        Tween.To(() => startValue, value => target.LocalScale = value, endValue, duration).Target(target);

    public static Tween TweenDOScaleX(this Node target, float endValue, double duration) =>
        Tween.To(() => target.LocalScale.X, value => target.LocalScale = target.LocalScale with { X = value }, endValue, duration).Target(target);

    public static Tween TweenDOScaleY(this Node target, float endValue, double duration) =>
        Tween.To(() => target.LocalScale.Y, value => target.LocalScale = target.LocalScale with { Y = value }, endValue, duration).Target(target);

    // ---- rotation, in degrees; more than 360 is more than one turn

    public static Tween TweenDOLocalRotate(this Node target, float endValue, double duration) => Tween.Rotate(target, endValue, duration);

    /// <summary>Turns by so much from there, and stands there again in the end.</summary>
    public static Tween TweenDORotate(this Node target, float startValue, float rotateValue, double duration) =>
        Tween.To(() => startValue, value => target.Rotation = value, startValue + rotateValue, duration)
            .Target(target)
            .OnComplete(() => target.Rotation = startValue);

    // ---- colour

    public static Tween TweenDOFade(this AlphaGroup target, float endValue, double duration) =>
        Tween.To(() => target.Alpha, value => target.Alpha = value, endValue, duration).Target(target);

    public static Tween TweenDOFade(this Graphic target, float endValue, double duration) =>
        Tween.To(() => target.Alpha, value => target.Alpha = value, endValue, duration).Target(target);

    public static Tween TweenDOColor(this Graphic target, SKColor endValue, double duration) =>
        Tween.To(() => target.Color, value => target.Color = value, endValue, duration).Target(target);
}
