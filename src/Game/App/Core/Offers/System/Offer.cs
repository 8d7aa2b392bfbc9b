using Common.ZemtarLiveOps.OfferSystem;

namespace App.Core.Offers;

/// <summary>An offer of the configuration, with what is saved of it and the feature that shows it.</summary>
public sealed class Offer(OfferDto dto, OfferData data, IOfferController controller, Action<Offer> buy)
{
    public string Key => dto.OfferId!;
    public OfferDto Dto => dto;
    public OfferData Data => data;
    public IOfferController Controller => controller;
    public bool IsBought => data.Status == OfferStatus.Bought;
    public bool TakesTurns => controller is IPriorityOfferController;
    public bool Ends => controller is IDurationOfferController && dto.Duration > 0;
    public bool IsActive => data.Status == OfferStatus.Active;
    /// <summary>The offer's feature shows it in this run of the game.</summary>
    public bool IsShown { get; set; }
    /// <summary>The store's window opens; what follows a purchase is told to the feature.</summary>
    public void Buy() => buy(this);
}
