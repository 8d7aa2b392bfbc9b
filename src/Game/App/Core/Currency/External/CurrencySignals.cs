namespace App.Core.Currency.External
{
    /// After every change of the balance, and once at the start. Carries the new balance.
    public sealed class ChangeSoftCurrencySignal;

    /// The clicker has a new level. Carries its index.
    public sealed class CompleteUpgradeClickerSignal;

    /// Both carry a `CurrencyValueInfo`.
    public sealed class ChangeInsuranceCurrencySignal;
    public sealed class ChangeLawsuitCurrencySignal;

    /// Each carries the view that wants to know, at once.
    public sealed class GetInsuranceCurrencySignal;
    public sealed class GetLawsuitCurrencySignal;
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
    public sealed class GetSoftCurrencySignal;
}
