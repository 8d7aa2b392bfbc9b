namespace App.Core.Currency;

public enum CalculationErrors { Success, Overflow, BiggerThanMax, ValueBelowZero, CurrencyNotEnough }

public readonly record struct CalculationResult(long Value, CalculationErrors Result);

public interface ICurrencyCalculator
{
    CalculationResult Add(long value1, long value2, long maxValue);
    CalculationResult Subtract(long value1, long value2);
}

/// <summary>Adds and subtracts amounts that have an upper limit, and says what went wrong instead of wrapping around.</summary>
public sealed class CurrencyCalculator : ICurrencyCalculator
{
    public CalculationResult Add(long value1, long value2, long maxValue)
    {
        if (value2 < 0) return new(value1, CalculationErrors.ValueBelowZero);
        if (value1 > long.MaxValue - value2) return new(long.MaxValue, CalculationErrors.Overflow);
        var sum = value1 + value2;
        return sum > maxValue ? new(maxValue, CalculationErrors.BiggerThanMax) : new(sum, CalculationErrors.Success);
    }

    public CalculationResult Subtract(long value1, long value2)
    {
        if (value2 < 0) return new(value1, CalculationErrors.ValueBelowZero);
        if (value1 < long.MinValue + value2) return new(value1, CalculationErrors.Overflow);
        return value1 < value2 ? new(value1, CalculationErrors.CurrencyNotEnough) : new(value1 - value2, CalculationErrors.Success);
    }
}
