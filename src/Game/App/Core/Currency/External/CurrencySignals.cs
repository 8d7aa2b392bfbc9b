namespace App.Core.Currency.External
{
    /// After every change of the balance, and once at the start. Carries the new balance.
    public sealed class ChangeSoftCurrencySignal;

    /// The clicker has a new level. Carries its index.
    public sealed class CompleteUpgradeClickerSignal;
}

namespace Core.Currency.External.Signals
{
    /// Money was spent by the player's own choice.
    public sealed class SpentSoftCurrencySignal;
}

namespace App.Core.Clicker.View
{
    /// Carries an `ISoftCurrencyView` that wants to know the balance, at once.
    public sealed class GetSoftCurrencySignal;
}
