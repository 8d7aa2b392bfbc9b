namespace App.Core.Quests;

/// The player takes the reward.
public sealed class QuestsGetRewardSignal;
public sealed class CompleteQuestSignal : ISignal<QuestInfo>;
/// All tasks are done, and rewarded.
public sealed class CompleteAllQuestsSignal;
