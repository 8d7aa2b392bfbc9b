using SkiaSharp;

namespace App.Core.Items;

/// <summary>Six collections.</summary>
[ComponentBean, Stage(typeof(CoreSceneInitPhase), 306, typeof(ProxyWindowFeaturesController))]
public sealed class CollectionsController : ItemTypeController, ICollectionsManager, ICollectionLoadStatus
{
    private static readonly Dictionary<string, SKColor> s_lights = new()
    {
        [ItemsConstants.ApartmentsName] = new(0x3F, 0x86, 0xE0),
        [ItemsConstants.AnimalsName] = new(0xC9, 0x6A, 0x45),
        [ItemsConstants.WeaponsName] = new(0xC9, 0x3F, 0x7B),
        [ItemsConstants.AntiquesName] = new(0x1F, 0xA3, 0xA8),
        [ItemsConstants.WatchesName] = Look.Violet,
    };

    [FastWindow("CollectionItemsWindow")] private ItemsWindowView m_ItemsWindow = null!;
    [FastWindow("CollectionBuyItemWindow")] private BuyItemWindowView m_BuyItemWindow = null!;
    [FastWindow("CollectionSellItemWindow")] private SellItemWindowView m_SellItemWindow = null!;

    protected override string TypeName => ItemsConstants.CollectionsName;
    protected override string ConfigKey => "CollectionsConfig";
    protected override ItemsWindowView ItemsWindow => m_ItemsWindow;
    protected override BuyItemWindowView BuyWindow => m_BuyItemWindow;
    protected override SellItemWindowView SellWindow => m_SellItemWindow;

    protected override ItemTypeData LoadRecord() => DataManager.GetData<CollectionsData>();

    protected override void CreatePanels()
    {
        foreach (var group in Items.Keys)
            ItemsController.CollectionsScreenView.AddPanel(AddPanel(group,
                new ItemGroupPanelView(
                    ItemsConstants.LocalizeItemText(TypeName, group, group),
                    s_lights.GetValueOrDefault(group, Look.Blue),
                    572,
                    counts: true)));
    }

    /// <summary>Each collection has the light of its door.</summary>
    protected override SKColor GetTierColor(string group, string tier) => s_lights.TryGetValue(group, out var light) ? light : base.GetTierColor(group, tier);
}
