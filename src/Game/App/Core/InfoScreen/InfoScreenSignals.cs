namespace App.Core.InfoScreen;

/// Carries its key. Shows the explanation.
public sealed class ShowInfoScreenSignal : ISignal<string>;
/// Carries its key. Shows it the first time only.
public sealed class ShowFeatureInfoScreenSignal : ISignal<string>;
