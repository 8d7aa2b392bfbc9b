namespace App.Core.RewardSystem;

/// <summary>Something that can be granted.</summary>
public interface IReward;

/// <summary>Granted again when purchases are restored.</summary>
public interface IRestorableReward : IReward;

public sealed record SkipItReward(int Amount) : IReward;
public sealed record LawsuitReward(int Amount) : IReward;
public sealed record GoldReward(long GetAmount) : IReward;
public sealed record DiamondReward(long GetAmount) : IReward;
public sealed record ItemReward(int GetAmount, string GetItemId) : IReward;
public sealed record TransportReward(string TransportType, string TransportName) : IRestorableReward;
public sealed record CollectionItemReward(string CollectionType, string ItemName) : IRestorableReward;
public sealed record ExpansionReward(int AddedCapacity) : IRestorableReward;
public sealed record NoAdsReward : IRestorableReward;

public sealed record CardReward(int Id) : IRestorableReward
{
    /// <summary>A text that is no number names the first card.</summary>
    public CardReward(string id) : this(int.TryParse(id, out var number) ? number : 0) { }
}
