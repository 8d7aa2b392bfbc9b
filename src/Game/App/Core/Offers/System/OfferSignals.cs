namespace App.Core.Offers;

/// Carries the name of something that happened and that offers may wait for.
public sealed class AddOfferTriggerSignal : ISignal<string>;
/// It no longer holds.
public sealed class RemoveOfferTriggerSignal : ISignal<string>;
/// Asks which offers run now.
public sealed class UpdateOffersSignal;
