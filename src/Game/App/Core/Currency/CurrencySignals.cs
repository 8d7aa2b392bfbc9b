using System.Numerics;
using App.Core.Clicker.View;
using App.Core.Currency;

namespace App.Core.Currency.External
{
    /// After every change of the balance, and once at the start. Carries the new balance.
    public sealed class ChangeSoftCurrencySignal : ISignal<BigInteger>;

    public sealed class ChangeInsuranceCurrencySignal : ISignal<CurrencyValueInfo>;
    public sealed class ChangeLawsuitCurrencySignal : ISignal<CurrencyValueInfo>;

    /// Each carries the view that wants to know, at once.
    public sealed class GetInsuranceCurrencySignal : ISignal<IInsuranceCurrencyView>;
    public sealed class GetLawsuitCurrencySignal : ISignal<ILawsuitCurrencyView>;
}

namespace Core.Currency.External.Signals
{
    /// Money was spent by the player's own choice.
    public sealed class SpentSoftCurrencySignal;

    /// Diamonds were wanted that are not there.
    public sealed class NotEnoughOpenSignal;
}

namespace App.Core.Clicker.View
{
    /// Carries an `ISoftCurrencyView` that wants to know the balance, at once.
    public sealed class GetSoftCurrencySignal : ISignal<ISoftCurrencyView>;
}
