using System.Numerics;
using Material.Icons;

namespace App.Core.Cards;

/// <summary>A card that a balance opens.</summary>
public sealed class ProgressCardView : CardView
{
    private readonly Text m_BalanceGoalText;
    private readonly Node m_Done, m_Flag;

    public ProgressCardView() : base(nameof(ProgressCardView)) => Node.Holding(Face.At(0, 1),
        Kit.Row(16,
            Kit.Space(4),
            Kit.Icon(MaterialIconKind.CheckBold, 54, Look.Green).As(out m_Done),
            Kit.Icon(MaterialIconKind.Flag, 54, Look.Gold).As(out m_Flag),
            Kit.Text(out m_BalanceGoalText, Look.Label).Wide(0).Grow(),
            UseButton).Named("Foot").AtBottom(SmallButton));

    public void Init(ProgressCardDecorator card, CardStateResolver states)
    {
        base.Init(card, states);
        m_BalanceGoalText.Content = Money.Format(card.GetTargetBalance());
    }

    protected override void Show(string state)
    {
        m_Done.SetActive(state != CardStates.Locked);
        m_Flag.SetActive(state == CardStates.Locked);
        m_BalanceGoalText.Color = state == CardStates.Locked ? Look.Text : Look.Dim;
    }
}
