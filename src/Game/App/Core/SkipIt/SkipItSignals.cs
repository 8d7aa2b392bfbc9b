using System.Numerics;

namespace App.Core.SkipIt;

/// <summary>Carries the new number of tickets, after every change and once at the start.</summary>
public sealed class ChangeSkipItCurrencySignal : ISignal<BigInteger>;

/// <summary>Carries an `ISkipItCurrencyView` that wants to know the number, at once.</summary>
public sealed class GetSkipItCurrencySignal : ISignal<ISkipItCurrencyView>;

public interface ISkipItCurrencyView
{
    void SetSkipItValue(BigInteger value);
}

/// <summary>A place where the ticket offer may come up, while nothing paid for runs there.</summary>
public interface ISkipItShowCondition
{
    event Action<ISkipItShowCondition>? OnSuccess;
    bool Check();
}
