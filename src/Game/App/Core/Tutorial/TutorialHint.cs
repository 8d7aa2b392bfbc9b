using System.Numerics;
using SkiaSharp;

namespace App.Core.Tutorial;

/// <summary>A white bubble with a title, a sentence, and the one who says it.</summary>
public sealed class TutorialHint : Component
{
    public const float Height = 400;
    private const float TailWidth = 130, Seam = 4, Raccoon = 335;
    private static readonly SKColor s_title = new(0x1A, 0x20, 0x52), s_text = new(0x47, 0x52, 0x90), s_foot = new(0xDD, 0xE4, 0xFC);

    private readonly Text m_Title, m_Text;
    private readonly Node m_TapToContinueText;
    private readonly Node m_Panel;
    private readonly BubbleTail m_Tail = new();
    private readonly AlphaGroup m_Touch = new();

    public TutorialHint()
    {
        Node.Named("Hint").Hidden();
        m_Panel = new Node("Panel").Fills().Holding(
            m_Tail.Node.Named("Tail"),
            Kit.ButtonFrame(out var button, new Fill(SKColors.White, s_foot), Height, Look.WindowRadius, Shadow.Soft(30)).Named("Bubble").Fills().Holding(
                Kit.Picture(AssetCatalog.Picture("tutorial_raccoon"), Raccoon).Named("Raccoon").At(1, 0, -24, -0.08f * Raccoon),
                Kit.Column(18,
                    Kit.Text(out m_Title, Look.Title.In(s_title)),
                    Kit.Row(0,
                        Kit.Paragraph(out m_Text, Look.Answer.In(s_text), align: TextAlign.Left).Wide(0).Grow(),
                        new Node("Space").Sized(Raccoon - 40, 1))).Fills(70, 50, 70, 30),
                Kit.Text(Look.Caption.In(s_text.WithAlpha(150)))
                    .Says("tutorial", "tutor/tap")
                    .AtBottom(50, 34, 70)
                    .Hidden()
                    .As(out m_TapToContinueText)));
        m_Panel.Attach(m_Touch);
        Node.Add(m_Panel);
        button.GoesPale = false;
        Button = button;
    }

    /// <summary>Puts the bubble away.</summary>
    public Button Button { get; }

    /// <summary>Above or below what it speaks of, with so much room between them. Its tail reaches there, `tail` from its left edge.</summary>
    public void StandBeside(float edge, float gap, float tail, bool isBelow, bool hasTail = true)
    {
        Node.AnchoredPosition = new Vector2(0, isBelow ? edge - gap - Height : edge + gap);
        m_Tail.Node.At(0, isBelow ? 1 : 0).SetActive(hasTail);
        m_Tail.Node.Pivot = new(0.5f, isBelow ? 0 : 1);
        m_Tail.Node.SizeDelta = new(TailWidth, gap);
        m_Tail.Node.AnchoredPosition = new(Math.Clamp(tail, TailWidth, Node.Width - TailWidth), isBelow ? -Seam : Seam);
        (m_Tail.PointsUp, m_Tail.Color) = (isBelow, isBelow ? SKColors.White : s_foot);
    }

    public bool IsShown { get; private set; }
    public bool CatchesTaps { set => m_Touch.CatchesTaps = value && IsShown; }

    public void ShowHint(string text, bool catchesTaps, bool showTapToContinueText = false)
    {
        m_TapToContinueText.SetActive(showTapToContinueText);
        var lines = text.Split('\n', 2);
        (m_Title.Content, m_Text.Content) = (lines[0], lines.ElementAtOrDefault(1) ?? "");
        Runtime.Tweens.Kill(m_Panel);
        Node.SetActive(true);
        (IsShown, m_Touch.CatchesTaps) = (true, catchesTaps);
        m_Panel.LocalScale = default;
        Tween.Scale(m_Panel, 1, 0.3).Ease(Ease.OutBack);
    }

    protected override void OnDestroyed() => IsShown = false;

    /// <summary>Hides the bubble. It swells a little before it shrinks, so from now on taps go through it.</summary>
    public void Hide()
    {
        if (!IsShown) return;
        IsShown = m_Touch.CatchesTaps = false;
        Runtime.Tweens.Kill(m_Panel);
        Tween.Scale(m_Panel, 0, 0.3).Ease(Ease.InBack).OnComplete(() => Node.SetActive(false));
    }
}
