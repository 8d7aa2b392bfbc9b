namespace OrvexPlugins.LiveOps;

/// <summary>Keeps the parameters of features up to date with a live-ops server of their own. No feature of the game uses it yet.</summary>
public interface ILiveOpsPresenter
{
    void UpdateRemoteInfo();
    void UpdateRemoteInfoIfOutdated();
    void SetUserProperty(string key, object value);
    LiveOpsImplBuilder<T> Register<T>(string key) where T : class, new();
    void UnregisterImpl(ILiveOpsImpl impl);
    bool IsImplRegistered(ILiveOpsImpl impl);
    void UpdateImplParams(ILiveOpsImpl impl);
    void UpdateAllImpls();
    LiveOpsImpl<T> SubmitImpl<T>(LiveOpsNode<T> node) where T : class;
    void LoadCache();
    event Action? OnUpdateFailed;
    /// <summary>Whether an answer was accepted.</summary>
    event Action<bool>? OnReceiveLiveOpsInfoFromServer;
}
