using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>Moves one value to its end. The start is read when the movement begins, not when it is ordered.</summary>
public sealed class Tween : Animation<Tween>
{
    private readonly double m_length;
    private readonly Func<Action<double>> m_begin;
    private Easing m_ease = Engine.Ease.OutQuad;
    private Action<double>? m_apply;
    private int m_loops = 1;
    private bool m_backAndForth;

    private Tween(double length, Func<Action<double>> begin)
    {
        m_length = Math.Max(0, length);
        m_begin = begin;
    }

    public Tween Ease(Easing ease) { m_ease = ease; return this; }
    /// <summary>-1 repeats for ever.</summary>
    public Tween Loops(int count, bool backAndForth = false) { m_loops = count; m_backAndForth = backAndForth; return this; }
    public Tween Speed(double scale) { m_speed = scale; return this; }

    internal override double Length => m_loops < 0 ? double.PositiveInfinity : m_length * m_loops;

    internal override void Show(double time)
    {
        m_apply ??= m_begin();
        m_apply(m_ease(Progress(time)));
    }

    private double Progress(double time)
    {
        if (m_length <= 0) return 1;
        var round = Math.Floor(time / m_length);
        // The very end belongs to the last round.
        if (m_loops > 0) round = Math.Min(round, m_loops - 1);
        var progress = Math.Clamp(time / m_length - round, 0, 1);
        return m_backAndForth && round % 2 == 1 ? 1 - progress : progress;
    }

    // ---- what can be moved

    public static Tween To(Func<float> get, Action<float> set, float end, double seconds) =>
        new(seconds, () => { var from = get(); return t => set((float)(from + (end - from) * t)); });

    public static Tween To(Func<Vector2> get, Action<Vector2> set, Vector2 end, double seconds) =>
        new(seconds, () => { var from = get(); return t => set(Vector2.Lerp(from, end, (float)t)); });

    public static Tween To(Func<SKColor> get, Action<SKColor> set, SKColor end, double seconds) =>
        new(seconds, () => { var from = get(); return t => set(from.Mix(end, t)); });

    /// <summary>A value of its own, not read from anywhere; moves evenly.</summary>
    public static Tween Virtual(double from, double to, double seconds, Action<double> set) =>
        new Tween(seconds, () => t => set(from + (to - from) * t)).Ease(Engine.Ease.Linear);

    // The usual movements of an object.
    public static Tween Move(Node node, Vector2 to, double seconds) =>
        To(() => node.AnchoredPosition, v => node.AnchoredPosition = v, to, seconds).Target(node);
    public static Tween Scale(Node node, float to, double seconds) =>
        To(() => node.LocalScale, v => node.LocalScale = v, new Vector2(to), seconds).Target(node);
    public static Tween Rotate(Node node, float to, double seconds) => To(() => node.Rotation, v => node.Rotation = v, to, seconds).Target(node);
    public static Tween Fade(Graphic graphic, float to, double seconds) => To(() => graphic.Alpha, v => graphic.Alpha = v, to, seconds).Target(graphic);
    public static Tween Fade(AlphaGroup group, float to, double seconds) => To(() => group.Alpha, v => group.Alpha = v, to, seconds).Target(group);
}
