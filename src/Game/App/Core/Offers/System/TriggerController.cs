namespace App.Core.Offers;

/// Knows what has happened that offers wait for.
public interface ITriggerController
{
    void AddTriggerAndProduceUpdateEvent(string trigger);
    void RemoveTriggerAndProduceUpdateEvent(string trigger);
    /// Whether it is new.
    bool AddTrigger(string trigger);
    bool RemoveTrigger(string trigger);
    bool HasTrigger(string trigger);
    IReadOnlyCollection<string> Triggers { get; }
}

public sealed class TriggerController(OffersData data, IEventManager eventManager) : ITriggerController
{
    private readonly HashSet<string> m_Triggers = [.. data.Triggers];

    public IReadOnlyCollection<string> Triggers => m_Triggers;
    public bool HasTrigger(string trigger) => m_Triggers.Contains(trigger);

    public void Listen()
    {
        eventManager.Subscribe<AddOfferTriggerSignal, string>(this, AddTriggerAndProduceUpdateEvent);
        eventManager.Subscribe<RemoveOfferTriggerSignal, string>(this, RemoveTriggerAndProduceUpdateEvent);
    }

    public bool AddTrigger(string trigger)
    {
        if (!m_Triggers.Add(trigger)) return false;
        data.Triggers.Add(trigger);
        return true;
    }

    public bool RemoveTrigger(string trigger) => m_Triggers.Remove(trigger) && data.Triggers.Remove(trigger);

    public void AddTriggerAndProduceUpdateEvent(string trigger)
    {
        if (AddTrigger(trigger)) eventManager.TriggerEvent<UpdateOffersSignal>();
    }

    public void RemoveTriggerAndProduceUpdateEvent(string trigger)
    {
        if (RemoveTrigger(trigger)) eventManager.TriggerEvent<UpdateOffersSignal>();
    }
}
