namespace App.Core.SecondNotifier
{
    /// Every real second while the game has focus.
    public sealed class SecondPassedSignal;
}

namespace Utils
{
    /// After `SecondPassedSignal`, when the money balance changed since the last time.
    public sealed class SecondPassedWithCurrencyChangedSignal;
}
