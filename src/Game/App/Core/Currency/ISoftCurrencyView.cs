using System.Numerics;

namespace App.Core.Currency;

/// Shows the balance or compares prices with it.
public interface ISoftCurrencyView
{
    void SetValue(BigInteger value);
}
