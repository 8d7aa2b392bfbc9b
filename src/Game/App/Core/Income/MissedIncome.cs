using System.Numerics;

namespace App.Core.Income;

/// What the player's possessions earned while he was away.
public sealed record MissedIncome(BigInteger Sum, long Seconds);

/// It has been paid.
public sealed class MissedIncomeSignal : ISignal<MissedIncome>;
