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

    public void Init()
    {
        if (m_ConfigLoader.LoadLiveOpsConfig(ConfigKey, out AttributionEventsDto? config)) m_Config = config;
        m_Data = m_DataManager.GetData<AttributionEventsData>();
        foreach (var milestone in m_Config.EventsConditions) m_Data.EventsAlreadySent.TryAdd(milestone.EventName, false);
    }

    /// <summary>Sent when the value has reached the milestone's condition.</summary>
    public void TrySendEvent(string eventName, BigInteger currentEventCondition)
    {
        var milestone = m_Config.EventsConditions.Find(one => one.EventName == eventName);
        if (milestone != null && currentEventCondition >= milestone.EventCondition) TrySendEvent(eventName);
    }

    public void TrySendEvent(string eventName)
    {
        if (!m_Config.IsEnabled || !m_Data.EventsAlreadySent.TryGetValue(eventName, out var wasSent) || wasSent) return;
        Action? send = eventName switch
        {
            AttributionEventsConstants.TargetFortune => m_AnalyticsEvents.SendTargetFortune,
            AttributionEventsConstants.TargetEstatesBuyValue => m_AnalyticsEvents.SendTargetEstatesBuy,
            AttributionEventsConstants.TargetClickerLevel => m_AnalyticsEvents.SendTargetClickerLevel,
            AttributionEventsConstants.TargetSharesSellIncome => m_AnalyticsEvents.SendTargetSharesSellIncome,
            AttributionEventsConstants.BankFirstTimePurchase => m_AnalyticsEvents.SendBankFirstTimePurchase,
            _ => null,
        };
        if (send == null)
        {
            Log.Error(this, $"nobody can send the milestone {eventName}");
            return;
        }
        send();
        m_Data.EventsAlreadySent[eventName] = true;
    }
}
