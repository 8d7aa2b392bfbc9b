namespace App.Core.Alerts;

/// <summary>Decides whether one thing carries a "new" mark, and shows it on its badges.</summary>
public interface INewAlertDataController
{
    INewAlertCondition Condition { get; }
    bool UpdateAlertStatus();
    /// <summary>The player opened the marked thing.</summary>
    void SetAlertClickConditionStatus();
    void UpdateAlertNewEntitiesStatus();
    void UpdateAlertViews();
    void AddBadges(IEnumerable<AlertBadge> badges);
}

public sealed class NewAlertDataController : INewAlertDataController
{
    private readonly NewAlertData m_Data;
    private readonly int m_NewEntitiesCount;
    private readonly List<AlertBadge> m_Badges = [];
    private bool m_AlertStatus;

    public NewAlertDataController(NewAlertData data, INewAlertCondition condition, int newEntitiesCount)
    {
        m_Data = data;
        Condition = condition;
        m_NewEntitiesCount = newEntitiesCount;
        if (condition is NewAlertBoolCondition flag) flag.Container.SetConditionStatus(data.IsConditionMet);
    }

    public INewAlertCondition Condition { get; }

    public bool UpdateAlertStatus()
    {
        m_Data.IsConditionMet = Condition.IsConditionMet();
        return m_AlertStatus = (m_Data.IsConditionMet && !m_Data.InvokedAfterCurrencyConditionMet) || m_Data.IsCountConditionActive;
    }

    public void SetAlertClickConditionStatus()
    {
        m_Data.IsConditionMet = Condition.IsConditionMet();
        m_Data.InvokedAfterCurrencyConditionMet |= m_Data.IsConditionMet;
        m_Data.IsCountConditionActive = false;
    }

    public void UpdateAlertNewEntitiesStatus()
    {
        // The first start only counts.
        if (m_Data.CurrentEntitiesCount != 0 && m_Data.CurrentEntitiesCount < m_NewEntitiesCount) m_Data.IsCountConditionActive = true;
        m_Data.CurrentEntitiesCount = m_NewEntitiesCount;
    }

    public void UpdateAlertViews()
    {
        foreach (var badge in m_Badges) badge.SetNewAlertStatus(m_AlertStatus);
    }

    public void AddBadges(IEnumerable<AlertBadge> badges) => m_Badges.AddRange(badges);
}
