using SkiaSharp;

namespace App.Core.Tutorial;

/// <summary>A white bubble with a title, a sentence, and the one who says it.</summary>
public sealed class TutorialHint : Component
{
    private const float Width = 1254, Height = 400, Raccoon = 335;
    private static readonly SKColor s_title = new(0x1A, 0x20, 0x52), s_text = new(0x47, 0x52, 0x90), s_foot = new(0xDD, 0xE4, 0xFC);

    private readonly Text m_Title, m_Text;
    private readonly Node m_TapToContinueText;

    public TutorialHint()
    {
        Node.Named("Hint").Sized(Width, Height).At(0.5f, 0.5f).Hidden().Holding(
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
                    .As(out m_TapToContinueText))
            .As(out var panel));
        (Button, Panel) = (button, panel);
    }

    public Button Button { get; }
    /// <summary>The part that swells and shrinks.</summary>
    public Node Panel { get; }

    /// <summary>The first line of the text is its title.</summary>
    public void ShowHint(string text, bool showTapToContinueText)
    {
        var lines = text.Split('\n', 2);
        (m_Title.Content, m_Text.Content) = (lines[0], lines.ElementAtOrDefault(1) ?? "");
        m_TapToContinueText.SetActive(showTapToContinueText);
        Button.Subject = text;
        Runtime.Tweens.Kill(Panel);
        Node.SetActive(true);
        Panel.LocalScale = default;
        Tween.Scale(Panel, 1, 0.3).Ease(Ease.OutBack);
    }

    public void Hide()
    {
        Runtime.Tweens.Kill(Panel);
        Tween.Scale(Panel, 0, 0.3).Ease(Ease.InBack).OnComplete(() => Node.SetActive(false));
    }
}
