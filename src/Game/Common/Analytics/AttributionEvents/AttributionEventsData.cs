using Newtonsoft.Json;

namespace Common.Analytics.AttributionEvents;

/// <summary>The milestones that were told already.</summary>
[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class AttributionEventsData : IData
{
    public SerializableDictionary<string, bool> EventsAlreadySent { get; } = [];
}
