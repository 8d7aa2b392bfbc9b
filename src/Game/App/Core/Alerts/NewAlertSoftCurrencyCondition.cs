using System.Numerics;
using App.Core.Currency;

namespace App.Core.Alerts;

/// <summary>Met when the player can pay that much. A threshold below zero is never met.</summary>
public sealed class NewAlertSoftCurrencyCondition(SoftCurrencyController money, BigInteger threshold) : INewAlertCondition
{
    public bool IsConditionMet() => threshold.Sign >= 0 && money.IsEnough(threshold);
}
