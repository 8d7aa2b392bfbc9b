using Common.ZemtarLiveOps.OfferSystem;

namespace App.Core.Offers;

/// An offer of the configuration, with what is saved of it and the feature that shows it.
public sealed class Offer(OfferDto dto, OfferData data, IOfferController controller, Action<Offer> buy)
{
    public string Key => dto.OfferId!;
    public OfferDto Dto => dto;
    public OfferData Data => data;
    public IOfferController Controller => controller;
    public bool IsBought => data.Status == OfferStatus.Bought;
    public bool IsActive => data.Status == OfferStatus.Active;
    /// Its feature shows it, since the game started.
    public bool IsShown { get; set; }
    /// The store's window opens; what follows a purchase is told to the feature.
    public void Buy() => buy(this);
}

/// A feature that shows offers. When they come and go is decided by the offer system.
public interface IOfferController
{
    bool Owns(OfferDto offer);
    /// The store knows its product; else it is earned.
    bool IsSold => true;
    void Activate(Offer offer);
    void Deactivate(Offer offer);
    /// It may put itself before the player: when it begins, and after each of its pauses. False while it cannot yet.
    bool Remind(Offer offer) => true;
    /// Seconds from one reminder to the next.
    long GetCooldown(Offer offer) => offer.Dto.Cooldown;
    /// Every second of an offer that ends.
    void ShowTimeLeft(Offer offer, string timeLeft) { }
    /// Its rewards are there.
    void OnPurchased(Offer offer) { }
    /// The player has just taken it; its window is closed.
    void Celebrate(Offer offer) { }
}
