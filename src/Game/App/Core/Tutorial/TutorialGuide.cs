using System.Numerics;
using App.Core.Businesses;
using App.Core.UI;
using Core.Canvases;
using SkiaSharp;

namespace App.Core.Tutorial;

/// <summary>Light, hand and bubble of the hint that runs. They are seen only while the player can tap what they speak of.</summary>
public sealed class TutorialGuide : Component, IUpdate
{
    /// <summary>Whoever has touched nothing for so long has left the game beside other work.</summary>
    private const double SecondsToLeave = 60;
    private const float HandSide = 312, Room = 22;
    /// <summary>Over a tab: how small the hand is beside the timed offers, and how far below the upper edge its finger lies.</summary>
    private const float SmallHand = 0.75f, BelowEdge = 24;
    /// <summary>The tip of the finger in the drawing of the hand.</summary>
    private static readonly Vector2 s_tip = new(0.32f, 0.81f);
    /// <summary>Among the businesses the street stands at the foot of the screen, and the bubble stays above it.</summary>
    private static readonly Vector2 s_aboveStreet = new(0, 375);

    private readonly Node m_Shown, m_Hand;
    private readonly Spotlight m_Light;
    private ITutorialTargetFinder? m_Finder;
    private Node? m_Target;
    private Vector2 m_HandOffset, m_HintOffset;
    private double m_SinceTouch;

    public TutorialGuide(TutorialHint hint)
    {
        Hint = hint;
        Node.Named("Guide").Fills().Holding(new Node("Shown").Fills().Hidden().As(out m_Shown).Holding(
            (m_Light = new Node("Light").Fills().Hidden().Attach(new Spotlight())).Node,
            hint.Node,
            new Node("Hand").Square(HandSide).At(0, 0).Hidden().As(out m_Hand)
                .Holding(Ring(80, 220), Ring(146, 120), Kit.Picture(AssetCatalog.Picture("tutorial_hand"), HandSide).At(0.5f, 0.5f))));
        m_Hand.Pivot = s_tip;
    }

    /// <summary>A ring around the place that is pressed.</summary>
    private static Node Ring(float side, byte strength)
    {
        var ring = Kit.Frame(SKColors.Transparent, side / 2).Named("Ring").Square(side).Marked(SKColors.White.WithAlpha(strength)).At(s_tip.X, s_tip.Y);
        ring.Pivot = new(0.5f);
        return ring;
    }

    public TutorialHint Hint { get; }
    /// <summary>The thing that the hint speaks of; none while it cannot be tapped.</summary>
    public Node? Target => IsNeeded ? m_Target : null;
    /// <summary>How long the player has had hints before his eyes, all in all.</summary>
    public double SecondsSeen { get; private set; }
    private bool IsNeeded => m_Hand.ActiveSelf || m_Light.Node.ActiveSelf || Hint.Node.ActiveSelf;

    /// <summary>The tabs can be tapped while a sheet asks something, or shows what has come, but the bubble would lie on it.</summary>
    private bool IsOverSheet(Node target) => IsSheetAt(Hint.Node.Rect.Center.Y, target) || IsSheetAt(Hint.Node.Rect.YMax, target);
    private bool IsSheetAt(float height, Node target) =>
        Runtime.Pointer.HitAt(Hint.Node.ToWorld(new(Hint.Node.Rect.Center.X, height)), below: CanvasOrder.Tutorial) is { } hit
        && (hit.GetInParents<SlidingSheet>() != null || hit.GetInParents<Canvas>()!.Order > target.GetInParents<Canvas>()!.Order);

    public void Light(ITutorialTargetFinder finder)
    {
        TurnTo(finder);
        m_Light.Node.SetActive(true);
    }

    public void PutOutLight() => m_Light.Node.SetActive(false);

    /// <summary>`offset`: from the middle of the target to the tip of the finger.</summary>
    public void PointAt(ITutorialTargetFinder finder, Vector2 offset)
    {
        TurnTo(finder);
        m_HandOffset = offset;
        m_Hand.SetActive(true);
    }

    public void HideHand() => m_Hand.SetActive(false);

    /// <summary>`offset`: from the middle of the screen to that of the bubble.</summary>
    public void Say(ITutorialTargetFinder finder, string text, Vector2 offset, bool showTapToContinueText)
    {
        TurnTo(finder);
        Hint.Node.AnchoredPosition = m_HintOffset = offset;
        Hint.ShowHint(text, showTapToContinueText);
    }

    /// <summary>Hides all that points elsewhere: it belongs to a hint that gave way.</summary>
    private void TurnTo(ITutorialTargetFinder finder)
    {
        if (m_Finder == finder) return;
        (m_Finder, m_Target) = (finder, null);
        m_Shown.SetActive(false);
        foreach (var part in m_Shown.Children) part.SetActive(false);
    }

    void IUpdate.Update()
    {
        m_SinceTouch = Runtime.Pointer.Touches.Count > 0 ? 0 : m_SinceTouch + Runtime.FrameTime;
        if (!IsNeeded) return;
        m_Target = m_Finder?.GetTarget().Object is { } target && !IsOverSheet(target) ? target : null;
        m_Shown.SetActive(m_Target != null);
        if (m_Target == null) return;
        if (m_SinceTouch < SecondsToLeave && Runtime.Focus.HasFocus) SecondsSeen += Runtime.FrameTime;
        Hint.Node.AnchoredPosition = m_HintOffset + (m_Target.GetInParents<BusinessesView>() != null ? s_aboveStreet : default);
        // The target may still move: lists scroll, screens come in from the side.
        var (corners, origin) = (m_Target.WorldCorners(), Node.WorldCorners()[0]);
        var (low, high) = (corners[0] - origin, corners[2] - origin);
        // At the foot of the screen the hand comes from above: below the icon of a tab stands its name.
        var isAtFoot = low.Y < HandSide;
        m_Hand.LocalScale = isAtFoot ? new(SmallHand, -SmallHand) : Vector2.One;
        m_Hand.AnchoredPosition = isAtFoot ? new((low.X + high.X) / 2, high.Y - BelowEdge) : (low + high) / 2 + m_HandOffset;
        m_Light.Place = SKRect.Inflate(new SKRect(low.X, Node.Height - high.Y, high.X, Node.Height - low.Y), Room, Room);
    }
}
