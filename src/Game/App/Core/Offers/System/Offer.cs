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
    public bool IsActive => data.Status == OfferStatus.Active;
    /// <summary>Its feature shows it, since the game started.</summary>
    public bool IsShown { get; set; }
    /// <summary>The store's window opens; what follows a purchase is told to the feature.</summary>
    public void Buy() => buy(this);
}

/// <summary>A feature that shows offers. When they come and go is decided by the offer system.</summary>
public interface IOfferController
{
    bool Owns(OfferDto offer);
    /// <summary>The store knows its product; else it is earned.</summary>
    bool IsSold => true;
    void Activate(Offer offer);
    void Deactivate(Offer offer);
    /// <summary>It may put itself before the player: when it begins, and after each of its pauses. False while it cannot yet.</summary>
    bool Remind(Offer offer) => true;
    /// <summary>Seconds from one reminder to the next.</summary>
    long GetCooldown(Offer offer) => offer.Dto.Cooldown;
    /// <summary>Every second of an offer that ends.</summary>
    void ShowTimeLeft(Offer offer, string timeLeft) { }
    /// <summary>Its rewards are there.</summary>
    void OnPurchased(Offer offer) { }
    /// <summary>The player has just taken it; its window is closed.</summary>
    void Celebrate(Offer offer) { }
}
