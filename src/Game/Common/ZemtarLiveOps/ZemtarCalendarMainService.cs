using Common.Platform;

namespace Common.ZemtarLiveOps;

/// <summary>Asks for the events that are scheduled for this version of the game.</summary>
public sealed class ZemtarCalendarMainService(ZemtarWebManager webManager)
{
    public void SendRequest(Action<bool, ResponseObject<ServerResponse<EventsDataResponseDto[]>>> onComplete, int tries, int timeout)
    {
        var body = new { bundle_id = AppInfo.Identifier, version = AppInfo.Version, platform = PlatformHelper.GetPlatformName(), aab_key = "", cohort = 0 };
        webManager.Post(new WebRequestArgs(body, ZemtarConstants.CalendarApi, timeout), onComplete, tries);
    }
}
