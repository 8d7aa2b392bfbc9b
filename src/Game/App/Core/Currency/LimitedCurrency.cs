namespace App.Core.Currency;

/// <summary>The sums of gold, diamonds, insurance and lawsuits: they grow up to a limit, never fall below zero, and log an overflow.</summary>
internal sealed class LimitedCurrency(string owner, Func<long> get, Action<long> set)
{
    private readonly CurrencyCalculator m_Calculator = new();

    public bool IsEnough(long value) => m_Calculator.Subtract(get(), value).Result == CalculationErrors.Success;

    public bool Add(long value, long maxValue = long.MaxValue)
    {
        var (sum, result) = m_Calculator.Add(get(), value, maxValue);
        if (result == CalculationErrors.ValueBelowZero) return false;
        if (result == CalculationErrors.Overflow) Log.Error(null, $"[{owner}] Overflow with add operation");
        set(sum);
        return true;
    }

    public bool Spend(long value)
    {
        var (rest, result) = m_Calculator.Subtract(get(), value);
        if (result == CalculationErrors.Success) set(rest);
        else if (result == CalculationErrors.Overflow) Log.Error(null, $"[{owner}] Overflow with Spend operation");
        return result == CalculationErrors.Success;
    }
}
