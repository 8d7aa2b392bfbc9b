namespace App.Core.RateUs.Scripts.Signals;

/// <summary>Carries the category. A business of that kind was opened.</summary>
public sealed class BusinessOpenedSignal : ISignal<string>;
