using System.Numerics;
using SkiaSharp;

namespace App.Core.Clicker.View;

/// Answers a tap where it fell: a ring opens, and what it paid rises.
public sealed class TapEffects : Component
{
    /// More could not be read when the player taps fast.
    private const int Most = 3;
    private const float Size = 118, BoostedSize = 142, Height = 480, FromMiddle = 400, LastScale = 0.6f;
    private const double SecondsToRise = 0.7, SecondsToFade = 0.55, SecondsOfRing = 0.25;

    private readonly (Node Ring, Text Sum)[] m_Effects = new (Node, Text)[Most];
    private int m_Next;

    public TapEffects()
    {
        Node.Named("Taps").Fills();
        for (var i = 0; i < Most; i++)
        {
            var ring = Node.Add(Kit.Picture(out _, new TapRingSprite(false), 400).Named("Ring").Hidden());
            Node.Add(Kit.Text(out var sum, new TextStyle(Size, Weight.Black, new SKColor(0xFF, 0xF3, 0xC8)), align: TextAlign.Center).Named("Sum").Sized(900, 170).Hidden());
            sum.Seam = new SKColor(0x2A, 0x10, 0x3C);
            m_Effects[i] = (ring, sum);
        }
    }

    public void Show(Vector2 place, string sum, bool isBoosted)
    {
        var (ring, text) = m_Effects[m_Next++ % Most];
        (text.Content, text.Size) = (sum, isBoosted ? BoostedSize : Size);
        ring.Get<Image>()!.Sprite = new TapRingSprite(isBoosted);
        place = Node.FromWorld(place);
        // Not out of the screen.
        var above = new Vector2(Math.Clamp(place.X + 50 * (m_Next % 3 - 1), -FromMiddle, FromMiddle), place.Y + 110);

        Begin(ring, place);
        ring.LocalScale = new Vector2(0.33f);
        Tween.Scale(ring, 1, SecondsOfRing);
        Fade(ring, SecondsOfRing);

        Begin(text.Node, above);
        // It is far enough up, and small enough, when the next one comes: each can be read.
        text.Node.LocalScale = Vector2.One;
        Tween.Move(text.Node, above + new Vector2(0, Height), SecondsToRise).Ease(Ease.OutQuad);
        Tween.Scale(text.Node, LastScale, SecondsToRise);
        Fade(text.Node, SecondsToFade);
    }

    private void Begin(Node node, Vector2 place)
    {
        Runtime.Tweens.Kill(node);
        node.SetActive(true);
        node.AnchoredPosition = place;
    }

    private static void Fade(Node node, double seconds)
    {
        var picture = node.Get<Graphic>()!;
        picture.Alpha = 1;
        Tween.To(() => picture.Alpha, alpha => picture.Alpha = alpha, 0, seconds).Target(node).OnComplete(() => node.SetActive(false));
    }
}
