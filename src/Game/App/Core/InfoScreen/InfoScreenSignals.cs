namespace App.Core.InfoScreen;

/// <summary>Carries its key. Shows the explanation.</summary>
public sealed class ShowInfoScreenSignal : ISignal<string>;
/// <summary>Carries its key. Shows it the first time only.</summary>
public sealed class ShowFeatureInfoScreenSignal : ISignal<string>;
