using System.Numerics;
using Material.Icons;

namespace App.Core.Businesses;

/// <summary>What can be done without opening the business: a sum that is paid or collected, what comes of it, and the deed.</summary>
public sealed record QuickStep(MaterialIconKind Sign, BigInteger Sum, string About, Action Do)
{
    /// <summary>In place of the sign: the thing itself.</summary>
    public Sprite? Picture { get; init; }
    /// <summary>The sum comes in: nobody takes it for a price.</summary>
    public bool IsGain { get; init; }
    public bool CanPay { get; init; } = true;
    public bool TakesABreak { get; init; }
    /// <summary>It can wait: nothing marks it.</summary>
    public bool IsQuiet { get; init; }
}
