namespace App.Core.Offers;

/// <summary>Carries the name of something that happened and that offers may wait for.</summary>
public sealed class AddOfferTriggerSignal : ISignal<string>;
/// <summary>Carries the name of something that no longer holds.</summary>
public sealed class RemoveOfferTriggerSignal : ISignal<string>;
/// <summary>Asks which offers run now.</summary>
public sealed class UpdateOffersSignal;
