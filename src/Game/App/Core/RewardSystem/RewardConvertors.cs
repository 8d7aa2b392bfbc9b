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
