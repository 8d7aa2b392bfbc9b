using System.Numerics;

namespace App.Core.Currency;

/// <summary>Shows the balance or compares prices with it.</summary>
public interface ISoftCurrencyView
{
    void SetValue(BigInteger value);
}
