using SkiaSharp;

namespace Utils;

/// <summary>A short text that comes, stays for two seconds and goes.</summary>
public sealed class Tooltip : Component
{
    private readonly Text m_TooltipText;
    private readonly AlphaGroup m_CanvasGroup;
    private Sequence? m_RevealSequence;
    private bool m_IsRevealed;

    /// <summary>`tail`: where along the lower edge a tail points down to what the text speaks of, from 0 (left) to 1.</summary>
    public Tooltip(float textSize = 40, float? tail = null)
    {
        Kit.Frame(SKColors.White, 36, 16).Named("Tooltip").Attach(this);
        m_CanvasGroup = Node.Attach(new AlphaGroup { Alpha = 0 });
        Node.Add(Kit.Text(out m_TooltipText, Look.Caption.At(textSize).In(Look.Night), align: TextAlign.Center).Fills(30, 10, 30, 10));
        if (tail is { } across)
        {
            var point = new BubbleTail { PointsUp = false, Color = SKColors.White };
            point.Node.Named("Tail").Sized(56, 36).At(across, 0, up: 2).Pivot = new(0.5f, 1);
            Node.Add(point.Node);
        }
        Node.SetActive(false);
    }

    public void SetTooltipText(string text) => m_TooltipText.Content = text;

    public void RevealTooltip()
    {
        if (m_IsRevealed) return;
        m_RevealSequence?.Kill();
        m_CanvasGroup.Alpha = 0;
        Node.SetActive(true);
        m_RevealSequence = new Sequence()
            .Append(Tween.Fade(m_CanvasGroup, 1, 0.4))
            .AppendCallback(() => m_IsRevealed = true)
            .AppendInterval(2)
            .Append(Tween.Fade(m_CanvasGroup, 0, 0.3))
            .AppendCallback(Rest)
            .Target(this);
    }

    public void HideTooltip()
    {
        if (!Node.ActiveSelf) return;
        m_RevealSequence?.Kill();
        m_IsRevealed = false;
        m_RevealSequence = new Sequence().Append(Tween.Fade(m_CanvasGroup, 0, 0.3)).AppendCallback(Rest).Target(this);
    }

    private void Rest()
    {
        m_IsRevealed = false;
        Node.SetActive(false);
    }
}
