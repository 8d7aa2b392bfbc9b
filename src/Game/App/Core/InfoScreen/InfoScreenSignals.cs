namespace App.Core.InfoScreen;

/// [string: key] Shows the explanation.
public sealed class ShowInfoScreenSignal;
/// [string: key] Shows it the first time only.
public sealed class ShowFeatureInfoScreenSignal;
