using Common.ZemtarLiveOps.OfferSystem;
using Utils.Timer;

namespace App.Core.Offers;

/// An offer. It has its views and its saved record; the offer system says when it runs, and buys for it.
public interface IOfferController
{
    /// It is shown.
    bool IsActivated { get; }
    /// The "offer_id" of its entry in the configuration.
    string Key();
    /// Of its saved record.
    string GetDataName();
    /// One of `OfferStatus`.
    int GetStatus();
    void SetStatus(int status);
    bool IsInitialized();
    /// Once, also for an offer that is switched off.
    void PreInitialize(IData data, OfferDto dto, ITriggerController triggerController);
    /// Once, before it first runs. The action takes the offer's id and what follows a purchase.
    void Initialize(Action<string, Action> buyAction);
    void Activate();
    void Deactivate();
}

/// An offer whose product can come back from the store: after a new start, or on another computer.
public interface IRestoreOfferController : IOfferController
{
    int GetProductId();
    /// Does what follows a purchase. The rewards are granted already.
    void Restore();
}

/// An offer that ends by itself.
public interface IDurationOfferController : IOfferController
{
    /// In seconds.
    long GetDuration();
    /// In ticks of UTC.
    long GetDurationEnd();
    void SetDuration(long value);
    /// Every second.
    void OnDurationTimerTick(TimerStatus timerStatus);
    void OnDurationComplete();
}

/// An offer that may belong to an event, and then began with it.
public interface IScheduledOfferController : IDurationOfferController
{
    /// So many ticks of it are over.
    long GetPassedTime();
}

/// An offer that comes back to the player's eyes while it runs.
public interface ICooldownOfferController : IOfferController
{
    /// In seconds.
    long GetCooldown();
    /// In ticks of UTC; 0 when it does not wait.
    long GetCooldownEnd();
    void SetCooldown(long value);
    /// It may show itself now.
    void OnCooldownComplete();
}

/// One of those that take turns.
public interface IPriorityOfferController : IDurationOfferController, ICooldownOfferController
{
    /// Its place in the round, from 1 on.
    int GetPriority();
}
