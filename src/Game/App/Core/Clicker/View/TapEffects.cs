using System.Numerics;
using SkiaSharp;

namespace App.Core.Clicker.View;

/// <summary>
/// Answers a tap: a ring opens where it fell, and what it paid rises beside the button. Each sum pushes the older ones up, so that all can be read
/// however fast the player taps. All end at the edge of the cards.
/// </summary>
public sealed class TapEffects : Component
{
    private const float Size = 102, BoostedSize = 122, Beside = -Look.Margin, Start = 330, Longest = 700;
    private const double SecondsToRise = 0.2, SecondsToStay = 0.2, SecondsToFade = 0.25, SecondsOfRing = 0.3;

    /// <summary>The newest first.</summary>
    private static readonly (float Height, float Scale, float Alpha)[] s_steps = [(420, 1, 1), (605, 0.84f, 0.8f), (745, 0.68f, 0.45f)];

    private readonly (Node Ring, Text Sum)[] m_Effects = new (Node, Text)[s_steps.Length];
    private int m_Next;

    public TapEffects()
    {
        Node.Named("Taps").Fills();
        for (var i = 0; i < m_Effects.Length; i++)
        {
            var ring = Node.Add(Kit.Picture(null, 0).Named("Ring").Hidden());
            Node.Add(Sum(out var sum, TextAlign.Right).At(1, 0.5f).Hidden());
            m_Effects[i] = (ring, sum);
        }
    }

    /// <summary>A sum that rises.</summary>
    public static Node Sum(out Text sum, TextAlign align)
    {
        var node = Kit.Text(out sum, new TextStyle(Size, Weight.Black, SKColors.White), align: align).Named("Sum").Sized(Longest, 170);
        (sum.Seam, sum.Gradient) = (new SKColor(0x2E, 0x10, 0x42), new Fill(SKColors.White, new(0xFF, 0xDF, 0x8E)));
        return node;
    }

    public void Show(Vector2 place, string sum, bool isBoosted)
    {
        var (ring, text) = m_Effects[m_Next];
        (text.Content, text.Size, text.Alpha) = (sum, Math.Min(isBoosted ? BoostedSize : Size, 1.7f * Longest / sum.Length), 1);
        text.Node.SetSize(Axis.Horizontal, Math.Min(Longest, text.Measure().X));

        Begin(ring, Node.FromWorld(place));
        ring.LocalScale = new Vector2(0.4f);
        var light = ring.Get<Image>()!;
        (light.Sprite, light.Alpha) = (new TapRingSprite(isBoosted), 1);
        ring.SizeDelta = light.Sprite.Size;
        new Sequence()
            .Append(Tween.Scale(ring, 1, SecondsOfRing).Ease(Ease.OutQuad))
            .Join(Tween.Fade(light, 0, SecondsOfRing).Ease(Ease.InSine))
            .AppendCallback(() => ring.SetActive(false)).Target(ring);

        Begin(text.Node, new Vector2(Beside, Start));
        text.Node.LocalScale = Vector2.One;
        for (var step = 0; step < s_steps.Length; step++) Rise(m_Effects[(m_Next - step + s_steps.Length) % s_steps.Length].Sum, s_steps[step]);
        m_Next = (m_Next + 1) % s_steps.Length;
    }

    private void Rise(Text sum, (float Height, float Scale, float Alpha) step)
    {
        var node = sum.Node;
        if (!node.ActiveSelf) return;
        // Two taps can come at once, the player's and one for free.
        node.AnchoredPosition = new Vector2(Beside, Math.Max(node.AnchoredPosition.Y, step.Height - s_steps[0].Height + Start));
        Runtime.Tweens.Kill(node);
        new Sequence()
            .Append(Tween.Move(node, new Vector2(Beside, step.Height), SecondsToRise).Ease(Ease.OutCubic))
            .Join(Tween.Scale(node, step.Scale, SecondsToRise).Ease(Ease.OutCubic))
            .Join(Tween.Fade(sum, step.Alpha, SecondsToRise).Ease(Ease.OutCubic))
            .AppendInterval(SecondsToStay)
            .Append(Tween.Fade(sum, 0, SecondsToFade))
            .AppendCallback(() => node.SetActive(false)).Target(node);
    }

    private void Begin(Node node, Vector2 place)
    {
        Runtime.Tweens.Kill(node);
        node.SetActive(true);
        node.AnchoredPosition = place;
    }
}
