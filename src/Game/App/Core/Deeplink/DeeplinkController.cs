namespace App.Core.Deeplink;

/// Keeps the first link through which the player came.
[ComponentBean(Context = typeof(GlobalContext)), InScene(SceneNames.Start)]
public sealed class DeeplinkController : Component
{
    [Inject] private IEventManager m_EventManager = null!;
    [Inject] private IDataManager m_DataManager = null!;

    private DeeplinkData Data => m_DataManager.GetData<DeeplinkData>();

    protected override void OnCreated() => Node.SurviveSceneLoads();

    public Result<string> GetDeeplink() => new(Data.Deeplink, Data.Deeplink != "");

    /// False: there was a link already, and it stays.
    public bool SetDeeplink(string deeplink)
    {
        if (Data.Deeplink != "")
        {
            Log.Info(null, $"DeeplinkController deeplink is already set to '{Data.Deeplink}'");
            return false;
        }
        Data.Deeplink = deeplink;
        m_EventManager.TriggerEvent<DeeplinkOpenedSignal>();
        return true;
    }
}

public sealed class DeeplinkOpenedSignal;
