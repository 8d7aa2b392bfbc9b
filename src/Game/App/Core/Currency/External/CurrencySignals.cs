namespace App.Core.Currency.External
{
    /// After every change of the balance, and once at the start. Carries the new balance.
    public sealed class ChangeSoftCurrencySignal : TemplateEvents.ISignal<System.Numerics.BigInteger>;

    /// The clicker has a new level. Carries its index.
    public sealed class CompleteUpgradeClickerSignal : TemplateEvents.ISignal<int>;

    /// Both carry a `CurrencyValueInfo`.
    public sealed class ChangeInsuranceCurrencySignal : TemplateEvents.ISignal<global::App.Core.Clicker.View.CurrencyValueInfo>;
    public sealed class ChangeLawsuitCurrencySignal : TemplateEvents.ISignal<global::App.Core.Clicker.View.CurrencyValueInfo>;

    /// Each carries the view that wants to know, at once.
    public sealed class GetInsuranceCurrencySignal : TemplateEvents.ISignal<global::App.Core.Clicker.View.IInsuranceCurrencyView>;
    public sealed class GetLawsuitCurrencySignal : TemplateEvents.ISignal<global::App.Core.Clicker.View.ILawsuitCurrencyView>;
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
    public sealed class GetSoftCurrencySignal : TemplateEvents.ISignal<global::App.Core.Currency.ISoftCurrencyView>;
}
