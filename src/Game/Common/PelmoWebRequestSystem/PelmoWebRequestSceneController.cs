namespace Common.PelmoWebRequestSystem;

/// <summary>Keeps the request queue going, for the whole run.</summary>
[ComponentBean(Context = typeof(GlobalContext)), Stage(typeof(LiveOpsLoadPhase), 0), IgnoreOtherStages]
public sealed class PelmoWebRequestSceneController : Component, IControlEntity
{
    [Inject] private PelmoWebRequestController m_WebRequestController = null!;

    public OperationStatus Initing()
    {
        Node.SurviveSceneLoads();
        StartTask(m_WebRequestController.HandleRequests());
        return OperationStatus.Done;
    }
}
