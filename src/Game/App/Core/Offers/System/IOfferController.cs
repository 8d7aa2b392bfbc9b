namespace App.Core.Offers;

/// <summary>A feature that shows offers. When they come and go is decided by the offer system.</summary>
public interface IOfferController
{
    /// <summary>The name of the saved record of one of its offers; none for an offer of another feature.</summary>
    string? GetDataName(string offerKey);
    /// <summary>Called once at the start, also for an offer that is switched off.</summary>
    void PreInitialize(Offer offer) { }
    void Activate(Offer offer);
    void Deactivate(Offer offer);
}

/// <summary>A feature whose offers the store sells, and gives back; others are earned.</summary>
public interface IRestoreOfferController : IOfferController
{
    /// <summary>Called when the rewards are there and the offer is no longer shown.</summary>
    void OnPurchased(Offer offer) { }
    /// <summary>Called when the player has just bought it.</summary>
    void Celebrate(Offer offer) { }
}

/// <summary>A feature whose offers end when their duration is over.</summary>
public interface IDurationOfferController : IOfferController
{
    /// <summary>The end of an offer that begins now, in calendar ticks.</summary>
    long GetDurationEnd(Offer offer, long now) => OfferTime.After(now, offer.Dto.Duration);
    /// <summary>Called every second.</summary>
    void OnDurationTimerTick(Offer offer, string timeLeft);
    void OnDurationComplete(Offer offer) { }
}

/// <summary>A feature whose offers take turns, in the order of their priority.</summary>
public interface IPriorityOfferController : IDurationOfferController;

/// <summary>A feature whose offers put themselves before the player: when they begin, and after each of their pauses.</summary>
public interface ICooldownOfferController : IOfferController
{
    /// <summary>Seconds from one time to the next.</summary>
    long GetCooldown(Offer offer) => offer.Dto.Cooldown;
    /// <summary>False while the feature cannot show it yet.</summary>
    bool OnCooldownComplete(Offer offer);
}
