namespace App.Core.RateUs.Scripts.Signals;

/// Carries the category. A business of that kind was opened.
public sealed class BusinessOpenedSignal : ISignal<string>;
