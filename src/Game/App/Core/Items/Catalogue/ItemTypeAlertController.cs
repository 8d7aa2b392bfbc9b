using System.Numerics;
using App.Core.Alerts;

namespace App.Core.Items;

/// <summary>The "new" marks of a catalogue: on a group that can be paid for the first time or has grown, and on things that came from an offer.</summary>
public sealed class ItemTypeAlertController
{
    private readonly IReadOnlyDictionary<string, List<ItemConfig>> m_Items;
    private readonly IReadOnlyDictionary<string, ItemGroupPanelView> m_Panels;
    private readonly NewAlertController m_GroupAlerts;

    /// <summary>`createCondition` takes a group and the price that its mark waits for.</summary>
    public ItemTypeAlertController(ItemTypeDto dto, IItemTypeData data, IReadOnlyDictionary<string, List<ItemConfig>> items,
        IReadOnlyDictionary<string, ItemGroupPanelView> panels, Func<string, BigInteger, INewAlertCondition> createCondition)
    {
        (m_Items, m_Panels) = (items, panels);
        m_GroupAlerts = new NewAlertController(items.Keys.ToDictionary(group => group, INewAlertDataController (group) => new NewAlertDataController(
            data.ItemGroups[group].NewAlertData, createCondition(group, GetPrice(dto.ItemGroups[group], items[group])), items[group].Count)));
        m_GroupAlerts.Init();
    }

    /// <summary>The configured one, or that of the cheapest thing. Things that only an offer brings have none.</summary>
    private static BigInteger GetPrice(ItemGroupDto group, List<ItemConfig> items) => group.AlertCurrencyCondition != 0
        ? group.AlertCurrencyCondition
        : items.Where(item => !item.Data.IsHidden && item.Data.Price > 0).Select(item => item.Data.Price).DefaultIfEmpty(-1).Min();

    public bool GetNewAlertStatuses()
    {
        var isAnyNew = false;
        foreach (var (group, panel) in m_Panels)
        {
            var isNew = GetGroupStatus(group) || GetTypeStatus(group);
            panel.AlertBadge.SetNewAlertStatus(isNew);
            isAnyNew |= isNew;
        }
        return isAnyNew;
    }

    /// <summary>One of its things is marked.</summary>
    private bool GetGroupStatus(string itemGroup) => m_Items[itemGroup].Exists(item => item.Data.NewAlertStatus);
    /// <summary>The group has a mark of its own.</summary>
    private bool GetTypeStatus(string itemGroup) => m_GroupAlerts.GetNewAlertStatus(itemGroup);

    public void SetAlertStatusOnClick(string itemGroup) => m_GroupAlerts.SetAlertStatusOnClick(itemGroup);

    public void SetAlertStatusOnClick(ItemData item) => item.NewAlertData!.InvokedAfterCurrencyConditionMet = true;

    /// <summary>The thing came from an offer.</summary>
    public void SetItemNewAlertConditionStatus(ItemData item) => (item.NewAlertData ??= new NewAlertData()).IsConditionMet = true;
}
