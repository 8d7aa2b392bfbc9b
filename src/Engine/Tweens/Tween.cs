using System.Numerics;
using SkiaSharp;

namespace Engine;

/// Moves one value to its end. The start is read when the movement begins, not when it is ordered.
public sealed class Tween : Animation<Tween>
{
    private readonly double m_length;
    private readonly Func<Action<double>> m_begin;
    private Easing m_ease = Engine.Ease.OutQuad;
    private Action<double>? m_apply;

    private Tween(double length, Func<Action<double>> begin)
    {
        m_length = Math.Max(0, length);
        m_begin = begin;
    }

    private protected override double Length => m_length;
    private protected override void Begin() => m_apply = m_begin();
    private protected override void Apply(double time, int round) => m_apply!(m_ease(m_length <= 0 ? 1 : Math.Clamp(time / m_length, 0, 1)));

    public Tween Ease(Easing ease) { m_ease = ease; return this; }

    public static Tween To(Func<float> get, Action<float> set, float end, double seconds) =>
        new(seconds, () => { var from = get(); return t => set((float)(from + (end - from) * t)); });

    public static Tween To(Func<Vector2> get, Action<Vector2> set, Vector2 end, double seconds) =>
        new(seconds, () => { var from = get(); return t => set(Vector2.Lerp(from, end, (float)t)); });

    public static Tween To(Func<Vector3> get, Action<Vector3> set, Vector3 end, double seconds) =>
        new(seconds, () => { var from = get(); return t => set(Vector3.Lerp(from, end, (float)t)); });

    public static Tween To(Func<SKColor> get, Action<SKColor> set, SKColor end, double seconds) =>
        new(seconds, () => { var from = get(); return t => set(Mix(from, end, t)); });

    /// A value of its own, not read from anywhere; moves evenly.
    public static Tween Virtual(double from, double to, double seconds, Action<double> set) =>
        new Tween(seconds, () => t => set(from + (to - from) * t)).Ease(Engine.Ease.Linear);

    // The usual movements of an object.
    public static Tween Move(Node node, Vector2 to, double seconds) => To(() => node.AnchoredPosition, v => node.AnchoredPosition = v, to, seconds).Target(node);
    public static Tween Scale(Node node, float to, double seconds) => To(() => node.LocalScale, v => node.LocalScale = v, new Vector2(to), seconds).Target(node);
    public static Tween Rotate(Node node, float to, double seconds) => To(() => node.Rotation, v => node.Rotation = v, to, seconds).Target(node);

    private static SKColor Mix(SKColor a, SKColor b, double t)
    {
        byte Part(byte x, byte y) => (byte)Math.Clamp(Math.Round(x + (y - x) * t), 0, 255);
        return new SKColor(Part(a.Red, b.Red), Part(a.Green, b.Green), Part(a.Blue, b.Blue), Part(a.Alpha, b.Alpha));
    }
}
