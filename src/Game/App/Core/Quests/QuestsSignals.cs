namespace App.Core.Quests;

/// <summary>The player takes the reward.</summary>
public sealed class QuestsGetRewardSignal;
public sealed class CompleteQuestSignal : ISignal<QuestInfo>;
/// <summary>All tasks are done, and rewarded.</summary>
public sealed class CompleteAllQuestsSignal;
