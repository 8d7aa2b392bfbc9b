using Common.ZemtarLiveOps.OfferSystem;

namespace App.Core.RewardSystem;

/// <summary>Grants rewards of one kind.</summary>
public interface IRewardCollector
{
    Type GetTypeReward();
    void Collect(IReward reward);
}

/// <summary>Brings each reward to the collector of its kind.</summary>
[ComponentBean(InitMethod = nameof(Init)), InScene(SceneNames.Core)]
public sealed class RewardResolver : Component
{
    [Inject] private List<IRewardCollector> m_RewardCollectors = null!;
    private readonly Dictionary<Type, IRewardCollector> m_Collectors = [];

    public void Init()
    {
        foreach (var collector in m_RewardCollectors) AddCollector(collector.GetTypeReward(), collector);
    }

    public void AddCollector(Type kind, IRewardCollector collector) => m_Collectors.Add(kind, collector);

    public void Collect(IReward reward)
    {
        if (Find(reward) is { } collector) collector.Collect(reward);
    }

    public void Collect(IEnumerable<IReward> rewards)
    {
        foreach (var reward in rewards) Collect(reward);
    }

    public void Collect(IRewardModel model) => Collect(RewardModelToRewardConverter.Convert(model));

    public void Collect(IEnumerable<IRewardModel> models, bool collectOnlyRestorable = false) =>
        Collect(models.Select(RewardModelToRewardConverter.Convert).Where(reward => !collectOnlyRestorable || reward is IRestorableReward).ToArray());

    /// <summary>Purchases are restored: what can be had only once is granted again, what is used up is not.</summary>
    public void Restore(IEnumerable<IReward> rewards)
    {
        foreach (var reward in rewards)
            if (Find(reward) is { } collector && reward is IRestorableReward) collector.Collect(reward);
    }

    public void Restore(IEnumerable<IRewardModel> models) => Restore(models.Select(RewardModelToRewardConverter.Convert).ToArray());

    private IRewardCollector? Find(IReward reward)
    {
        if (m_Collectors.TryGetValue(reward.GetType(), out var collector)) return collector;
        Log.Error(null, $"$[{nameof(RewardResolver)}] In method Collect, collector for type {reward.GetType().FullName} not found.");
        return null;
    }
}
