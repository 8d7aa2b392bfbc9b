using App.Core.Businesses;
using App.Core.Cards;
using App.Core.Currency;
using App.Core.Items;
using App.Core.SkipIt;
using Common.Advertisement;

namespace App.Core.RewardSystem;

/// <summary>The common part of collectors: they refuse a reward of another kind.</summary>
public abstract class RewardCollector<T> : Component, IRewardCollector where T : class, IReward
{
    public Type GetTypeReward() => typeof(T);

    public void Collect(IReward reward)
    {
        if (reward is T own) Collect(own);
        else Log.Error(null, $"{GetType().Name} try to collect wrong type of reward = {reward.GetType().FullName}");
    }

    protected abstract void Collect(T reward);
}

[ComponentBean, InScene(SceneNames.Core)]
public sealed class SkipItTicketsRewardCollector : RewardCollector<SkipItReward>
{
    [Inject] private SkipItCurrencyController m_Tickets = null!;
    protected override void Collect(SkipItReward reward) => m_Tickets.Add(reward.Amount, SkipItType.Paid);
}

[ComponentBean, InScene(SceneNames.Core)]
public sealed class LawsuitRewardCollector : RewardCollector<LawsuitReward>
{
    [Inject] private LawsuitCurrencyController m_Lawsuits = null!;
    protected override void Collect(LawsuitReward reward) => m_Lawsuits.Add(reward.Amount, skipMaxValue: true);
}

[ComponentBean, InScene(SceneNames.Core)]
public sealed class GoldCurrencyRewardCollector : RewardCollector<GoldReward>
{
    [Inject] private GoldCurrencyController m_Gold = null!;
    protected override void Collect(GoldReward reward) => m_Gold.Add(reward.GetAmount);
}

[ComponentBean, InScene(SceneNames.Core)]
public sealed class DiamondCurrencyRewardCollector : RewardCollector<DiamondReward>
{
    [Inject] private DiamondCurrencyController m_Diamonds = null!;
    protected override void Collect(DiamondReward reward) => m_Diamonds.Add(reward.GetAmount);
}

[ComponentBean, InScene(SceneNames.Core)]
public sealed class NoAdsRewardCollector : RewardCollector<NoAdsReward>
{
    [Inject] private InterstitialController m_Interstitials = null!;
    [Inject] private BannerController m_Banner = null!;

    protected override void Collect(NoAdsReward reward)
    {
        if (m_Interstitials.Alive()) m_Interstitials.Disable();
        if (m_Banner.Alive()) m_Banner.DisableBanner();
    }
}

[ComponentBean, InScene(SceneNames.Core)]
public sealed class ExpansionRewardCollector : RewardCollector<ExpansionReward>
{
    [Inject] private BusinessesController m_Businesses = null!;
    protected override void Collect(ExpansionReward reward) => m_Businesses.IncreaseCapacity(reward.AddedCapacity);
}

[ComponentBean, InScene(SceneNames.Core)]
public sealed class CardRewardCollector : RewardCollector<CardReward>
{
    [Inject] private IEventManager m_EventManager = null!;
    protected override void Collect(CardReward reward) => m_EventManager.TriggerEvent<UnlockCardSignal, int>(reward.Id);
}

[ComponentBean, InScene(SceneNames.Core)]
public sealed class TransportRewardCollector : RewardCollector<TransportReward>
{
    [Inject] private ITransportManager m_Transport = null!;
    protected override void Collect(TransportReward reward) => m_Transport.CollectItem(reward.TransportType, reward.TransportName);
}

[ComponentBean, InScene(SceneNames.Core)]
public sealed class CollectionsRewardCollector : RewardCollector<CollectionItemReward>
{
    [Inject] private ICollectionsManager m_Collections = null!;
    protected override void Collect(CollectionItemReward reward) => m_Collections.CollectItem(reward.CollectionType, reward.ItemName);
}
