using Common.Platform;
using Utils.Timer;

namespace Common.ZemtarLiveOps;

/// <summary>Asks once for the events that are scheduled, and knows them for the rest of the run.</summary>
[ComponentBean(Context = typeof(GlobalContext)), Stage(typeof(LiveOpsLoadPhase), 40), IgnoreOtherStages]
public sealed class ZemtarCalendarController : Component, IControlEntity
{
    private readonly Dictionary<string, List<EventsDataResponseDto>> m_CalendarEvents = [];

    public OperationStatus Initing()
    {
        Node.SurviveSceneLoads();
        new ZemtarCalendarMainService(new ZemtarWebManager()).SendRequest(OnCalendarComplete, 0, ZemtarConstants.Timeout);
        return OperationStatus.Done;
    }

    public Result<List<EventsDataResponseDto>> GetEventByKey(string key) => new(m_CalendarEvents.GetValueOrDefault(key), m_CalendarEvents.ContainsKey(key));

    /// <summary>The events with their parameters as `T`, converted anew at every call.</summary>
    public Result<List<CalendarEvent<T>>> GetEventByKey<T>(string key) => m_CalendarEvents.TryGetValue(key, out var events)
        ? new Result<List<CalendarEvent<T>>>(events.ConvertAll(new EventDtoToCalendarEventConverter<T>().Convert), true)
        : default;

    public bool IsEventActive<T>(CalendarEvent<T> calendarEvent) => calendarEvent.IsActiveAt(TimeMaster.UtcNow);

    public bool IsEventActive<T>(string key)
    {
        var now = TimeMaster.UtcNow;
        return GetEventByKey<T>(key).Object?.Exists(x => x.IsActiveAt(now)) ?? false;
    }

    private void OnCalendarComplete(bool success, ResponseObject<ServerResponse<EventsDataResponseDto[]>> response)
    {
        if (!success || response.Object?.Data is not { } events) return;
        foreach (var one in events.OfType<EventsDataResponseDto>())
        {
            if (!m_CalendarEvents.TryGetValue(one.EventKey, out var sameKey)) m_CalendarEvents[one.EventKey] = sameKey = [];
            sameKey.Add(one);
        }
    }
}
