using System.Numerics;

namespace App.Core.Income;

/// <summary>What the player's possessions earned while he was away.</summary>
public sealed record MissedIncome(BigInteger Sum, long Seconds);

/// <summary>It has been paid.</summary>
public sealed class MissedIncomeSignal : ISignal<MissedIncome>;
