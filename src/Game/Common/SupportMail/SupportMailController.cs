using Common.Internet;
using Common.Platform;
using Common.Utils.WebRequests;
using Core.SceneManagers.MetaScene.Phases;
using Utils.Timer;

namespace Common.SupportMail;

/// <summary>Asks the game server for the player's keys, while any is missing.</summary>
[ComponentBean, Stage(typeof(StartResourcesLoadPhase), -20), Stage(typeof(MetaSceneInitPhase), 470)]
public sealed class SupportMailController : Component, IControlEntity
{
    private const int m_QueryCountdown = 60;

    private readonly IServerApiConstants m_ServerApiConstants = new ServerApiConstants();
    private PlayerRemoteData? m_RemoteData;

    [Inject] private IPlayerIdController m_PlayerIdController = null!;
    [Inject] private IUserIdController m_UserIdController = null!;

    public OperationStatus Initing()
    {
        if (m_PlayerIdController.GetPlayerId() == "" || m_UserIdController.GetUserId() == "") GetNewUserKeys();
        return OperationStatus.Done;
    }

    public void GetNewUserKeys(Action<bool>? callback = null)
    {
        if (!CanAsk("No internet")) return;
        Log.Info(null, "Try get new keys");
        // The start may be over before the answer comes.
        Runtime.Tasks.Start(m_PlayerIdController, WebManager.PostRequestRoutine<ServerResponse<UserNode>>(
            new UserId(m_UserIdController.GetUserId()),
            m_ServerApiConstants.GetUserSave,
            (content, result, _) =>
        {
            Log.Info(null, $"Download complete: {result}");
            if (!string.IsNullOrEmpty(content?.Data?.UserID)) m_UserIdController.SetUserId(content.Data.UserID);
            if (!string.IsNullOrEmpty(content?.Data?.PlayerID)) m_PlayerIdController.SetPlayerId(content.Data.PlayerID);
            callback?.Invoke(result);
        }));
    }

    /// <summary>Asks for letters, at most once a minute.</summary>
    public void LoadInfoFromServer()
    {
        if (!CanAsk("SupportMail >>> No internet")) return;
        Log.Info(null, "SupportMail >>> Loading Info from server");
        var last = Runtime.State<LastQuery>();
        if (Math.Abs((TimeMaster.Now - last.TimeOfQuery).TotalSeconds) <= m_QueryCountdown) return;
        last.TimeOfQuery = TimeMaster.Now;
        WebManager.PostRequest<ServerResponse<PlayerRemoteData>>(new ServerRequest(m_PlayerIdController.GetPlayerId()), m_ServerApiConstants.GetUserDataUrl,
            (_, result, _) => Log.Info(null, $"SupportMail >>> Download complete: {result}"));
    }

    public void AtInfoLoadedFromServer(PlayerRemoteData received) => m_RemoteData = received;

    private static bool CanAsk(string refusal)
    {
        if (WebAccess.Current.Addresses.Game == "") return false;
        if (NoInternetController.HasInternet) return true;
        Log.Info(null, refusal);
        return false;
    }

    /// <summary>The last of all letter requests of this run.</summary>
    private sealed class LastQuery
    {
        public DateTime TimeOfQuery;
    }
}
