using SkiaSharp;

namespace App.Core.Items;

/// <summary>Raised after a purchase; a present does not count.</summary>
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

    [FastWindow("TransportItemsWindow")] private ItemsWindowView m_ItemsWindow = null!;
    [FastWindow("TransportBuyItemWindow")] private BuyItemWindowView m_BuyItemWindow = null!;
    [FastWindow("TransportSellItemWindow")] private SellItemWindowView m_SellItemWindow = null!;

    protected override string TypeName => ItemsConstants.TransportName;
    protected override string ConfigKey => "TransportConfig";
    protected override ItemsWindowView ItemsWindow => m_ItemsWindow;
    protected override BuyItemWindowView BuyWindow => m_BuyItemWindow;
    protected override SellItemWindowView SellWindow => m_SellItemWindow;

    protected override bool MarksPresents => true;

    protected override IItemTypeData LoadRecord() => DataManager.GetData<TransportData>();

    protected override void CreateScreenPanels()
    {
        foreach (var group in Items.Keys)
            ItemsController.TransportScreenView.AddPanel(
                AddPanel(group, ItemsConstants.LocalizeItemText(TypeName, group, $"{group}/my"), s_lights.GetValueOrDefault(group, Look.Violet), 432, counts: false));
        ItemsController.TransportScreenView.Listen(OpenItemsWindow);
    }

    /// <summary>Planes have the sky behind them and ships the sea, whatever their tier.</summary>
    protected override SKColor GetTierColor(string group, string tier) =>
        group is ItemsConstants.PlanesName or ItemsConstants.ShipsName ? s_lights[group] : base.GetTierColor(group, tier);

    protected override void ConfigureScreen(string group) => ItemsController.TransportScreenView.UpdateCurrentTransport(
        group, GetCurrentItem(group)?.Data.ItemSprite ?? GetIcon(ItemsConstants.GetItemIconName(TypeName, group, ItemsConstants.ItemDefaultTierName)));

    protected override void OnBought(ItemConfig item) => EventManager.TriggerEvent<CompleteBuyTransportItemSignal, ItemConfig>(item);
}
