using Newtonsoft.Json;

namespace Common.Analytics.AttributionEvents;

/// <summary>Which milestones were told already.</summary>
[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class AttributionEventsData : IData
{
    public SerializableDictionary<string, bool> EventsAlreadySent { get; } = [];
}
