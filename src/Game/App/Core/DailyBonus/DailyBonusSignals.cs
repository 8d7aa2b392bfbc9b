namespace Core.DailyBonus.Runtime.Signals;

/// <summary>Unlocks the feature.</summary>
public sealed class SetDailyBonusRewardActiveSignal;
public sealed class OpenDailyRewardsWindowSignal;
/// <summary>Takes today's reward.</summary>
public sealed class AddDailyRewardSignal;
/// <summary>The feature is ready, so that its button may be shown.</summary>
public sealed class SetDailyBonusButtonActiveSignal;
/// <summary>Carries the text of the countdown to the next day.</summary>
public sealed class UpdateDailyButtonSignal : ISignal<string>;
