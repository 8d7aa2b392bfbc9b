namespace App.Core.Offers;

/// Carries the name of something that happened and that offers may wait for.
public sealed class AddOfferTriggerSignal : TemplateEvents.ISignal<string>;
/// It no longer holds.
public sealed class RemoveOfferTriggerSignal : TemplateEvents.ISignal<string>;
/// Asks which offers run now.
public sealed class UpdateOffersSignal;

/// What offers themselves make happen.
public static class OfferTriggers
{
    public static string Bought(string offerKey) => offerKey + "_bought";
    public static string Active(string offerKey) => offerKey + "_active";
}
