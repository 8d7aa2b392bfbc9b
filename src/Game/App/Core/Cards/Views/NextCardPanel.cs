using System.Numerics;
using App.Core.Clicker.View;
using App.Core.Currency;

namespace App.Core.Cards;

/// <summary>The card that the next round sum of cash brings, and the way there. A tap opens all cards.</summary>
public sealed class NextCardPanel : Component, ISoftCurrencyView
{
    private const float Height = 170;

    private readonly Image m_Face;
    private readonly Text m_Goal;
    private readonly Slider m_Progress;
    private BigInteger m_Target;

    public NextCardPanel()
    {
        Kit.ButtonFrame(out var button, Look.CardFill, Height, Look.CardRadius).Named("Next card").Attach(this);
        Node.Attach(new Line(Axis.Horizontal) { Padding = new Edges(40, 0, 46, 0), Spacing = 36, AlignAcross = Align.Center });
        Node.Holding(
            Kit.Picture(out m_Face, null, 180).High(180 * CardView.Height / CardView.Width),
            Kit.Column(14,
                Kit.Row(24, Kit.Text(Look.Value).Says(CardsConstants.LocalizationKey, "card/next").Wide(0).Grow(), Kit.Text(out m_Goal, Look.Label)),
                Kit.Bar(out m_Progress, Look.ProgressFill, 36)).Wide(0).Grow());
        button.OnClick.Set(EventManagerWithContextClean.Trigger<OpenCardsListSignal>);
        this.FollowBalance();
    }

    /// <summary>None when all are won.</summary>
    public void Show(ProgressCardDecorator? card)
    {
        Node.SetActive(card != null);
        if (card == null) return;
        (m_Face.Sprite, m_Target) = (card.GetSprite(), card.GetTargetBalance());
        m_Goal.Content = TranslationManager.Format("card/cash", CardsConstants.LocalizationKey, Money.FormatWithStrip(m_Target));
        EventManagerWithContextClean.Trigger<GetSoftCurrencySignal, ISoftCurrencyView>(this);
    }

    public void SetValue(BigInteger value) => m_Progress.Value = m_Target.IsZero || value >= m_Target ? 1 : (float)(1000 * value / m_Target) / 1000;
}
