using Common.Platform;

namespace Common.ZemtarLiveOps;

/// <summary>Asks for the configuration that the server has for this player.</summary>
public sealed class ZemtarLiveOpsMainService(ZemtarWebManager webManager, ZemtarLiveOpsRequestDto body)
{
    public void SetSegments(string[] segments) => body.SetSegments(segments);

    public void SendRequest(Action<bool, ResponseObject<ZemtarLiveOpsResponseDto>> onComplete, int tries, int timeout) =>
        webManager.Post(new WebRequestArgs(body, DefaultZemtarLiveOpsUrlBuilder.BuildUrl(), timeout), onComplete, tries);
}

/// <summary>The configuration has an address for each platform and version of the game.</summary>
internal static class DefaultZemtarLiveOpsUrlBuilder
{
    public static string BuildUrl() =>
        string.Join('/', ZemtarConstants.LiveopsApi, AppInfo.Identifier, PlatformHelper.GetPlatformName(), AppInfo.Version, "segments");
}
