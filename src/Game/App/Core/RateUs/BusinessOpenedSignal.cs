namespace App.Core.RateUs.Scripts.Signals;

/// <summary>A business was opened; the payload is its category.</summary>
public sealed class BusinessOpenedSignal : ISignal<string>;
