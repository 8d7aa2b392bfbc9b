using System.Collections;
using SkiaSharp;

namespace App.Core.Items;

/// <summary>After the player has bought a vehicle; a present does not count.</summary>
public sealed class CompleteBuyTransportItemSignal : ISignal<ItemConfig>;

/// <summary>Planes, ships, cars and bikes.</summary>
[ComponentBean, Stage(typeof(CoreSceneInitPhase), 305, typeof(ProxyWindowFeaturesController))]
public sealed class TransportController : ItemTypeController, ITransportManager, ITransportLoadStatus
{
    private static readonly Dictionary<string, SKColor> s_lights = new()
    {
        [ItemsConstants.PlanesName] = new(0x3F, 0x86, 0xE0),
        [ItemsConstants.ShipsName] = new(0x1F, 0xA3, 0xA8),
        [ItemsConstants.CarsName] = Look.Violet,
        [ItemsConstants.BikesName] = new(0xE0, 0x74, 0x4A),
    };

    /// <summary>Until the picture stands there again.</summary>
    private const double SecondsToSee = 0.4;

    [FastWindow("TransportItemsWindow")] private ItemsWindowView m_ItemsWindow = null!;
    [FastWindow("TransportBuyItemWindow")] private BuyItemWindowView m_BuyItemWindow = null!;
    [FastWindow("TransportSellItemWindow")] private SellItemWindowView m_SellItemWindow = null!;

    protected override string TypeName => ItemsConstants.TransportName;
    protected override string ConfigKey => "TransportConfig";
    protected override ItemsWindowView ItemsWindow => m_ItemsWindow;
    protected override BuyItemWindowView BuyWindow => m_BuyItemWindow;
    protected override SellItemWindowView SellWindow => m_SellItemWindow;

    protected override ItemTypeData LoadRecord() => DataManager.GetData<TransportData>();

    protected override void CreatePanels()
    {
        foreach (var group in Items.Keys)
            ItemsController.TransportScreenView.AddPanel(AddPanel(group,
                new ItemGroupPanelView(
                    ItemsConstants.LocalizeItemText(TypeName, group, $"{group}/my"),
                    s_lights.GetValueOrDefault(group, Look.Violet),
                    432,
                    counts: false)));
        ItemsController.TransportScreenView.Listen(OpenItemsWindow);
    }

    /// <summary>Planes have the sky behind them and ships the sea, whatever their tier.</summary>
    protected override SKColor GetTierColor(string group, string tier) =>
        group is ItemsConstants.PlanesName or ItemsConstants.ShipsName ? s_lights[group] : base.GetTierColor(group, tier);

    /// <summary>The scene shows the best one already.</summary>
    protected override ItemConfig? GetDoorFace(string group)
    {
        var others = Items[group].FindAll(item => !item.Data.IsHidden && item != GetShown(group));
        return GetBest(others) ?? GetDream(others);
    }

    /// <summary>Where none is owned yet, the first one to buy stands in the dusk.</summary>
    protected override void OnChanged(string group)
    {
        var shown = GetShown(group);
        ItemsController.TransportScreenView.UpdateCurrentTransport(group, (shown ?? GetFirst(group))?.Data.ItemSprite.InScene(group), isDream: shown == null);
    }

    protected override void OnBought(ItemConfig item) => EventManager.TriggerEvent<CompleteBuyTransportItemSignal, ItemConfig>(item);

    protected override void OnGained(string group)
    {
        if (GetOwnedCategoryCount(group) == 1 && Items.Keys.All(kind => GetOwnedCategoryCount(kind) > 0)) StartTask(CelebrateScene());

        IEnumerator CelebrateScene()
        {
            yield return Wait.Until(() => !ItemsWindow.IsActive && !BuyWindow.IsActive && ItemsController.TransportScreenView.Node.ActiveInHierarchy);
            yield return Wait.Seconds(SecondsToSee);
            ItemsController.TransportScreenView.Celebrate();
        }
    }
}
