using Common.Platform;

namespace Common.Utils.WebRequests;

/// <summary>The addresses of the game server and its neighbours.</summary>
public interface IServerApiConstants
{
    string ServerUrl { get; }
    string GeoIpUrl { get; }
    string GetUserSave { get; }
    string SetUserSave { get; }
    string GetDeleteSave { get; }
    string GetBugReport { get; }
    string GetWatchUserDataUrl { get; }
    string GetUserDataUrl { get; }
}

public sealed class ServerApiConstants : IServerApiConstants
{
    private readonly ServiceAddresses m_Addresses = WebAccess.Current.Addresses;

    public string ServerUrl => $"{m_Addresses.Game}/api";
    public string GeoIpUrl => $"{m_Addresses.GeoIp}/geoip";
    public string GetUserSave => $"{ServerUrl}/data/get";
    public string SetUserSave => $"{ServerUrl}/data/set";
    public string GetDeleteSave => $"{ServerUrl}/data/{m_Addresses.DeleteSaveCode}";
    public string GetBugReport => $"{m_Addresses.BugReport}/api/logs/new";
    public string GetWatchUserDataUrl => $"{ServerUrl}/mail/seen";
    public string GetUserDataUrl => $"{ServerUrl}/mail";
}
