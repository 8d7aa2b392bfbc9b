using System.Numerics;

namespace App.Core.Alerts;

/// <summary>Met when the player holds that much of a coin. A threshold below zero is never met.</summary>
public sealed class NewAlertCryptoCurrencyCondition(Investments.Crypto.Crypto coin, BigInteger threshold) : INewAlertCondition
{
    public bool IsConditionMet() => threshold.Sign >= 0 && coin.Count >= threshold;
}
