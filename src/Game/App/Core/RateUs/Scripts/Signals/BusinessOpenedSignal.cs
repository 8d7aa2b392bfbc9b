namespace App.Core.RateUs.Scripts.Signals;

/// [string: the category] A business of that kind was opened.
public sealed class BusinessOpenedSignal : TemplateEvents.ISignal<string>;
