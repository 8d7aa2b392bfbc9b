using Newtonsoft.Json;

namespace Common.Analytics.AttributionEvents;

/// Which milestones were told already.
[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class AttributionEventsData : IData
{
    private SerializableDictionary<string, bool>? m_EventsAlreadySent = [];

    public SerializableDictionary<string, bool> EventsAlreadySent => m_EventsAlreadySent ??= [];

    public string Name() => nameof(AttributionEventsData);
    public void WhenCreateNewData() { }
    public void BeforeSerialize() { }
}
