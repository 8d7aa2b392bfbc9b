namespace App.Core.InfoScreen;

/// <summary>Shows an explanation; the payload is its key.</summary>
public sealed class ShowInfoScreenSignal : ISignal<string>;
/// <summary>Shows an explanation, but only the first time; the payload is its key.</summary>
public sealed class ShowFeatureInfoScreenSignal : ISignal<string>;
