using Common.Purchaser;
using Common.ZemtarLiveOps.OfferSystem;

namespace App.Core.Offers;

/// <summary>An offer of the configuration, with its saved record and the feature that shows it.</summary>
public sealed class Offer(OfferDto dto, IOfferData data, IOfferController controller, Action<Offer> buy)
{
    public string Key => dto.OfferId!;
    public OfferDto Dto => dto;
    public IOfferData Data => data;
    public IOfferController Controller => controller;
    public bool IsActive => data.Status == OfferStatus.Active;
    public bool IsBought => data.Status == OfferStatus.Bought;
    public bool TakesTurns => controller is IPriorityOfferController;
    /// <summary>Dates of the offer; none when it never ends.</summary>
    public IDurationOfferData? Timed => controller is IDurationOfferController ? data as IDurationOfferData : null;
    /// <summary>Whether the offer's feature shows it in this run of the game.</summary>
    public bool IsShown { get; set; }

    public int GetPriority() => dto.Priority;
    public int GetProductId() => dto.InappDto!.Id;
    public InappKey GetInAppKey() => new(dto.InappDto!.Id, dto.InappDto.Type);
    /// <summary>Opens the store's window; what follows a purchase is told to the feature.</summary>
    public void Buy() => buy(this);
}
