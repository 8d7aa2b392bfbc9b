using System.Collections;
using App.Core.Segmentation;
using Common.Platform;
using Common.SupportMail;

namespace Common.ZemtarLiveOps;

/// <summary>Fetches the live-ops configuration at the start and refreshes it while the game runs.</summary>
[ComponentBean(Context = typeof(GlobalContext)), Stage(typeof(LiveOpsLoadPhase), 30), IgnoreOtherStages]
public sealed class ZemtarLiveOpsController : Component, IControlEntity, IFocusListener
{
    private readonly ZemtarSerializer m_ZemtarSerializer = new();
    private ZemtarLiveOpsMainService m_ZemtarLiveOpsMainService = null!;
    private bool m_IsGetResponseOnce;
    private bool m_IsResponseSuccess;

    [Inject] private IUserIdController m_UserIdController = null!;
    [Inject] private ZemtarLiveOpsContainer m_ZemtarLiveOpsContainer = null!;
    [Inject] private SegmentsContainer m_SegmentsContainer = null!;

    /// <summary>The first attempt has ended, well or badly: the start-up may go on.</summary>
    public bool IsGetResponseOnce() => m_IsGetResponseOnce;
    public bool IsResponseSuccess() => m_IsResponseSuccess;

    public OperationStatus Initing()
    {
        Node.SurviveSceneLoads();
        var body = new ZemtarLiveOpsRequestDto(m_UserIdController.GetUserId(), "", [.. m_SegmentsContainer.GetSegments()]);
        body.SetJsonProperty("language", LanguageConvertor.FromDevice(Runtime.Host.Language).ToString());
        body.SetJsonProperty("app_version", AppInfo.Version);
        m_ZemtarLiveOpsMainService = new ZemtarLiveOpsMainService(new ZemtarWebManager(), body);
        m_ZemtarLiveOpsMainService.SendRequest(OnComplete, 0, ZemtarConstants.Timeout);
        StartTask(UpdateLiveops());
        return OperationStatus.Done;
    }

    public void OnFocus(bool hasFocus)
    {
        if (!hasFocus) SaveOnExit();
    }

    private void SaveOnExit()
    {
        if (m_ZemtarLiveOpsContainer.IsDtoSet()) m_ZemtarSerializer.Serialize(m_ZemtarLiveOpsContainer.ConvertToSaveData());
    }

    private void OnComplete(bool isSuccess, ResponseObject<ZemtarLiveOpsResponseDto> response)
    {
        m_IsGetResponseOnce = true;
        m_IsResponseSuccess = isSuccess && IsWorthTaking(response.Object);
        if (m_IsResponseSuccess)
        {
            m_ZemtarLiveOpsContainer.SetDto(response.Object!);
            return;
        }
        ApplyLocalCache();
        m_ZemtarLiveOpsMainService.SendRequest(OnCompleteFailTries, 1, ZemtarConstants.Timeout);
    }

    private void ApplyLocalCache()
    {
        if (m_ZemtarSerializer.Deserialize() is not { Data: { } data } cache) return;
        if (cache.Version != AppInfo.Version && !ZemtarConstants.UseLocalCacheOnDifferentVersions)
        {
            Log.Error(null, "ignore local cache because of different versions");
            return;
        }
        m_ZemtarLiveOpsContainer.SetDto(new ZemtarLiveOpsResponseDto("", "", data));
        Log.Info(null, "local cache applied!");
    }

    private void OnCompleteFailTries(bool isSuccess, ResponseObject<ZemtarLiveOpsResponseDto> response)
    {
        var tries = response.Tries;
        if (isSuccess && IsWorthTaking(response.Object))
        {
            Log.Info(null, "finally success!");
            OnComplete(true, response);
            return;
        }
        if (tries < ZemtarConstants.MaxTries) m_ZemtarLiveOpsMainService.SendRequest(OnCompleteFailTries, tries + 1, tries * ZemtarConstants.Timeout);
        Log.Error(null, $"try {tries} failed");
    }

    private IEnumerator UpdateLiveops()
    {
        while (true)
        {
            yield return Wait.Seconds(ZemtarConstants.UpdateTimer);
            UpdateRequest();
        }
    }

    private void UpdateRequest()
    {
        if (m_SegmentsContainer.WasChanged)
        {
            m_ZemtarLiveOpsMainService.SetSegments([.. m_SegmentsContainer.GetSegments()]);
            m_SegmentsContainer.WasChanged = false;
        }
        m_ZemtarLiveOpsMainService.SendRequest(OnUpdateComplete, 0, ZemtarConstants.Timeout);
    }

    private void OnUpdateComplete(bool isSuccess, ResponseObject<ZemtarLiveOpsResponseDto> response)
    {
        if (IsWorthTaking(response.Object)) m_ZemtarLiveOpsContainer.UpdateDto(response.Object!);
    }

    /// <summary>Some servers send an error as if it were an answer: without content it must not take the place of the configuration.</summary>
    private static bool IsWorthTaking(ZemtarLiveOpsResponseDto? answer) =>
        answer is { Data: { } data } && (data.Count > 0 || string.IsNullOrEmpty(answer.Error));
}
