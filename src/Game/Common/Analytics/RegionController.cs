using System.Collections;
using Common.Analytics.Dto;
using Common.Internet;
using Common.PelmoWebRequestSystem;
using Common.Platform;
using Common.Utils.WebRequests;

namespace Common.Analytics;

public interface IRegionController
{
    /// <summary>The country in two letters; none until it is known.</summary>
    string? GetRegion();
}

/// <summary>Finds the player's country: by the network address, else by what the computer says.</summary>
[ComponentBean, Stage(typeof(LiveOpsLoadPhase), -20)]
public sealed class RegionController : Component, IControlEntity, IRegionController
{
    private const int Timeout = 10;
    private const int MaxRetries = 1;
    private const int AdditionalWait = 2;

    private readonly IServerApiConstants m_ServerApiConstants = new ServerApiConstants();
    [Inject] private PelmoWebRequestController m_WebRequestController = null!;
    private PelmoCancellationToken? m_Token;
    private string? m_Region;

    /// <summary>The region is known, or was waited for long enough.</summary>
    public bool IsActivated { get; private set; }

    public string? GetRegion() => m_Region;

    public OperationStatus PreInit()
    {
        StartTask(GiveUpLater());
        Log.FailureOf(this, FindRegion());
        return OperationStatus.Done;
    }

    protected override void OnDestroyed() => m_Token?.Cancel();

    private async Task FindRegion()
    {
        var region = NoInternetController.CheckInternet() ? await AskServer() : Runtime.Host.Region;
        // A region that comes after the wait is too late: all have gone on without it.
        if (IsActivated) return;
        m_Region = region;
        IsActivated = true;
    }

    private async Task<string> AskServer()
    {
        m_Token = new PelmoCancellationToken();
        var answer = await m_WebRequestController.Get<ServerResponse<UserCountryInfoDto>>(
            new RequestParams(m_ServerApiConstants.GeoIpUrl, null, Timeout, MaxRetries),
            m_Token);
        return answer.Success && answer.Dto?.Data?.CountryCode is { Length: > 0 } code ? code : Runtime.Host.Region;
    }

    private IEnumerator GiveUpLater()
    {
        yield return Wait.RealSeconds(Timeout + AdditionalWait);
        IsActivated = true;
        m_Token?.Cancel();
    }
}
