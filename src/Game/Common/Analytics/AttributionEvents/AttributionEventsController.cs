using System.Numerics;

namespace Common.Analytics.AttributionEvents;

/// <summary>Tells the attribution service of a few milestones in a player's progress, each once in a saved game.</summary>
[ComponentBean(InitMethod = nameof(Init)), InScene(SceneNames.Core)]
public sealed class AttributionEventsController : Component
{
    private const string ConfigKey = "AttributionEventsConfig";

    [Inject] private ConfigLoader m_ConfigLoader = null!;
    [Inject] private IDataManager m_DataManager = null!;
    [Inject] private IAnalyticsEventsAttribution m_AnalyticsEvents = null!;

    private AttributionEventsDto m_Config = new();
    private AttributionEventsData m_Data = new();

    private Dictionary<string, Action> m_Senders = [];

    public void Init()
    {
        LoadConfigs();
        LoadData();
        InitializeEventSenders();
    }

    private void LoadConfigs()
    {
        if (m_ConfigLoader.LoadLiveOpsConfig(ConfigKey, out AttributionEventsDto? config)) m_Config = config;
    }

    private void LoadData()
    {
        m_Data = m_DataManager.GetData<AttributionEventsData>();
        foreach (var milestone in m_Config.EventsConditions) m_Data.EventsAlreadySent.TryAdd(milestone.EventName, false);
    }

    private void InitializeEventSenders() => m_Senders = new()
    {
        [AttributionEventsConstants.TargetFortune] = m_AnalyticsEvents.SendTargetFortune,
        [AttributionEventsConstants.TargetEstatesBuyValue] = m_AnalyticsEvents.SendTargetEstatesBuy,
        [AttributionEventsConstants.TargetClickerLevel] = m_AnalyticsEvents.SendTargetClickerLevel,
        [AttributionEventsConstants.TargetSharesSellIncome] = m_AnalyticsEvents.SendTargetSharesSellIncome,
        [AttributionEventsConstants.BankFirstTimePurchase] = m_AnalyticsEvents.SendBankFirstTimePurchase,
    };

    /// <summary>Sent when the value has reached the milestone's condition.</summary>
    public void TrySendEvent(string eventName, BigInteger currentEventCondition)
    {
        if (GetEventCondition(eventName, out var condition) && currentEventCondition >= condition) TrySendEvent(eventName);
    }

    public void TrySendEvent(string eventName)
    {
        if (m_Config.IsEnabled && !IsEventAlreadySent(eventName)) SendEvent(eventName);
    }

    /// <summary>A milestone that no configuration has named counts as sent.</summary>
    private bool IsEventAlreadySent(string eventName) => !m_Data.EventsAlreadySent.TryGetValue(eventName, out var wasSent) || wasSent;

    private bool GetEventCondition(string eventName, out int condition)
    {
        var milestone = m_Config.EventsConditions.Find(one => one.EventName == eventName);
        condition = milestone?.EventCondition ?? 0;
        return milestone != null;
    }

    private void SendEvent(string eventName)
    {
        if (!m_Senders.TryGetValue(eventName, out var send))
        {
            Log.Error(this, $"nobody can send the milestone {eventName}");
            return;
        }
        send();
        SetSendEventStatus(eventName);
    }

    private void SetSendEventStatus(string eventName) => m_Data.EventsAlreadySent[eventName] = true;
}
