namespace App.Core.Raid;

/// <summary>The player taps a safe, by its place on the field.</summary>
public sealed class RadeBlockClickSignal : ISignal<int>;
public sealed class RaidBlockOpenedSignal : ISignal<RaidBlockOpenedData>;
public sealed class RaidProgressUpdatedSignal : ISignal<RaidProgressUpdatedData>;
/// <summary>One kind of loot was found often enough.</summary>
public sealed class RaidGameCompletedSignal : ISignal<RaidGameCompletedData>;

/// <summary>The player wants more, for a ticket or a break.</summary>
public sealed class RaidCoreRewardButtonClickSignal;
/// <summary>The player takes what the heist has brought, and may go on to the next rival.</summary>
public sealed class RaidGetCompleteRewardSignal : ISignal<bool>;
/// <summary>The heist is over: an interstitial disturbs nobody now.</summary>
public sealed class RaidShowInterSignal;

public sealed record RaidBlockOpenedData(int BlockIndex, RaidRewardDto Reward);
public sealed record RaidProgressUpdatedData(RaidRewardDto Reward, int CurrentCount);
public sealed record RaidGameCompletedData(RaidRewardDto CompletedReward);
