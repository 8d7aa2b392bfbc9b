namespace App.Core.Raid;

/// <summary>The player taps a safe, by its place on the field.</summary>
public sealed class RadeBlockClickSignal : ISignal<int>;
public sealed class RaidBlockOpenedSignal : ISignal<RaidBlockOpenedData>;
public sealed class RaidProgressUpdatedSignal : ISignal<RaidProgressUpdatedData>;
/// <summary>Raised when one kind of loot was found often enough.</summary>
public sealed class RaidGameCompletedSignal : ISignal<RaidGameCompletedData>;

/// <summary>The player wants more, for a ticket or a break.</summary>
public sealed class RaidCoreRewardButtonClickSignal;
/// <summary>The player takes what the heist has brought.</summary>
public sealed class RaidGetCompleteRewardSignal;
/// <summary>The heist is over: an interstitial disturbs nobody now.</summary>
public sealed class RaidShowInterSignal;

/// <summary>`IsCompleted`: this kind was found often enough.</summary>
public sealed record RaidBlockOpenedData(int BlockIndex, RaidRewardDto Reward, bool IsCompleted);
public sealed record RaidProgressUpdatedData(RaidRewardDto Reward, int CurrentCount, int RequiredCount);
public sealed record RaidGameCompletedData(RaidRewardDto CompletedReward);
