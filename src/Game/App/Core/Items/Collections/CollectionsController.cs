using SkiaSharp;

namespace App.Core.Items;

/// <summary>Six collections. A thing is locked until the player has had the money for it once.</summary>
[ComponentBean, Stage(typeof(CoreSceneInitPhase), 306, typeof(ProxyWindowFeaturesController))]
public sealed class CollectionsController : ItemTypeController, ICollectionsManager, ICollectionLoadStatus
{
    /// <summary>Light of each door.</summary>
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

    /// <summary>Groups in which every thing is owned, also those that only offers bring.</summary>
    public int GetCompletedCollectionsCount() => Data.ItemGroups.Values.Count(group => group.Items.TrueForAll(item => item.IsPurchased));

    protected override bool LocksItems => true;

    protected override IItemTypeData LoadRecord() => DataManager.GetData<CollectionsData>();

    protected override void CreateScreenPanels()
    {
        foreach (var group in Items.Keys)
            ItemsController.CollectionsScreenView.AddPanel(
                AddPanel(
                    group,
                    ItemsConstants.LocalizeItemText(TypeName, group, group),
                    s_lights.GetValueOrDefault(group, Look.Blue),
                    CollectionsScreenView.PanelHeight,
                    counts: true));
    }

    /// <summary>Unlocks what has become affordable, before the list is drawn anew.</summary>
    protected override void OnBalanceChanged()
    {
        foreach (var item in Items.Values.SelectMany(items => items)) item.Data.IsLocked &= item.Currency.Missing(item.Data.Price) > 0;
        base.OnBalanceChanged();
    }
}
