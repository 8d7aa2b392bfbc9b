using Common.ZemtarLiveOps;

namespace OrvexPlugins.LiveOps;

/// <summary>One request at a time; an answer counts only with the valid status.</summary>
public sealed class LiveOpsController(LiveOpsSettings settings) : ILiveOpsPresenter
{
    private const int m_Timeout = 3;

    private readonly ZemtarWebManager m_WebManager = new();
    private readonly List<ILiveOpsImpl> m_RegisteredImpls = [];
    private readonly LiveOpsDtoController m_LiveOpsDtoController = new(settings.DateController, settings.CacheManager, settings.StatusValidator);
    private bool m_RequestInProgress;

    /// <summary>Nothing raises it: `OnReceiveLiveOpsInfoFromServer` tells of failures, too.</summary>
    public event Action? OnUpdateFailed { add { } remove { } }
    public event Action<bool>? OnReceiveLiveOpsInfoFromServer;

    public void SetUserProperty(string key, object value) => settings.LiveOpsRequestObjectFactory.SetUserProperty(key, value);
    public void LoadCache() => settings.CacheManager.Load();

    public void UpdateRemoteInfo()
    {
        if (m_RequestInProgress)
        {
            Log.Warning(this, "Info request already in progress!");
            return;
        }
        m_RequestInProgress = true;
        var args = new WebRequestArgs(settings.LiveOpsRequestObjectFactory.Create(), settings.UrlBuilder.BuildUrl(), m_Timeout);
        m_WebManager.Post<ZemtarLiveOpsResponseDto>(args, OnReceiveLiveOpsInfo);
    }

    public void UpdateRemoteInfoIfOutdated()
    {
        if (settings.DateController.GetNowTime() - m_LiveOpsDtoController.GetLastUpdateTime() > settings.DataValidityPeriod) UpdateRemoteInfo();
        else Log.Info(null, "LiveOps >>> Remote info still relevant, don't need to update!");
    }

    public LiveOpsImplBuilder<T> Register<T>(string key) where T : class, new() => new(new LiveOpsNode<T>(key, () => new T()), this);

    public LiveOpsImpl<T> SubmitImpl<T>(LiveOpsNode<T> node) where T : class
    {
        var impl = new LiveOpsImpl<T>(node);
        RegisterImplInternal(impl);
        return impl;
    }

    private void RegisterImplInternal<T>(LiveOpsImpl<T> impl) where T : class
    {
        m_RegisteredImpls.Add(impl);
        if (m_LiveOpsDtoController.GetParameters(impl.ImplKey) is { } entry && impl.Read(entry) is { } parameters) impl.SetData(parameters);
        else WarnOfDefaults(impl);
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
        if (m_LiveOpsDtoController.GetParameters(impl.ImplKey) is { } entry && impl.UpdateParameters(entry)) return;
        WarnOfDefaults(impl);
        impl.SetDefaultParameters();
    }

    private static void WarnOfDefaults(ILiveOpsImpl impl) =>
        Log.Warning(null, $"LiveOpsPresenter: Model for implementation {impl.ImplKey} has no parameters!");

    private void OnReceiveLiveOpsInfo(bool result, ResponseObject<ZemtarLiveOpsResponseDto> response)
    {
        m_RequestInProgress = false;
        var error = "";
        var isAccepted = result && m_LiveOpsDtoController.IsDtoValid(response.Object!, out error);
        if (isAccepted)
        {
            m_LiveOpsDtoController.UpdateDto(response.Object!);
            UpdateAllImpls();
        }
        else if (result) Log.Error(null, $"LiveOps >>> Request failed! Reason: '{error}'");
        else Log.Error(null, $"LiveOps >>> Request failed with error: {(response.Object is { } answer ? $"'{answer.Error}'" : "No response!")}");
        OnReceiveLiveOpsInfoFromServer?.Invoke(isAccepted);
    }
}
