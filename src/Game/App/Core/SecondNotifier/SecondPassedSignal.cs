namespace App.Core.SecondNotifier
{
    /// <summary>Every real second while the game has focus.</summary>
    public sealed class SecondPassedSignal;
}

namespace Utils
{
    /// <summary>After `SecondPassedSignal`, when the money balance changed since the last time.</summary>
    public sealed class SecondPassedWithCurrencyChangedSignal;
}
