namespace Core.DailyBonus.Runtime.Signals;

/// Unlocks the feature.
public sealed class SetDailyBonusRewardActiveSignal;
public sealed class OpenDailyRewardsWindowSignal;
/// Takes today's reward.
public sealed class AddDailyRewardSignal;
/// The feature is ready, so that its button may be shown.
public sealed class SetDailyBonusButtonActiveSignal;
/// Carries the text of the countdown to the next day.
public sealed class UpdateDailyButtonSignal : ISignal<string>;
