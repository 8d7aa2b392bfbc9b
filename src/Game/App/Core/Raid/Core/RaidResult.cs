using System.Numerics;

namespace App.Core.Raid;

/// <summary>Loot of a heist so far, and what can follow. `IsSecond`: the player has gone on after a first find.</summary>
public sealed record RaidResult(EnemyPlayerInfo Enemy, RaidRewardDto Loot, BigInteger Reward, RaidContinueStatus ContinueStatus, bool IsSecond);
