namespace App.Core.SecondNotifier
{
    /// <summary>Raised every real second while the game has focus.</summary>
    public sealed class SecondPassedSignal;
}

namespace Utils
{
    /// <summary>Raised after `SecondPassedSignal`, when the money balance changed since the last time.</summary>
    public sealed class SecondPassedWithCurrencyChangedSignal;
}
