using System.Numerics;

namespace App.Core.Raid;

/// <summary>A question that slides in over its window. Only its two buttons answer it.</summary>
public sealed class RaidConfirmPanelView : Component
{
    private const double SecondsToSlide = 0.4;

    private readonly Node m_Panel;
    private readonly Image m_Picture;
    private readonly Text m_DescriptionText;
    private readonly Button m_YesButton, m_NoButton;
    private bool m_IsAsking;

    public RaidConfirmPanelView(string yes, ButtonStyle style, Sprite? picture = null)
    {
        Kit.Frame(Look.Night.WithAlpha(217), 0, catchesTaps: true).Named("Confirm").Fills().Hidden().Attach(this);
        Node.Add(Kit.Footer(
            Kit.Row(44, Kit.Picture(out m_Picture, picture, 300), Kit.Paragraph(out m_DescriptionText, Look.Title, align: TextAlign.Left).Wide(0).Grow()),
            Kit.Row(Look.Gap,
                Kit.Button(out m_NoButton, ButtonStyle.Plain with { Height = style.Height }).Named("No").Says("raid", "raid/not_now").Wide(0).Grow(),
                Kit.Button(out m_YesButton, style).Named("Yes").Says("raid", yes).Wide(0).Grow())).As(out m_Panel));
    }

    public string Question { set => m_DescriptionText.Content = value; }

    public void Open(string enemyName, Action yes, Action no)
    {
        Node.SetLast();
        m_Picture.Sprite = RivalFace.Of(enemyName);
        Question = TranslationManager.Format("raid/revenge", "raid", "<b>" + enemyName);
        Open(yes, no);
    }

    public void Open(Action yes, Action no)
    {
        m_IsAsking = true;
        m_YesButton.OnClick.ReplaceAll(yes);
        m_NoButton.OnClick.ReplaceAll(no);
        Node.SetActive(true);
        m_Panel.AnchoredPosition = Below;
        Slide(default, Ease.OutBack);
    }

    public void Hide()
    {
        m_IsAsking = false;
        Slide(Below, Ease.InBack).OnComplete(() => Node.SetActive(false));
    }

    /// <summary>Puts the question away, for a window's "back". Answers whether there was one.</summary>
    public bool TryGoBack()
    {
        if (!m_IsAsking) return false;
        Hide();
        return true;
    }

    private Vector2 Below => new(0, -m_Panel.Height);

    private Tween Slide(Vector2 to, Easing ease)
    {
        Runtime.Tweens.Kill(m_Panel);
        return Tween.Move(m_Panel, to, SecondsToSlide).Ease(ease);
    }
}
