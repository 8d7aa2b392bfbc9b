using System.Numerics;
using App.Core.Currency;

namespace App.Core.Alerts;

/// Met while the player could pay this much (in cents). A negative amount is never met.
public sealed class NewAlertSoftCurrencyCondition(SoftCurrencyController softCurrencyController, BigInteger threshold) : INewAlertCondition
{
    public bool IsConditionMet() => threshold >= 0 && softCurrencyController.Value >= threshold;
}
