using Common.ZemtarLiveOps.OfferSystem;

namespace App.Core.Offers;

/// <summary>A feature that shows offers. When they come and go is decided by the offer system.</summary>
public interface IOfferController
{
    bool Owns(OfferDto offer);
    void Activate(Offer offer);
    void Deactivate(Offer offer);
}

/// <summary>The store sells its offers, and gives back what was bought; others are earned.</summary>
public interface IRestoreOfferController : IOfferController
{
    /// <summary>The rewards are there.</summary>
    void OnPurchased(Offer offer) { }
    /// <summary>The player has just taken it; its window is closed.</summary>
    void Celebrate(Offer offer) { }
}

/// <summary>Its offers end when their duration is over.</summary>
public interface IDurationOfferController : IOfferController
{
    /// <summary>For one that begins now, in Unix seconds.</summary>
    long GetDurationEnd(Offer offer, long now) => now + offer.Dto.Duration;
    /// <summary>Every second.</summary>
    void OnDurationTimerTick(Offer offer, string timeLeft);
}

/// <summary>Its offers take turns, in the order of their priority. What no other feature owns is one of them.</summary>
public interface IPriorityOfferController : IDurationOfferController;

/// <summary>Its offers put themselves before the player: when they begin, and after each of their pauses.</summary>
public interface ICooldownOfferController : IOfferController
{
    /// <summary>Seconds from one time to the next.</summary>
    long GetCooldown(Offer offer) => offer.Dto.Cooldown;
    /// <summary>False while it cannot yet.</summary>
    bool OnCooldownComplete(Offer offer);
}
