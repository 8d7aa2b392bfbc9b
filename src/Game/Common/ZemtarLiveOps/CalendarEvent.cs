using Common.DateHelper;
using Newtonsoft.Json;

namespace Common.ZemtarLiveOps;

/// <summary>A scheduled event with its parameters; the dates are UTC and belong to it.</summary>
public sealed record CalendarEvent<T>(
    int EventId, int CalendarId, string EventKey, string EventName, T? EventParams, string ExtParams, DateTime StartTime, DateTime EndTime)
{
    public bool IsActiveAt(DateTime now) => StartTime <= now && now <= EndTime;
}

/// <summary>Reads what the server wrote of an event.</summary>
public sealed class EventDtoToCalendarEventConverter<T>
{
    private readonly DateConverter m_DateConverter = new();

    public CalendarEvent<T> Convert(EventsDataResponseDto dto) => new(
        dto.EventId, dto.CalendarId, dto.EventKey, dto.EventName, ReadParams(dto.EventParams), dto.ExtParams,
        m_DateConverter.UnixTimeStampToDateTime(dto.StartTime), m_DateConverter.UnixTimeStampToDateTime(dto.EndTime));

    private static T? ReadParams(string text)
    {
        try { return JsonConvert.DeserializeObject<T>(text); }
        catch (JsonException e)
        {
            Log.Error(null, $"cant deserialize event params! Reason: {e}");
            return default;
        }
    }
}
