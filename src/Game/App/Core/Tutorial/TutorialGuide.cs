using System.Numerics;
using App.Core.UI;
using SkiaSharp;

namespace App.Core.Tutorial;

/// <summary>
/// Points at what the player would tap next: a light on it, a hand, and a bubble beside it. It holds up nobody: taps go through,
/// it steps back while the way is covered, says everything once, and who goes on playing sees only the hand, and soon not even that.
/// </summary>
public sealed class TutorialGuide : Component, IUpdate
{
    private const double SecondsToRead = 9, SecondsOfAGlance = 0.5, SecondsToCare = 40, SecondsBetweenTaps = 5, SecondsOfAPause = 1, SecondsToSee = 2,
        SecondsBetweenLooks = 0.2, SecondsToDarken = 0.3, SecondsOfABeat = 5;
    /// <summary>For a player who goes on tapping the time to read runs that much faster.</summary>
    private const int Haste = 2;
    private const float Room = 22, HandSide = 260, HandReach = 110, NarrowGap = 90, WideGap = 180,
        AboveCards = 720, BubbleMargin = 93, WideTarget = 450;
    private const float Dusk = 0.25f, SmallHand = 0.8f;
    /// <summary>Where the tip of the finger is in the drawing of the hand.</summary>
    private static readonly Vector2 s_tip = new(0.32f, 0.81f);

    private readonly Spotlight m_Light;
    private readonly Node m_Hand;
    private readonly AlphaGroup m_Palm = new();
    private readonly HashSet<Node> m_Explained = [];
    private readonly HashSet<string> m_Read = [];
    private string m_Text = "";
    private bool m_IsUntilTap, m_IsExplaining;
    private ITutorialTargetFinder? m_Finder;
    private Node? m_Target;
    private Rect m_Place;
    private double m_NextLook, m_SecondsToRead, m_SecondsRead, m_SecondsIgnored, m_HandCame;

    public TutorialGuide(TutorialHint hint)
    {
        Node.Named("Guide").Fills().Hidden();
        m_Light = new Node("Dark").Fills().Attach(new Spotlight());
        m_Hand = new Node("Hand")
            .Square(1.2f * HandSide)
            .Hidden()
            .At(0, 0)
            .Holding(Ring(80, 220), Ring(146, 120), Kit.Picture(AssetCatalog.Picture("tutorial_hand"), 1.2f * HandSide).At(0.5f, 0.5f).Attach(m_Palm).Node);
        m_Hand.Pivot = s_tip;
        Hint = hint;
        hint.Node.AtBottom(TutorialHint.Height, sides: BubbleMargin);
        Node.Holding(m_Light.Node, hint.Node, m_Hand);
        hint.Button.OnClick.Set(EndExplaining);
    }

    /// <summary>One of the rings around the place that is pressed.</summary>
    private static Node Ring(float side, byte strength)
    {
        var ring = Kit.Frame(SKColors.Transparent, side / 2).Named("Ring").Square(side).Marked(SKColors.White.WithAlpha(strength)).At(s_tip.X, s_tip.Y);
        ring.Pivot = new(0.5f);
        return ring;
    }

    public TutorialHint Hint { get; }
    /// <summary>What is lit now.</summary>
    public Node? Target => m_Target;
    /// <summary>The player has seen the hint for long, and does something else. A game that is only left running does not count.</summary>
    public bool IsIgnored => m_SecondsIgnored > SecondsToCare;
    public bool WasRead => m_Read.Contains(m_Text);

    public bool HasHand
    {
        get;
        set
        {
            field = value;
            m_Hand.SetActive(value && m_Target != null);
        }
    }

    /// <summary>`isUntilTap`: the bubble stays until it is tapped, and says so.</summary>
    public void Say(string text, bool isUntilTap)
    {
        (m_Text, m_IsUntilTap) = (text, isUntilTap);
        if (text == "") CalmDown();
    }

    public void PointAt(ITutorialTargetFinder finder)
    {
        (m_Finder, m_Target, m_NextLook, HasHand, m_Text, m_IsUntilTap) = (finder, null, 0, false, "", false);
        m_SecondsRead = 0;
        Node.SetActive(true);
    }

    public void StopPointingAt(ITutorialTargetFinder finder)
    {
        if (m_Finder != finder) return;
        (m_Finder, m_SecondsIgnored) = (null, 0);
        m_Explained.Clear();
        TurnTo(null);
    }

    void IUpdate.Update()
    {
        var now = Runtime.RealSinceStart;
        Darken();
        ComeAndGo(now);
        if (m_Finder != null && now >= m_NextLook)
        {
            m_NextLook = now + SecondsBetweenLooks;
            var target = m_Finder.GetTarget().Object;
            if (target != m_Target) TurnTo(Attention.IsTaken ? null : target);
        }
        if (CatchesTaps) Hint.CatchesTaps = true;
        if (m_Target == null || !Runtime.Focus.HasFocus) return;
        if (now < Runtime.Pointer.LastPress + SecondsBetweenTaps) m_SecondsIgnored += Runtime.FrameTime;
        if (PlaceOf(m_Target) is var place && place != m_Place) StandBeside(place);
        if (Hint.IsShown) m_SecondsRead += Runtime.FrameTime;
        if (m_SecondsRead > SecondsToSee) m_Read.Add(m_Text);
        if ((m_SecondsToRead -= (IsCalm ? 1 : Haste) * Runtime.FrameTime) <= 0) EndExplaining();
    }

    private bool IsCalm => Runtime.RealSinceStart > Runtime.Pointer.LastPress + SecondsOfAPause;
    /// <summary>Taps go through the bubble while the player taps fast, or can hardly have read it: they are meant for what lies behind it.</summary>
    private bool CatchesTaps => IsCalm && m_SecondsRead > SecondsToSee;

    private void TurnTo(Node? target)
    {
        (m_Target, m_HandCame) = (target, Runtime.RealSinceStart);
        if (target == null)
        {
            m_Hand.SetActive(false);
            CalmDown();
            return;
        }
        StandBeside(PlaceOf(target));
        m_Hand.SetActive(HasHand);
        if (m_Explained.Contains(target)) return;
        m_SecondsToRead = m_IsUntilTap ? double.PositiveInfinity : SecondsToRead;
        m_IsExplaining = true;
        // A text that was seen would only cover what the next step is about. Nor does it come again with its hint.
        if (m_Text != "" && (m_IsUntilTap || m_SecondsRead <= SecondsOfAGlance && !WasRead)) Hint.ShowHint(m_Text, CatchesTaps, m_IsUntilTap);
        else Hint.Hide();
    }

    /// <summary>The player has read the text: it goes, and the hand stays.</summary>
    private void EndExplaining()
    {
        if (m_Target != null) m_Explained.Add(m_Target);
        CalmDown();
    }

    private void CalmDown()
    {
        m_SecondsToRead = double.PositiveInfinity;
        m_IsExplaining = false;
        Hint.Hide();
    }

    /// <summary>Who goes on tapping sees well what he taps, and who has read the text all that is on the screen.</summary>
    private void Darken()
    {
        var (darkness, step) = (!m_IsExplaining ? 0 : IsCalm && Hint.IsShown ? 1 : Dusk, (float)(Runtime.FrameTime / SecondsToDarken));
        m_Light.Darkness += Math.Clamp(darkness - m_Light.Darkness, -step, step);
    }

    /// <summary>What lies under the hand can be read in between. The rings stay.</summary>
    private void ComeAndGo(double now) => m_Palm.Alpha = (float)Math.Clamp(0.5 + 4 * Math.Cos(Math.Tau * (now - m_HandCame) / SecondsOfABeat), 0, 1);

    /// <summary>
    /// The bubble stands where there is more room, below or above. The hand comes from the other side, so that neither hides the other;
    /// at the edge of the screen there is no other. To a wide target, which has words, it comes from below, and touches only its edge.
    /// </summary>
    private void StandBeside(Rect place)
    {
        m_Place = place;
        m_Light.Place = SKRect.Create(place.X, Node.Height - place.YMax, place.Width, place.Height);
        var (isBelow, isWide) = (place.Center.Y > Node.Height / 2, place.Width > WideTarget);
        var isTogether = isWide ? isBelow || place.YMin < HandSide : (isBelow ? Node.Height - place.YMax : place.YMin) < HandSide;
        var isHandBelow = isBelow == isTogether;
        // The hand reaches to the right from below, and to the left from above.
        var (hand, tail) = (isTogether, isHandBelow, isWide) switch
        {
            (false, _, _) => (isWide ? 0.78f : 0.5f, 0.5f),
            (_, true, _) => (0.78f, 0.25f),
            (_, _, true) => (0.6f, 0.88f),
            _ => (0.46f, 0.85f),
        };
        var reach = isWide ? 0 : MathF.Min(HandReach, 0.35f * place.Height);
        m_Hand.AnchoredPosition = new(place.X + hand * place.Width, isHandBelow ? place.YMin + reach : place.YMax - reach);
        m_Hand.Rotation = isHandBelow ? 0 : 180;
        // At the left edge it turns round, to where the tail would be.
        var isTurned = !isHandBelow && m_Hand.AnchoredPosition.X < HandSide;
        // Above a tab it is small, and the bubble stands above the cards: what lies there can be read and taken.
        var isTab = !isWide && place.YMin < 0;
        var size = isTab ? SmallHand : 1;
        m_Hand.LocalScale = new(isTurned ? -size : size, size);
        Hint.StandBeside(isBelow ? place.YMin : place.YMax, isTab ? AboveCards : isTogether ? WideGap : NarrowGap,
            place.X + tail * place.Width - BubbleMargin, isBelow, hasTail: !isTab && !(isTurned && isTogether && HasHand));
    }

    private Rect PlaceOf(Node target)
    {
        var (corners, origin) = (target.WorldCorners(), Node.WorldCorners()[0]);
        var (low, high) = (corners[0] - origin, corners[2] - origin);
        return new(low.X - Room, low.Y - Room, high.X - low.X + 2 * Room, high.Y - low.Y + 2 * Room);
    }
}
