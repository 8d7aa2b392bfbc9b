using App.Core.Items;
using Common.ZemtarLiveOps.OfferSystem;

namespace App.Core.RewardSystem;

/// <summary>Shows an offer's window what the first reward of a kind holds. Grants nothing.</summary>
public interface IRewardConvertor<T>
{
    Result<T> GetReward(IReadOnlyList<IRewardModel> models);
}

[Controller]
public sealed class SkipItRewardConvertor : IRewardConvertor<int>
{
    public Result<int> GetReward(IReadOnlyList<IRewardModel> models) => CountOf(models, RewardConstants.SkipIt);

    internal static Result<int> CountOf(IReadOnlyList<IRewardModel> models, string item) =>
        models.FirstOrDefault(model => model.Item == item) is { } found ? new(found.Count, true) : new(0, false);
}

[Controller]
public sealed class ExpansionRewardConvertor : IRewardConvertor<int>
{
    public Result<int> GetReward(IReadOnlyList<IRewardModel> models) => SkipItRewardConvertor.CountOf(models, RewardConstants.Expansion);
}

public sealed class CardRewardConvertor : IRewardConvertor<int>
{
    public Result<int> GetReward(IReadOnlyList<IRewardModel> models) =>
        models.FirstOrDefault(model => model.Item == RewardConstants.Card) is { } found && int.TryParse(found.Info, out var id) ? new(id, true) : new(0, false);
}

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
