using App.Core.Items;
using Common.ZemtarLiveOps.OfferSystem;

namespace App.Core.RewardSystem;

/// <summary>The first thing of a catalogue among the rewards.</summary>
public abstract class ItemRewardConvertor(IItemManager manager, Func<string, bool> isOwnGroup) : IRewardConvertor<ItemConfig>
{
    public Result<ItemConfig> GetReward(IReadOnlyList<IRewardModel> models) => GetFilteredReward(models, _ => true);

    public Result<ItemConfig> GetFilteredReward(IReadOnlyList<IRewardModel> models, Func<IRewardModel, bool> predicate) =>
        models.FirstOrDefault(model => isOwnGroup(model.Info) && predicate(model)) is { } found
            ? manager.GetItemConfig(found.Info, found.Item)
            : new(null, false);
}

public sealed class TransportRewardConvertor(ITransportManager transport) : ItemRewardConvertor(transport, ItemsConstants.IsTransport);
public sealed class CollectionRewardConvertor(ICollectionsManager collections) : ItemRewardConvertor(collections, ItemsConstants.IsCollection);
