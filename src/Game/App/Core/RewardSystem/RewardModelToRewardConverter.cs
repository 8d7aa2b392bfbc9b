using App.Core.Items;
using Common.ZemtarLiveOps.OfferSystem;

namespace App.Core.RewardSystem;

public static class RewardConstants
{
    public const string NoAds = "NoAds", SkipIt = "SkipIt", Transport = "Transport", Card = "Card", Expansion = "expansion", Expansion10 = "Expansion_by_10";
}

/// <summary>Turns the reward that an offer names into one that can be granted.</summary>
public static class RewardModelToRewardConverter
{
    public static IReward Convert(IRewardModel model) => (model.Item, model.Info) switch
    {
        (RewardConstants.SkipIt, _) => new SkipItReward(model.Count),
        (RewardConstants.NoAds, _) => new NoAdsReward(),
        (RewardConstants.Expansion10, _) => new ExpansionReward(10),
        (RewardConstants.Expansion, _) => new ExpansionReward(model.Count),
        var (item, info) when ItemsConstants.IsTransport(info) => new TransportReward(info, item),
        var (item, info) when ItemsConstants.IsCollection(info) => new CollectionItemReward(info, item),
        (RewardConstants.Card, var info) => new CardReward(info),
        var (item, _) => new ItemReward(model.Count, item),
    };
}
