using System.Numerics;
using App.Core.Businesses;

namespace App.Core.Income;

/// <summary>Something to save for: what it brings, what it costs, and the way there.</summary>
public sealed record Goal(Sprite? Picture, string Name, string Brings, BigInteger Price, Action Open)
{
    /// <summary>The business that it makes better.</summary>
    public IShownBusiness? Upgraded { get; init; }
    public bool IsUpgrade => Upgraded != null;
    /// <summary>Until it has earned its price. None: it is wished for itself.</summary>
    public double? HoursToEarnBack { get; init; }
    /// <summary>A kind of business that the player does not have yet: worth a while of saving.</summary>
    public bool IsNewKind { get; init; }
    /// <summary>The first of its kind, that everything led to: worth hours of saving.</summary>
    public bool IsDream { get; init; }
    /// <summary>To have so much is enough: nothing is spent.</summary>
    public bool IsFree { get; init; }
    /// <summary>Where there is nothing to save for: what is there.</summary>
    public string State { get; init; } = "";
    /// <summary>For the heart.</summary>
    public bool IsWish => HoursToEarnBack == null && !IsDream;
}

/// <summary>Has things that the player does not know yet, or that earn well. The income screen leads to one after the other.</summary>
public interface IGoalSource
{
    IEnumerable<Goal> Goals { get; }
}
