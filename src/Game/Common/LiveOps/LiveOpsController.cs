using Common.SupportMail;
using Common.ZemtarLiveOps;
using Newtonsoft.Json.Linq;

namespace OrvexPlugins.LiveOps;

/// <summary>One request at a time; an answer counts only with the valid status.</summary>
public sealed class LiveOpsController(
    string url, IUserIdController userIdController, SimpleLiveOpsCacheManager cacheManager, string validStatus = "200") : ILiveOpsPresenter
{
    private const int m_Timeout = 3;

    private readonly TimeSpan m_DataValidityPeriod = TimeSpan.FromSeconds(300);
    private readonly ZemtarWebManager m_WebManager = new();
    private readonly List<ILiveOpsImpl> m_RegisteredImpls = [];
    private readonly Dictionary<string, object> m_UserProperties = [];
    private DateTimeOffset m_LastUpdateTime;
    private bool m_RequestInProgress;

    public event Action<bool>? OnReceiveLiveOpsInfoFromServer;

    public void SetUserProperty(string key, object value) => m_UserProperties[key] = value;
    public void LoadCache() => cacheManager.Load();

    public void UpdateRemoteInfo()
    {
        if (m_RequestInProgress)
        {
            Log.Warning(this, "Info request already in progress!");
            return;
        }
        m_RequestInProgress = true;
        var body = new ZemtarLiveOpsRequestDto(userIdController.GetUserId(), "", []);
        foreach (var (key, value) in m_UserProperties) body.SetJsonProperty(key, value);
        m_WebManager.Post<ZemtarLiveOpsResponseDto>(url, body, m_Timeout, 0, OnReceiveLiveOpsInfo);
    }

    public void UpdateRemoteInfoIfOutdated()
    {
        if (Runtime.Current.Host.UtcNow - m_LastUpdateTime > m_DataValidityPeriod) UpdateRemoteInfo();
        else Log.Info(null, "LiveOps >>> Remote info still relevant, don't need to update!");
    }

    public LiveOpsImplBuilder<T> Register<T>(string key) where T : class, new() => new(new LiveOpsNode<T>(key, () => new T()), this);

    public LiveOpsImpl<T> SubmitImpl<T>(LiveOpsNode<T> node) where T : class
    {
        var impl = new LiveOpsImpl<T>(node);
        m_RegisteredImpls.Add(impl);
        if (EntryOf(impl) is { } entry && impl.Read(entry) is { } parameters) impl.SetData(parameters);
        else WarnOfDefaults(impl);
        return impl;
    }

    public void UnregisterImpl(ILiveOpsImpl impl)
    {
        if (!m_RegisteredImpls.Remove(impl)) Log.Warning(this, $"Can't remove liveOps impl with key {impl.ImplKey} because it isn't in added!");
    }

    public bool IsImplRegistered(ILiveOpsImpl impl) => m_RegisteredImpls.Contains(impl);

    public void UpdateAllImpls()
    {
        foreach (var impl in m_RegisteredImpls.ToArray()) UpdateImplParams(impl);
    }

    public void UpdateImplParams(ILiveOpsImpl impl)
    {
        if (EntryOf(impl) is { } entry && impl.UpdateParameters(entry)) return;
        WarnOfDefaults(impl);
        impl.SetDefaultParameters();
    }

    private static void WarnOfDefaults(ILiveOpsImpl impl) =>
        Log.Warning(null, $"LiveOpsPresenter: Model for implementation {impl.ImplKey} has no parameters!");

    private JToken? EntryOf(ILiveOpsImpl impl) => cacheManager.GetCachedDto()?.Data?.GetValueOrDefault(impl.ImplKey);

    private void OnReceiveLiveOpsInfo(bool result, ResponseObject<ZemtarLiveOpsResponseDto> response)
    {
        m_RequestInProgress = false;
        var isAccepted = result && response.Object!.Status == validStatus;
        if (isAccepted)
        {
            cacheManager.SetCachedObject(response.Object!);
            m_LastUpdateTime = Runtime.Current.Host.UtcNow;
            UpdateAllImpls();
        }
        else if (result) Log.Error(null, $"LiveOps >>> Request failed! Reason: 'Status '{response.Object!.Status}' is not valid!'");
        else Log.Error(null, $"LiveOps >>> Request failed with error: {(response.Object is { } answer ? $"'{answer.Error}'" : "No response!")}");
        OnReceiveLiveOpsInfoFromServer?.Invoke(isAccepted);
    }
}
