using Common.Platform;

namespace App.Core.Deeplink;

/// <summary>Keeps the first link through which the player came.</summary>
[ComponentBean(Context = typeof(GlobalContext), InitMethod = nameof(Init)), InScene(SceneNames.Start)]
public sealed class DeeplinkController : Component
{
    [Inject] private IEventManager m_EventManager = null!;
    [Inject] private IDataManager m_DataManager = null!;

    private static PlatformServices Services => PlatformServices.Current;
    private DeeplinkData Data => m_DataManager.GetData<DeeplinkData>();

    protected override void OnCreated() => Node.SurviveSceneLoads();

    public void Init()
    {
        Services.Links.Activated.ReplaceAll(OnDeepLinkActivated);
        if (Services.Links.LaunchLink != "") Hear("Cold start", Services.Links.LaunchLink);
    }

    public Result<string> GetDeeplink() => new(Data.Deeplink, Data.Deeplink != "");

    /// <summary>Keeps the link; false when it is none of ours, or an earlier one was kept already.</summary>
    public bool SetDeeplink(string deeplink)
    {
        if (!AppLinks.IsOwn(deeplink))
        {
            Log.Warning(null, "DeeplinkController was given something that is no link of the game");
            return false;
        }
        if (Data.Deeplink != "")
        {
            Log.Info(null, $"DeeplinkController deeplink is already set to '{Data.Deeplink}')");
            return false;
        }
        Data.Deeplink = deeplink;
        m_EventManager.TriggerEvent<DeeplinkOpenedSignal>();
        return true;
    }

    private void OnDeepLinkActivated(string deeplink) => Hear("Warm", deeplink);

    private void Hear(string kind, string link)
    {
        if (AppLinks.IsOwn(link))
        {
            Log.Info(null, $"{kind} deeplink: {link}");
            Services.Attribution.ProcessDeeplink(link);
        }
        SetDeeplink(link);
    }
}

/// <summary>The first link was kept.</summary>
public sealed class DeeplinkOpenedSignal;
