using System.Numerics;
using App.Core.Alerts;
using App.Core.Currency;
using App.Core.Currency.External;
using App.Core.Shop;
using App.Core.UI;
using Common.Advertisement;
using Common.Analytics;
using Common.Internet;
using SkiaSharp;

namespace App.Core.Items;

/// <summary>A catalogue of things in groups: the player buys each once, sells it again, and shows one of each group.</summary>
public abstract class ItemTypeController : Component, IControlEntity, IItemManager, IItemsLoadStatus, IItemsNewAlertContainer
{
    private const string Present = "present";

    [Inject] private ConfigLoader m_ConfigLoader = null!;
    [Inject] private AssetLoader m_AssetLoader = null!;
    [Inject] private InterstitialController m_InterstitialController = null!;
    [Inject] private ItemsAssetBundleLoader m_BundleLoader = null!;
    [Inject] private ShopNoConnectionController m_NoConnectionController = null!;

    private readonly Dictionary<string, List<ItemConfig>> m_Items = [];
    private readonly Dictionary<string, ItemGroupPanelView> m_Panels = [];
    private ItemsDataController m_DataController = null!;
    private ItemTypeAlertController m_AlertController = null!;
    private IItemCurrency m_Money = null!;
    private SpriteAtlas? m_IconAtlas;

    [Inject] protected IEventManager EventManager = null!;
    [Inject] protected IDataManager DataManager = null!;
    [Inject] protected SoftCurrencyController SoftCurrencyController = null!;
    [Inject] protected ItemsController ItemsController = null!;

    protected ItemTypeDto Dto { get; private set; } = new();
    protected IItemTypeData Data { get; private set; } = null!;
    protected IReadOnlyDictionary<string, List<ItemConfig>> Items => m_Items;
    protected IReadOnlyDictionary<string, ItemGroupPanelView> Panels => m_Panels;

    protected abstract string TypeName { get; }
    protected abstract string ConfigKey { get; }
    protected abstract ItemsWindowView ItemsWindow { get; }
    protected abstract BuyItemWindowView BuyWindow { get; }
    protected abstract SellItemWindowView SellWindow { get; }
    protected abstract IItemTypeData LoadRecord();
    /// <summary>The way to each group, on the screen of this catalogue.</summary>
    protected abstract void CreateScreenPanels();
    protected virtual IItemCurrency? CurrencyOf(string group) => m_Money;
    /// <summary>Percent that is kept back of a price.</summary>
    protected virtual int TaxOf(ItemGroupDto group) => group.TaxPercent;
    protected virtual INewAlertCondition GetAlertCondition(string group, BigInteger cheapest) =>
        new NewAlertSoftCurrencyCondition(SoftCurrencyController, cheapest * 100);
    /// <summary>Something is owned, or shown, that was not before.</summary>
    protected virtual void ConfigureScreen(string group) { }
    protected virtual void OnBought(ItemConfig item) { }
    /// <summary>A thing cannot be looked at before the player has had the money for it once.</summary>
    protected virtual bool LocksItems => false;
    /// <summary>A thing that came from an offer is marked until the player has looked at it.</summary>
    protected virtual bool MarksPresents => false;

    // ---- start

    public virtual OperationStatus Initing()
    {
        if (m_ConfigLoader.LoadConfig<ItemTypeDto>(ConfigKey, out var dto)) Dto = dto;
        m_IconAtlas = m_AssetLoader.LoadSync<SpriteAtlas>(ItemsConstants.GetAtlasName(TypeName)).Object;
        m_Money = new ItemMoney(SoftCurrencyController);
        Data = LoadRecord();
        m_DataController = new ItemsDataController(TypeName, Dto, Data);
        m_DataController.Merge();
        CreateItems();
        CreateScreenPanels();
        CreateItemTypeAlertController();
        ItemsWindow.Init(HandleClick);
        BuyWindow.Init(BuyItem);
        SellWindow.Init(SellItem, SetCurrentItem);
        EventManager.Subscribe<ChangeSoftCurrencySignal, BigInteger>(this, _ => OnBalanceChanged());
        LoadServerSprites();
        return OperationStatus.Done;
    }

    /// <summary>A group without things has no window, and no way to one.</summary>
    private void CreateItems()
    {
        foreach (var (group, known) in Dto.ItemGroups)
            if (m_DataController.ItemsOf(group) is { Count: > 0 } items && CurrencyOf(group) is { } currency)
                m_Items[group] = [.. items.Select(item => CreateItem(group, known, item, currency))];
    }

    private ItemConfig CreateItem(string group, ItemGroupDto known, ItemData data, IItemCurrency currency)
    {
        data.IsLocked &= LocksItems;
        var description = known.Items.Find(item => item.Name == data.ItemName)?.Description ?? "";
        var item = new ItemConfig(TypeName, group, data, TaxOf(known), currency, description);
        item.SetBackgroundInfo(null, GetTierColor(group, data.ItemTier));
        return item;
    }

    protected virtual SKColor GetTierColor(string group, string tier) =>
        SKColor.TryParse(Dto.TierColors.GetValueOrDefault(tier) ?? Dto.TierColors.GetValueOrDefault(ItemsConstants.ItemDefaultTierName), out var color)
            ? color
            : Look.Violet;

    private void CreateItemTypeAlertController() => m_AlertController = new ItemTypeAlertController(Dto, Data, m_Items, m_Panels, GetAlertCondition);

    private void LoadServerSprites()
    {
        m_BundleLoader.AddItemTypeConfig(new ItemsAssetBundleConfig(TypeName, m_DataController, UpdateLoadingTooltips, OnItemGroupLoaded));
        // The largest atlas takes longest to load, so it comes first.
        foreach (var (group, _) in Dto.ItemGroups.OrderByDescending(group => group.Value.Items.Count)) m_BundleLoader.EnqueueSpriteAtlas(TypeName, group);
    }

    protected ItemGroupPanelView AddPanel(string group, string name, SKColor light, float height, bool counts)
    {
        var panel = new ItemGroupPanelView(name, light, height, counts);
        panel.SetIcon(new DoorSprite(GetIcon(ItemsConstants.GetCategoryIconName(TypeName, group)), light));
        panel.Node.Name = group;
        panel.Button.OnClick.ReplaceAll(() => OpenItemsWindow(group));
        return m_Panels[group] = panel;
    }

    /// <summary>Picture of the catalogue's own atlas: it stands for a whole group.</summary>
    protected Sprite? GetIcon(string name) => m_IconAtlas?.GetSprite(name);

    // ---- what others ask

    public bool IsGroupLoaded(string groupName) => m_BundleLoader.ItemIconAtlases.ContainsKey(groupName);

    public Result<ItemConfig> GetItemConfig(string itemGroup, string itemName)
    {
        var item = m_Items.GetValueOrDefault(itemGroup)?.Find(item => item.ItemName == itemName);
        return new(item, item != null);
    }

    public bool CollectItem(string itemGroup, string itemName)
    {
        if (GetItemConfig(itemGroup, itemName) is not { IsExist: true, Object: { } item }) return false;
        // A hidden thing cannot be bought: it is a present, also when it comes back after a restore.
        if (item.Data.IsHidden) item.Data.OfferType ??= Present;
        // A present can be seen and used from now on, wherever it came from.
        (item.Data.IsPurchased, item.Data.IsHidden, item.Data.IsLocked, item.Data.CustomCallback) = (true, false, false, null);
        if (item.Data.IsOfOffer && MarksPresents) m_AlertController.SetItemNewAlertConditionStatus(item.Data);
        Refresh(itemGroup);
        EventManager.TriggerEvent<UpdateItemsNewAlertStatusSignal>();
        return true;
    }

    public string AlertName => TypeName;
    public virtual bool GetNewAlertStatus() => m_AlertController.GetNewAlertStatuses();

    public IEnumerable<ItemConfig> GetOwnedItems() => m_Items.Values.SelectMany(items => items).Where(item => item.Data.IsPurchased);
    public int GetOwnedItemsCount() => GetOwnedItems().Count();
    /// <summary>Sum of all prices in cents, without the tax.</summary>
    public BigInteger GetOwnedItemsValue() => GetOwnedItems().Aggregate(BigInteger.Zero, (sum, item) => sum + item.Data.Price) * 100;
    public int GetOwnedCategoryCount(string group) => m_DataController.PurchasedGroupCount(group);
    public int GetGroupTotalCount(string group) => m_DataController.TotalGroupCount(group);

    /// <summary>The one that the player has chosen to show.</summary>
    public ItemConfig? GetCurrentItem(string group) =>
        Data.CurrentItems.TryGetValue(group, out var current) ? GetItemConfig(group, current.ItemName).Object : null;

    // ---- the windows

    public void OpenItemsWindow(string group)
    {
        if (!m_Items.ContainsKey(group) || !CanEnter([group])) return;
        ItemsWindow.Reset();
        ItemsWindow.Open(() => ConfigureItemsWindow(group));
        m_AlertController.SetAlertStatusOnClick(group);
        EventManager.TriggerEvent<UpdateItemsNewAlertStatusSignal>();
    }

    /// <summary>The pictures are there. Without a network the player is told why they are not.</summary>
    protected bool CanEnter(IEnumerable<string> groups)
    {
        if (groups.All(IsGroupLoaded)) return true;
        if (NoInternetController.NoInternet) m_NoConnectionController.ShowNoInternetWindow();
        return false;
    }

    private void ConfigureItemsWindow(string group)
    {
        var current = GetCurrentItem(group);
        foreach (var item in m_Items[group]) item.SetCurrentItemStatus(item == current);
        ItemsWindow.ConfigureWindow(new ItemsWindowConfig(TypeName, group), m_Items[group], current,
            GetIcon(ItemsConstants.GetItemIconName(TypeName, group)), GetTierColor("", ItemsConstants.ItemDefaultTierName));
    }

    private void HandleClick(ItemConfig item)
    {
        if (item.Data.CustomCallback is { } callback && !item.Data.IsPurchased)
        {
            callback();
            return;
        }
        if (!item.Data.IsPurchased && (item.Data.IsHidden || item.Data.IsOfOffer))
        {
            // The thing's offer ended while the list was seen.
            Refresh(item.GroupName);
            return;
        }
        if (item.Data.IsPurchased) OpenSellItemWindow(item);
        else OpenBuyItemWindow(item);
        if (!item.Data.NewAlertStatus) return;
        m_AlertController.SetAlertStatusOnClick(item.Data);
        EventManager.TriggerEvent<UpdateItemsNewAlertStatusSignal>();
    }

    private void OpenBuyItemWindow(ItemConfig item) => BuyWindow.Open(() => BuyWindow.ConfigureView(item));
    private void OpenSellItemWindow(ItemConfig item) => SellWindow.Open(() => SellWindow.ConfigureView(item));

    private void BuyItem(ItemConfig item)
    {
        if (item.Data.IsPurchased || !item.Currency.Spend(item.Data.Price)) return;
        item.Data.IsPurchased = true;
        Refresh(item.GroupName);
        BuyWindow.Close();
        // The list comes back first.
        CallLater(() => ItemsWindow.Celebrate(item), 0.1);
        ShowInterstitial(AnalyticsInfo.BuyItem);
        OnBought(item);
    }

    private void SellItem(ItemConfig item)
    {
        if (!item.Data.IsPurchased) return;
        Celebration.Sale(SellWindow.Node, () => item.Currency.Add(item.PriceWithAppliedTax));
        // After a sale the group has no current thing, whichever was sold.
        Data.CurrentItems.Remove(item.GroupName);
        item.Data.IsPurchased = false;
        Refresh(item.GroupName);
        SellWindow.Close();
        ShowInterstitial(AnalyticsInfo.SellItem);
    }

    public void SetCurrentItem(ItemConfig item)
    {
        Data.CurrentItems[item.GroupName] = item.Data;
        Refresh(item.GroupName);
        SellWindow.ConfigureView(item);
    }

    /// <summary>Something about its things has changed: the list, its panel and the screen show it.</summary>
    public void Refresh(string group)
    {
        UpdateItemsWindow(group);
        UpdatePanel(group);
        ConfigureScreen(group);
    }

    private void UpdateItemsWindow(string group)
    {
        if (ItemsWindow.LastOpenedWindowInfo?.ItemGroup == group) ConfigureItemsWindow(group);
    }

    private void ShowInterstitial(string reason) => m_InterstitialController.ShowInterstitial(AnalyticsInfo.CollectionPlace, reason);

    protected virtual void OnBalanceChanged()
    {
        if (ItemsWindow.IsActive) ItemsWindow.UpdateCurrencyValue();
        if (BuyWindow.IsActive) BuyWindow.SetCurrencyValue();
        if (SellWindow.IsActive) SellWindow.SetCurrencyValue();
    }

    // ---- the panels of the groups

    protected virtual void UpdateLoadingTooltips(string group, string text, float progress) => m_Panels.GetValueOrDefault(group)?.SetTooltipText(text);

    protected virtual void OnItemGroupLoaded(string group)
    {
        UpdatePanel(group);
        ConfigureScreen(group);
    }

    private void UpdatePanel(string group)
    {
        if (m_Panels.TryGetValue(group, out var panel) && IsGroupLoaded(group)) panel.Show(TellCount(group));
    }

    protected virtual string TellCount(string group) =>
        TranslationManager.Format("current_max_format", "general", GetOwnedCategoryCount(group), GetGroupTotalCount(group));
}
