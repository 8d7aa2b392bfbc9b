/*
 * Keeps the names of things that have happened in a saved list and raises a signal when that list
 * changes. Signals and direct calls meet in AddTrigger and RemoveTrigger, which look the name up
 * first and return whether they changed anything. The two methods that produce an update event
 * raise UpdateOffersSignal only after such a change. OfferDataController does the plain list work
 * and checks nothing itself.
 */
using Common.ZemtarLiveOps.OfferSystem;

namespace App.Core.Offers;

/// <summary>Names of what has happened.</summary>
public interface ITriggerController
{
    void AddTriggerAndProduceUpdateEvent(string trigger);
    void RemoveTriggerAndProduceUpdateEvent(string trigger);
    /// <summary>False when the trigger was there before.</summary>
    bool AddTrigger(string trigger);
    bool RemoveTrigger(string trigger);
    bool HasTrigger(string trigger);
    IReadOnlyCollection<string> Triggers { get; }
}

/// <summary>
/// Works on the very list it is given, so additions and removals show at once to whoever else holds
/// that list.
/// </summary>
public sealed class OfferDataController(List<string> triggers) : IOfferDataController
{
    public List<string> GetTriggers() => triggers;
    public void AddTrigger(string trigger) => triggers.Add(trigger);
    public void Remove(string trigger) => triggers.Remove(trigger);
}

/// <summary>Triggers of the saved record; all features add to them.</summary>
public sealed class TriggerController : ITriggerController
{
    private readonly IOfferDataController m_Saved;
    private readonly IEventManager m_EventManager;

    public TriggerController(IOfferDataController saved, IEventManager eventManager)
    {
        (m_Saved, m_EventManager) = (saved, eventManager);
        eventManager.Subscribe<AddOfferTriggerSignal, string>(this, AddTriggerAndProduceUpdateEvent);
        eventManager.Subscribe<RemoveOfferTriggerSignal, string>(this, RemoveTriggerAndProduceUpdateEvent);
    }

    public void AddTriggerAndProduceUpdateEvent(string trigger)
    {
        if (AddTrigger(trigger)) m_EventManager.TriggerEvent<UpdateOffersSignal>();
    }

    public void RemoveTriggerAndProduceUpdateEvent(string trigger)
    {
        if (RemoveTrigger(trigger)) m_EventManager.TriggerEvent<UpdateOffersSignal>();
    }

    /// <summary>
    /// Looking first keeps a name from being added twice; List.Remove takes out just the first
    /// match, so one removal undoes one addition.
    /// </summary>
    public bool AddTrigger(string trigger)
    {
        if (HasTrigger(trigger)) return false;
        m_Saved.AddTrigger(trigger);
        return true;
    }

    public bool RemoveTrigger(string trigger)
    {
        if (!HasTrigger(trigger)) return false;
        m_Saved.Remove(trigger);
        return true;
    }

    public bool HasTrigger(string trigger) => Triggers.Contains(trigger);
    public IReadOnlyCollection<string> Triggers => m_Saved.GetTriggers();
}
