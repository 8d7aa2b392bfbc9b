using System.Numerics;

namespace App.Core.Income;

/// <summary>What the player's possessions earned while the game was closed or minimised.</summary>
public sealed record MissedIncome(BigInteger Sum, long Seconds, IReadOnlyList<(IIncome Source, BigInteger Sum)> Parts)
{
    private const long ShortestAbsence = 5 * 60;

    /// <summary>Long enough to be welcomed back.</summary>
    public bool IsAfterAWhile => Seconds >= ShortestAbsence;
}

/// <summary>The missed income has been paid.</summary>
public sealed class MissedIncomeSignal : ISignal<MissedIncome>;
