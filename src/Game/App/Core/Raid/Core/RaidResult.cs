using System.Numerics;

namespace App.Core.Raid;

/// <summary>What a heist has brought so far, and what can follow.</summary>
public sealed record RaidResult(EnemyPlayerInfo Enemy, RaidRewardDto Loot, BigInteger Reward)
{
    /// <summary>What the enemy had taken from the player. It is part of the reward.</summary>
    public BigInteger Stolen { get; init; }
    /// <summary>The player has gone on after a first find.</summary>
    public bool IsSecond { get; init; }
    public bool IsDoubled { get; init; }
    public RaidContinueStatus Status { get; init; }
    /// <summary>In words: what the next ticket or break can bring.</summary>
    public string Chance { get; init; } = "";
    public long RaidsLeft { get; init; }
}
