namespace App.Core.Offers;

/// Carries the name of something that happened and that offers may wait for.
public sealed class AddOfferTriggerSignal : TemplateEvents.ISignal<string>;
