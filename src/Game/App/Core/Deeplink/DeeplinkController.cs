using Common.Data;

namespace App.Core.Deeplink;

/// Keeps the first link through which the player came.
[ComponentBean(Context = typeof(GlobalContext))]
public sealed class DeeplinkController : Component
{
    [Inject] private IEventManager m_EventManager = null!;
    [Inject] private DeeplinkData m_DeeplinkData = null!;

    protected override void OnCreated() => Node.SurviveSceneLoads();

    public Result<string> GetDeeplink() => new(m_DeeplinkData.Deeplink, m_DeeplinkData.Deeplink != "");

    /// False: there was a link already, and it stays.
    public bool SetDeeplink(string deeplink)
    {
        if (m_DeeplinkData.Deeplink != "")
        {
            Log.Info(null, $"DeeplinkController deeplink is already set to '{m_DeeplinkData.Deeplink}'");
            return false;
        }
        m_DeeplinkData.Deeplink = deeplink;
        m_EventManager.TriggerEvent<DeeplinkOpenedSignal>();
        return true;
    }
}

public sealed class DeeplinkOpenedSignal;

[Controller]
public sealed class DeeplinkData : IData
{
    private string m_Deeplink = "";

    public string Deeplink { get => m_Deeplink ?? ""; set => m_Deeplink = value; }

    public string Name() => nameof(DeeplinkData);
    public void WhenCreateNewData() => m_Deeplink = "";
    public void BeforeSerialize() { }
}
