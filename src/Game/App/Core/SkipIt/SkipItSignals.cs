using System.Numerics;

namespace App.Core.SkipIt;

/// Carries the new number of tickets, after every change and once at the start.
public sealed class ChangeSkipItCurrencySignal : ISignal<BigInteger>;

/// Carries an `ISkipItCurrencyView` that wants to know the number, at once.
public sealed class GetSkipItCurrencySignal : ISignal<ISkipItCurrencyView>;

public interface ISkipItCurrencyView
{
    void SetSkipItValue(BigInteger value);
}

/// A place where the ticket offer may come up, while nothing paid for runs there.
public interface ISkipItShowCondition
{
    event Action<ISkipItShowCondition>? OnSuccess;
    bool Check();
}
