using Newtonsoft.Json;

namespace Common.Analytics.AttributionEvents;

/// Which milestones were told already.
[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class AttributionEventsData : IData
{
    public SerializableDictionary<string, bool> EventsAlreadySent { get; } = [];
}
