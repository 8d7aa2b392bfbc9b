namespace App.Core.Cards;

/// <summary>A card that tickets or breaks open, one after the other.</summary>
public sealed class AdsCardView : CardView
{
    private readonly Text m_CounterText;
    private readonly RewardCardButton m_RewardCardButton = new();
    private IReadOnlyDictionary<int, int> m_RewardCountMap = new Dictionary<int, int>();

    public AdsCardView() : base(nameof(AdsCardView)) => Node.Holding(Face.At(0, 1),
        Kit.Row(16,
            Kit.Space(4),
            Kit.Text(out m_CounterText, Look.Heading).Wide(0).Grow(),
            m_RewardCardButton.Node,
            UseButton)
            .Named("Foot")
            .AtBottom(SmallButton));

    public void Init(AdsCardDecorator card, CardStateResolver states, IReadOnlyDictionary<int, int> rewardCountMap)
    {
        m_RewardCountMap = rewardCountMap;
        m_RewardCardButton.SetOnClickAction(() => EventManagerWithContextClean.Trigger<RewardCardButtonSignal, ICard>(Card));
        base.Init(card, states);
    }

    public void SetSkipItStatus(bool haveSkipIts) => m_RewardCardButton.UpdateView(haveSkipIts);

    protected override void Show(string state)
    {
        var amount = ((AdsCardDecorator)Card).GetAmount();
        m_CounterText.Content = $"{amount - m_RewardCountMap.GetValueOrDefault(Card.GetID())}/{amount}";
        m_CounterText.Color = state == CardStates.Locked ? Look.Text : Look.Dim;
        m_RewardCardButton.Shortcut.IsAllowed = state == CardStates.Locked;
    }
}
