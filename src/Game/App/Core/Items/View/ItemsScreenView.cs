using App.Core.Alerts;
using App.Core.UI;

namespace App.Core.Items;

/// <summary>Two tabs: vehicles and collections.</summary>
public sealed class ItemsScreenView : Component
{
    private const float TabsHeight = 132;

    private readonly Toggle[] m_Toggles;

    public ItemsScreenView()
    {
        var below = TopBar.Below + TabsHeight + 16;
        Kit.Screen(Node.Named("ItemsScreen")).Holding(
            TransportScreenView.Node.Fills(0, below, 0, MainCanvasBottomPanelView.Height),
            CollectionsScreenView.Node.Fills(0, below, 0, MainCanvasBottomPanelView.Height),
            new TopBar().Node,
            Kit.Segments(out m_Toggles, Label("items/vehicle"), Label("items/collections")).Named("Tabs").AtTop(TabsHeight, TopBar.Below, Look.Margin));
        m_Toggles[0].Node.Named("TransportToggle").Add((AlertTabs[ItemsConstants.TransportName] = new AlertBadge()).Node.Free().At(1, 1, 6, 18));
        m_Toggles[1].Node.Named("CollectionsToggle").Add((AlertTabs[ItemsConstants.CollectionsName] = new AlertBadge()).Node.Free().At(1, 1, 6, 18));
        m_Toggles[0].OnChanged.Add(TransportScreenView.SetActive);
        m_Toggles[1].OnChanged.Add(CollectionsScreenView.SetActive);

        static Node Label(string key) => Kit.Text(Look.Label, align: TextAlign.Center).Says(ItemsConstants.LocalizationKey, key, "{0}:");
    }

    public AlertTabs AlertTabs { get; } = [];
    public TransportScreenView TransportScreenView { get; } = new();
    public CollectionsScreenView CollectionsScreenView { get; } = new();

    /// <summary>Vehicles come first.</summary>
    public void SetDefaultState() => m_Toggles[0].IsOn = true;
}
