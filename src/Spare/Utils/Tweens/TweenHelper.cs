/*
 * Builds tweens that read a property of a node, group or graphic through a getter and write it
 * back through a setter. Vector movements mostly go through `To`, which adds snapping and the
 * choice of a single axis; turns go through `Turn`, and fades and colours call `Tween.To`
 * themselves. Every read and write passes `Get` or `Set`, which first ask whether the target is
 * still alive, so a tween that outlives its target does not touch it. Most tweens are tied to
 * their target with `LooseTarget`; those given an explicit start value are not.
 */
using System.Numerics;
using SkiaSharp;

namespace Utils;

/// <summary>Movements of one property of one thing. `Tweens.Kill` finds them by it. A thing that is destroyed before the end is told in the log.</summary>
public static class TweenHelper
{
    /// <summary>
    /// These words only name the kind of target in the log; they do not affect what is moved.
    /// </summary>
    private const string Transform = "трансформ", Rectangle = "RectTransform";

    // ---- place; with `snapping` in whole units

    public static Tween TweenDOMove(this Node target, Vector2 endValue, double duration, bool snapping = false) =>
        To(target, Transform, () => target.WorldPosition, value => target.WorldPosition = value, endValue, duration, snapping);

    /// <summary>
    /// `new(endValue)` fills both axes, but only X is written. Y is read anew at each write, so a
    /// tween of Y can run on the same node at the same time.
    /// </summary>
    public static Tween TweenDOMoveX(this Node target, float endValue, double duration, bool snapping = false) =>
        To(target, Transform, () => target.WorldPosition, value => target.WorldPosition = value, new(endValue), duration, snapping, Axis.Horizontal);

    public static Tween TweenDOMoveY(this Node target, float endValue, double duration, bool snapping = false) =>
        To(target, Transform, () => target.WorldPosition, value => target.WorldPosition = value, new(endValue), duration, snapping, Axis.Vertical);

    public static Tween TweenDOLocalMove(this Node target, Vector2 endValue, double duration, bool snapping = false) =>
        To(target, Transform, () => target.LocalPosition, value => target.LocalPosition = value, endValue, duration, snapping);

    /// <summary>The same value both ways.</summary>
    public static Tween TweenDOLocalMove(this Node target, float endValue, double duration, bool snapping = false) =>
        target.TweenDOLocalMove(new Vector2(endValue), duration, snapping);

    public static Tween TweenDOLocalMoveX(this Node target, float endValue, double duration, bool snapping = false) =>
        To(target, Transform, () => target.LocalPosition, value => target.LocalPosition = value, new(endValue), duration, snapping, Axis.Horizontal);

    public static Tween TweenDOAnchorPos(this Node target, Vector2 endValue, double duration, bool snapping = false) =>
        To(target, Rectangle, () => target.AnchoredPosition, value => target.AnchoredPosition = value, endValue, duration, snapping);

    public static Tween TweenDOAnchorPosX(this Node target, float endValue, double duration, bool snapping = false) =>
        To(target, Rectangle, () => target.AnchoredPosition, value => target.AnchoredPosition = value, new(endValue), duration, snapping, Axis.Horizontal);

    public static Tween TweenDOAnchorPosY(this Node target, float endValue, double duration, bool snapping = false) =>
        To(target, Rectangle, () => target.AnchoredPosition, value => target.AnchoredPosition = value, new(endValue), duration, snapping, Axis.Vertical);

    // ---- size

    public static Tween TweenDOSizeDelta(this Node target, Vector2 endValue, double duration, bool snapping = false) =>
        To(target, Rectangle, () => target.SizeDelta, value => target.SizeDelta = value, endValue, duration, snapping);

    /// <summary>
    /// The pivot goes without snapping, as whole units would leave nothing between 0 and 1.
    /// </summary>
    public static Tween TweenDOPivotX(this Node target, float endValue, double duration) =>
        To(target, Rectangle, () => target.Pivot, value => target.Pivot = value, new(endValue), duration, only: Axis.Horizontal);

    public static Tween TweenDoScale(this Node target, float endValue, double duration) => target.TweenDoScale(new Vector2(endValue), duration);

    public static Tween TweenDoScale(this Node target, Vector2 endValue, double duration) =>
        To(target, Transform, () => target.LocalScale, value => target.LocalScale = value, endValue, duration);

    /// <summary>Begins there, whatever the scale is. Nothing finds it by its target.</summary>
    public static Tween TweenDoScale(this Node target, Vector2 startValue, Vector2 endValue, double duration) => Tween.To(
        () => Get(target, Transform, () => startValue, startValue),
        value => Set(target, Transform, () => target.LocalScale = value), endValue, duration);

    public static Tween TweenDOScaleX(this Node target, float endValue, double duration) =>
        To(target, Transform, () => target.LocalScale, value => target.LocalScale = value, new(endValue), duration, only: Axis.Horizontal);

    public static Tween TweenDOScaleY(this Node target, float endValue, double duration) =>
        To(target, Transform, () => target.LocalScale, value => target.LocalScale = value, new(endValue), duration, only: Axis.Vertical);

    // ---- rotation, in degrees

    /// <summary>Turns a node as seen on the screen, however its parents are turned.</summary>
    public static Tween TweenDORotate(this Node target, float endValue, double duration, RotateMode mode = RotateMode.AsFarAsItSays) =>
        Turn(target, Transform, () => WorldRotation(target), value => target.Rotation += value - WorldRotation(target), endValue, duration, mode)
            .LooseTarget(target);

    /// <summary>
    /// Works on the node's own angle, so the turns of its parents add to what is seen.
    /// </summary>
    public static Tween TweenDOLocalRotate(this Node target, float endValue, double duration, RotateMode mode = RotateMode.AsFarAsItSays) =>
        Turn(target, "Transform", () => target.Rotation, value => target.Rotation = value, endValue, duration, mode).LooseTarget(target);

    /// <summary>Turns by so much from there, and stands there again in the end. Nothing finds it by its target.</summary>
    public static Tween TweenDORotate(this Node target, float startValue, float rotateValue, double duration, RotateMode mode = RotateMode.AsFarAsItSays) =>
        Turn(target, Transform, () => startValue, value => target.Rotation += value - WorldRotation(target), startValue + rotateValue, duration, mode)
            .OnComplete(() => { if (target.Alive()) target.Rotation += startValue - WorldRotation(target); });

    // ---- colour

    public static Tween TweenDOFade(this AlphaGroup target, float endValue, double duration) => Tween.To(
        () => Get(target, "CanvasGroup", () => target.Alpha, endValue),
        value => Set(target, "CanvasGroup", () => target.Alpha = value), endValue, duration).LooseTarget(target);

    /// <summary>
    /// The log gets the runtime type of the graphic, since this serves every subclass.
    /// </summary>
    public static Tween TweenDOFade(this Graphic target, float endValue, double duration) => Tween.To(
        () => Get(target, target.GetType().Name, () => target.Alpha, endValue),
        value => Set(target, target.GetType().Name, () => target.Alpha = value), endValue, duration).LooseTarget(target);

    public static Tween TweenDOColor(this Graphic target, SKColor endValue, double duration) => Tween.To(
        () => Get(target, target.GetType().Name, () => target.Color, endValue),
        value => Set(target, target.GetType().Name, () => target.Color = value), endValue, duration).LooseTarget(target);

    // ---- what may be gone

    private static T Get<T>(object target, string kind, Func<T> get, T whenGone) => IsThere(target, kind) ? get() : whenGone;

    /// <summary>
    /// Skips the write for a target that is gone, but does not stop the tween.
    /// </summary>
    private static void Set(object target, string kind, Action set)
    {
        if (IsThere(target, kind)) set();
    }

    /// <summary>
    /// Runs at each read and write, so a tween that goes on without its target logs an error every
    /// time it touches it.
    /// </summary>
    private static bool IsThere(object target, string kind)
    {
        if (target.Alive()) return true;
        Log.Error(null, $"опять {kind} кто-то убил, а твину нет");
        return false;
    }

    /// <summary>
    /// `only` limits the write to one axis; null writes both. When the target is gone before the
    /// start is read, the end stands in for it, so there is no distance left to cover.
    /// </summary>
    private static Tween To(
        Node target, string kind, Func<Vector2> get, Action<Vector2> set, Vector2 end, double duration, bool snapping = false, Axis? only = null) =>
        Tween.To(() => Get(target, kind, get, end), value => Set(target, kind, () =>
        {
            // Only the written value is rounded, not the tween's own progress, so slow movements
            // still advance. Halves go to the even number: 2.5 becomes 2 and 3.5 becomes 4. With a
            // single axis the other one is kept unrounded.
            if (snapping) value = new Vector2(MathF.Round(value.X), MathF.Round(value.Y));
            set(only switch
            {
                Axis.Horizontal => get() with { X = value.X },
                Axis.Vertical => get() with { Y = value.Y },
                _ => value,
            });
        }), end, duration).LooseTarget(target);

    /// <summary>
    /// For the shorter way the start is shifted by full turns until it lies within 180 degrees of
    /// the end. From 10 to 300 the difference is 290, its remainder -70, so the tween runs from 370
    /// down to 300; 370 looks the same as 10. The end itself is never changed. Tying to the target
    /// is left to the callers, because the turn with a given start does without it.
    /// </summary>
    private static Tween Turn(Node target, string kind, Func<float> get, Action<float> set, float end, double duration, RotateMode mode) => Tween.To(
        () => Get(target, kind, () => mode == RotateMode.ShorterWay ? end - MathF.IEEERemainder(end - get(), 360) : get(), 0),
        value => Set(target, kind, () => set(value)), end, duration);

    /// <summary>
    /// Adds up the angles from the node to the root. The setters above add the difference between
    /// the wanted and this angle to the node's own: under a parent at 30, a node at 15 stands at
    /// 45, and a wanted 90 raises its own angle to 75 - 15 = 60.
    /// </summary>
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
