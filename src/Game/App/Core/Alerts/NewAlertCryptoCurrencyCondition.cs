using System.Numerics;
using App.Core.Currency;

namespace App.Core.Alerts;

/// <summary>Met when the player holds that much of a coin, or can buy what is missing. A threshold below zero is never met.</summary>
public sealed class NewAlertCryptoCurrencyCondition(Investments.Crypto.Crypto coin, SoftCurrencyController money, BigInteger threshold) : INewAlertCondition
{
    public bool IsConditionMet() => threshold.Sign >= 0 && (coin.Count >= threshold || money.IsEnough((threshold - coin.Count) * coin.Price));
}
