using System.Numerics;
using TemplateEvents;

namespace App.Core.Raid;

/// <summary>The player has taken what a heist brought.</summary>
public sealed class RaidRewardCollectedSignal : ISignal<RaidRewardCollectedData>;

public sealed record RaidRewardCollectedData(BigInteger RewardAmount);
