namespace App.Core.InfoScreen;

/// [string: key] Shows the explanation.
public sealed class ShowInfoScreenSignal : TemplateEvents.ISignal<string>;
/// [string: key] Shows it the first time only.
public sealed class ShowFeatureInfoScreenSignal : TemplateEvents.ISignal<string>;
