namespace OrvexPlugins.LiveOps;

/// <summary>Remembers how the presenter's last request ended.</summary>
[ComponentBean, Stage(typeof(LiveOpsLoadPhase), 0)]
public sealed class LiveOpsMainController : Component, IControlEntity
{
    private bool? m_IsLiveOpsUpdatedOnce;

    [Inject] private ILiveOpsPresenter m_LiveOpsPresenter = null!;

    public bool? IsLiveOpsUpdatedOnce() => m_IsLiveOpsUpdatedOnce;

    public OperationStatus Initing()
    {
        m_IsLiveOpsUpdatedOnce = false;
        m_LiveOpsPresenter.OnReceiveLiveOpsInfoFromServer += LiveOpsPresenterOnOnReceiveLiveOpsInfoFromServer;
        return OperationStatus.Done;
    }

    protected override void OnDestroyed() => m_LiveOpsPresenter.OnReceiveLiveOpsInfoFromServer -= LiveOpsPresenterOnOnReceiveLiveOpsInfoFromServer;

    private void LiveOpsPresenterOnOnReceiveLiveOpsInfoFromServer(bool success)
    {
        m_IsLiveOpsUpdatedOnce = success;
        Log.Error(null, $"liveops update was: {success}");
    }
}
