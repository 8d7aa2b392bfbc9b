using System.Numerics;
using App.Core.Clicker.View;
using App.Core.Currency;

namespace App.Core.Currency.External
{
    /// <summary>The balance has changed, or the game has started. Carries the new balance.</summary>
    public sealed class ChangeSoftCurrencySignal : ISignal<BigInteger>;

    public sealed class ChangeInsuranceCurrencySignal : ISignal<CurrencyValueInfo>;
    public sealed class ChangeLawsuitCurrencySignal : ISignal<CurrencyValueInfo>;

    /// <summary>Requests of a view that wants to know the count, at once.</summary>
    public sealed class GetInsuranceCurrencySignal : ISignal<IInsuranceCurrencyView>;
    public sealed class GetLawsuitCurrencySignal : ISignal<ILawsuitCurrencyView>;
}

namespace Core.Currency.External.Signals
{
    /// <summary>Money was spent by the player's own choice.</summary>
    public sealed class SpentSoftCurrencySignal;

    /// <summary>Diamonds were wanted that are not there.</summary>
    public sealed class NotEnoughOpenSignal;
}

namespace App.Core.Clicker.View
{
    /// <summary>Carries an `ISoftCurrencyView` that wants to know the balance, at once.</summary>
    public sealed class GetSoftCurrencySignal : ISignal<ISoftCurrencyView>;
}
