using Common.DateHelper;
using Newtonsoft.Json;

namespace Common.ZemtarLiveOps;

/// <summary>A scheduled event with its parameters; the dates are UTC and belong to it.</summary>
public sealed record CalendarEvent<T>(
    int EventId, int CalendarId, string EventKey, string EventName, T? EventParams, string ExtParams, DateTime StartTime, DateTime EndTime)
{
    private static readonly DateConverter s_DateConverter = new();

    public bool IsActiveAt(DateTime now) => StartTime <= now && now <= EndTime;

    public static CalendarEvent<T> From(EventsDataResponseDto dto) => new(
        dto.EventId, dto.CalendarId, dto.EventKey, dto.EventName, ReadParams(dto.EventParams), dto.ExtParams,
        s_DateConverter.UnixTimeStampToDateTime(dto.StartTime), s_DateConverter.UnixTimeStampToDateTime(dto.EndTime));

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
