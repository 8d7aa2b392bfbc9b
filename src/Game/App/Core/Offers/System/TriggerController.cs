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
}

/// <summary>Triggers of the saved record; all features add to them.</summary>
public sealed class TriggerController : ITriggerController
{
    private readonly List<string> m_Saved;
    private readonly IEventManager m_EventManager;

    public TriggerController(List<string> saved, IEventManager eventManager)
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

    public bool AddTrigger(string trigger)
    {
        if (HasTrigger(trigger)) return false;
        m_Saved.Add(trigger);
        return true;
    }

    public bool RemoveTrigger(string trigger) => m_Saved.Remove(trigger);
    public bool HasTrigger(string trigger) => m_Saved.Contains(trigger);
}
