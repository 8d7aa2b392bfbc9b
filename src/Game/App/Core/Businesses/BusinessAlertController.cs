using App.Core.Alerts;
using App.Core.Currency;

namespace App.Core.Businesses;

/// <summary>Marks what is new among the categories, and counts what can be done in the businesses, for the tab and its window.</summary>
public sealed class BusinessAlertController
{
    private readonly Dictionary<string, INewAlertDataController> m_NewAlerts = [];
    private readonly Dictionary<IBusinessAvailableAlertHandler, int> m_AvailableAlertsInfo = new(ReferenceEqualityComparer.Instance);
    private readonly BusinessCategoriesDto m_Categories;
    private readonly IReadOnlyList<IMergeBusinessNewAlertContainer> m_MergeContainers;
    private readonly IReadOnlyList<AlertBadge> m_TierBadges;
    private readonly IEventManager m_EventManager;
    private readonly NewAlertController m_NewAlertController;

    public BusinessAlertController(BusinessesDto businesses, BusinessCategoriesDto categories, Dictionary<string, NewAlertData> saved,
        IReadOnlyList<IMergeBusinessNewAlertContainer> mergeContainers, IReadOnlyDictionary<string, BusinessCategoryPanel> panels,
        IReadOnlyList<AlertBadge> tierBadges, SoftCurrencyController money, IEventManager eventManager)
    {
        (m_Categories, m_MergeContainers, m_TierBadges, m_EventManager) = (categories, mergeContainers, tierBadges, eventManager);
        foreach (var category in categories.Categories)
        {
            if (businesses.Businesses.Find(type => type.Category == category.Name) is not { } first) continue;
            saved.TryAdd(category.Name, new NewAlertData());
            var merge = mergeContainers.FirstOrDefault(container => container.Category == category.Name);
            var panel = panels.GetValueOrDefault(category.Name);
            INewAlertCondition? condition = category.IsHidden ? merge : panel == null ? null : new NewAlertSoftCurrencyCondition(money, first.Price);
            if (condition == null) continue;
            var alert = new NewAlertDataController(saved[category.Name], condition, 0);
            if (panel != null) alert.AddBadges([panel.AlertBadge]);
            m_NewAlerts[category.Name] = alert;
        }
        m_NewAlertController = new NewAlertController(m_NewAlerts);
        m_NewAlertController.Init();
    }

    public void Init(IEnumerable<IBusinessAvailableAlertHandler> handlers)
    {
        foreach (var handler in handlers) AddAvailableAlertHandler(handler);
    }

    public void AddMergeAlertBadges()
    {
        foreach (var container in m_MergeContainers)
        {
            if (!m_NewAlerts.TryGetValue(container.Category, out var alert)) return;
            alert.AddBadges([container.AlertBadge]);
        }
    }

    // ---- new

    public bool UpdateNewAlertStatuses()
    {
        var tiers = m_Categories.Categories.Where(category => m_NewAlertController.GetNewAlertStatus(category.Name))
            .Select(category => category.Tier)
            .ToHashSet();
        for (var i = 0; i < m_TierBadges.Count; i++) m_TierBadges[i].SetNewAlertStatus(tiers.Contains(i));
        m_EventManager.TriggerEvent<SetMainCanvasNewAlertStatusSignal, NewAlertInfo>(new NewAlertInfo(BusinessesController.FeatureName, tiers.Count > 0));
        return tiers.Count > 0;
    }

    public void SetNewAlertStatusOnClick(string category) => m_NewAlertController.SetAlertStatusOnClick(category);

    // ---- available

    public void UpdateAvailableAlertStatuses()
    {
        foreach (var handler in m_AvailableAlertsInfo.Keys.ToArray()) m_AvailableAlertsInfo[handler] = handler.UpdateAvailableAlerts();
        TellSum();
    }

    public void UpdateAvailableAlertStatus(IBusinessAvailableAlertHandler handler)
    {
        if (!m_AvailableAlertsInfo.ContainsKey(handler)) return;
        m_AvailableAlertsInfo[handler] = handler.UpdateAvailableAlerts();
        TellSum();
    }

    public void AddAvailableAlertHandler(IBusinessAvailableAlertHandler handler)
    {
        if (!m_AvailableAlertsInfo.TryAdd(handler, 0)) Log.Error(null, "BusinessAlertController available alert handler already exists, something went wrong.");
        UpdateAvailableAlertStatus(handler);
    }

    public void RemoveAvailableAlertHandler(IBusinessAvailableAlertHandler handler)
    {
        if (m_AvailableAlertsInfo.Remove(handler)) TellSum();
    }

    private void TellSum() => m_EventManager.TriggerEvent<SetMainCanvasAvailableAlertStatusSignal, AvailableAlertInfo>(
        new AvailableAlertInfo(BusinessesController.FeatureName, m_AvailableAlertsInfo.Values.Sum()));
}
