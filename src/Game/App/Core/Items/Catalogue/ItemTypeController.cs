using System.Numerics;
using App.Core.Alerts;
using App.Core.Currency;
using App.Core.Currency.External;
using App.Core.Shop;
using Common.Advertisement;
using Common.Analytics;
using Common.Internet;
using SkiaSharp;

namespace App.Core.Items;

/// <summary>A catalogue of things in groups: the player buys each once, sells it again, and shows one of each group.</summary>
public abstract class ItemTypeController : Component, IControlEntity, IItemManager, IItemsLoadStatus, IItemsNewAlertContainer
{
    private const string Present = "present";
    private const double SecondsToSeeAll = 1;

    [Inject] private ConfigLoader m_ConfigLoader = null!;
    [Inject] private InterstitialController m_InterstitialController = null!;
    [Inject] private ItemsAssetBundleLoader m_BundleLoader = null!;
    [Inject] private ShopNoConnectionController m_NoConnectionController = null!;

    private readonly Dictionary<string, List<ItemConfig>> m_Items = [];
    private readonly Dictionary<string, ItemGroupPanelView> m_Panels = [];
    private ItemsDataController m_DataController = null!;
    private NewAlertController m_NewAlertController = new(new Dictionary<string, INewAlertDataController>());
    private IItemCurrency m_Money = null!;
    private string? m_MarkedGroup;

    [Inject] protected IEventManager EventManager = null!;
    [Inject] protected IDataManager DataManager = null!;
    [Inject] protected SoftCurrencyController SoftCurrencyController = null!;
    [Inject] protected ItemsController ItemsController = null!;

    protected ItemTypeDto Dto { get; private set; } = new();
    protected ItemTypeData Data { get; private set; } = null!;
    protected IReadOnlyDictionary<string, List<ItemConfig>> Items => m_Items;

    protected abstract string TypeName { get; }
    protected abstract string ConfigKey { get; }
    protected abstract ItemsWindowView ItemsWindow { get; }
    protected abstract BuyItemWindowView BuyWindow { get; }
    protected abstract SellItemWindowView SellWindow { get; }
    protected abstract ItemTypeData LoadRecord();
    /// <summary>The way to each group, on the screen of this catalogue.</summary>
    protected abstract void CreatePanels();
    protected virtual IItemCurrency? CurrencyOf(string group) => m_Money;
    /// <summary>What is kept back of a price, in percent.</summary>
    protected virtual int TaxOf(ItemGroupDto group) => group.TaxPercent;
    protected virtual INewAlertCondition GetAlertCondition(string group, BigInteger cheapest) =>
        new NewAlertSoftCurrencyCondition(SoftCurrencyController, cheapest * 100);
    /// <summary>Something is owned, or shown, that was not before.</summary>
    protected virtual void OnChanged(string group) { }
    protected virtual void OnBought(ItemConfig item) { }
    /// <summary>The player has something new, bought or given.</summary>
    protected virtual void OnGained(string group) { }

    // ---- start

    public virtual OperationStatus Initing()
    {
        if (m_ConfigLoader.LoadConfig<ItemTypeDto>(ConfigKey, out var dto)) Dto = dto;
        m_Money = new ItemMoney(SoftCurrencyController);
        Data = LoadRecord();
        m_DataController = new ItemsDataController(TypeName, Dto, Data);
        m_DataController.Merge();
        // A group without things has no window, and no way to one.
        foreach (var (group, known) in Dto.ItemGroups.Where(group => group.Value.Items.Count > 0))
            if (CurrencyOf(group) is { } currency)
                m_Items[group] = [.. m_DataController.ItemsOf(group).Select(item => Show(group, known, item, currency))];

        CreatePanels();
        CreateAlerts();
        ItemsWindow.Init(Select);
        BuyWindow.Init(Buy);
        SellWindow.Init(Sell, SetCurrentItem);
        EventManager.Subscribe<ChangeSoftCurrencySignal, BigInteger>(this, _ => OnBalanceChanged());

        m_BundleLoader.AddItemTypeConfig(new ItemsAssetBundleConfig(TypeName, m_DataController, OnLoadProgress, OnGroupLoaded));
        // The largest first: it takes longest.
        foreach (var (group, _) in Dto.ItemGroups.OrderByDescending(group => group.Value.Items.Count)) m_BundleLoader.EnqueueSpriteAtlas(TypeName, group);
        return OperationStatus.Done;
    }

    private ItemConfig Show(string group, ItemGroupDto known, ItemData data, IItemCurrency currency)
    {
        var description = known.Items.Find(item => item.Name == data.ItemName)!.Description;
        var item = new ItemConfig(TypeName, group, data, TaxOf(known), currency, description);
        item.SetBackgroundInfo(null, GetTierColor(group, data.ItemTier));
        return item;
    }

    protected virtual SKColor GetTierColor(string group, string tier) =>
        SKColor.TryParse(Dto.TierColors.GetValueOrDefault(tier) ?? Dto.TierColors.GetValueOrDefault(ItemsConstants.ItemDefaultTierName), out var color)
            ? color
            : Look.Violet;

    private void CreateAlerts()
    {
        var alerts = new Dictionary<string, INewAlertDataController>();
        foreach (var (group, items) in m_Items.Where(group => group.Value.Count > 0))
        {
            BigInteger wanted = Dto.ItemGroups[group].AlertCurrencyCondition;
            if (wanted.IsZero)
                wanted = items.Where(item => !item.Data.IsHidden && item.Data.Price > 0).Select(item => item.Data.Price).DefaultIfEmpty(-1).Min();
            alerts[group] = new NewAlertDataController(Data.ItemGroups[group].NewAlertData, GetAlertCondition(group, wanted), items.Count);
        }
        m_NewAlertController = new NewAlertController(alerts);
        m_NewAlertController.Init();
    }

    protected ItemGroupPanelView AddPanel(string group, ItemGroupPanelView panel)
    {
        panel.Node.Name = group;
        panel.Button.OnClick.Set(() => OpenItemsWindow(group));
        panel.AlertBadge.OnSeen = SeeAll;
        return m_Panels[group] = panel;
    }

    // ---- what others ask

    public bool IsGroupLoaded(string groupName) => m_BundleLoader.ItemIconAtlases.ContainsKey(groupName);

    public Result<ItemConfig> GetItemConfig(string itemGroup, string itemName)
    {
        var item = m_Items.GetValueOrDefault(itemGroup)?.Find(item => item.ItemName == itemName);
        return new(item, item != null);
    }

    /// <summary>In cents; none where nothing is for sale.</summary>
    public BigInteger? GetLowestPrice(string group) => GetFirst(group)?.Data.Price * 100;

    public bool CollectItem(string itemGroup, string itemName)
    {
        if (GetItemConfig(itemGroup, itemName) is not { IsExist: true, Object: { } item }) return false;
        // What money cannot buy is a present, also when it comes back after a restore.
        if (item.Data.IsHidden) item.Data.OfferType ??= Present;
        // A present can be seen and used, wherever it came from.
        (item.Data.IsPurchased, item.Data.IsHidden, item.Data.CustomCallback) = (true, false, null);
        if (item.Data.IsOfOffer) (item.Data.NewAlertData ??= new NewAlertData()).IsConditionMet = true;
        Refresh(itemGroup);
        OnGained(itemGroup);
        EventManager.TriggerEvent<UpdateItemsNewAlertStatusSignal>();
        return true;
    }

    /// <summary>One mark at a time, where it was before: a present that was not looked at, or something that can be paid now.</summary>
    public virtual bool GetNewAlertStatus()
    {
        if (m_MarkedGroup == null || !IsNew(m_MarkedGroup)) m_MarkedGroup = m_Items.Keys.Where(IsNew).MaxBy(HasPresent);
        foreach (var (group, panel) in m_Panels) panel.AlertBadge.SetNewAlertStatus(group == m_MarkedGroup);
        return m_MarkedGroup != null;
    }

    protected bool IsNew(string group) => m_NewAlertController.GetNewAlertStatus(group) || HasPresent(group);
    private bool HasPresent(string group) => m_Items[group].Exists(item => item.Data.NewAlertStatus);

    public IEnumerable<ItemConfig> GetOwnedItems() => m_Items.Values.SelectMany(items => items).Where(item => item.Data.IsPurchased);
    public int GetOwnedItemsCount() => GetOwnedItems().Count();
    /// <summary>In cents, as the shop would sell them.</summary>
    public BigInteger GetOwnedItemsValue() => GetOwnedItems().Aggregate(BigInteger.Zero, (sum, item) => sum + item.Data.Price) * 100;
    public int GetOwnedCategoryCount(string group) => m_DataController.PurchasedGroupCount(group);
    public int GetTotalCategoryCount(string group) => m_DataController.TotalGroupCount(group);
    /// <summary>The cups that the player has won. Where there is nothing to collect, nothing is missing.</summary>
    public int GetCompletedCollectionsCount() => Dto.ItemGroups.Keys.Count(group => GetMissingCount(group) == 0);
    private int GetMissingCount(string group) => GetTotalCategoryCount(group) - GetOwnedCategoryCount(group);

    /// <summary>What stands for a group: the thing that the player shows, or the best one owned, or one to dream of.</summary>
    public ItemConfig? GetFace(string group)
    {
        if (GetShown(group) is { } shown) return shown;
        return m_Items.TryGetValue(group, out var items) ? GetDream(items) : null;
    }

    /// <summary>Until the player chooses one, it is the best one owned.</summary>
    protected ItemConfig? GetShown(string group)
    {
        if (!m_Items.TryGetValue(group, out var items)) return null;
        var chosen = Data.CurrentItems.GetValueOrDefault(group)?.ItemName;
        var shown = items.Find(item => item.ItemName == chosen) ?? GetBest(items);
        foreach (var item in items) item.IsCurrentItem = item == shown;
        return shown;
    }

    /// <summary>The dearest one that the player has; a present, whatever its price, only where there is nothing else.</summary>
    protected static ItemConfig? GetBest(List<ItemConfig> items) =>
        items.Where(item => item.Data.IsPurchased && !item.Data.IsHidden).MaxBy(item => (!item.Data.IsOfOffer, item.Data.Price));

    /// <summary>The cheapest one, to begin with.</summary>
    protected ItemConfig? GetFirst(string group) =>
        m_Items.GetValueOrDefault(group)?.Where(item => !item.Data.IsHidden && !item.Data.IsOfOffer).MinBy(item => item.Data.Price);

    /// <summary>On the way to its window.</summary>
    protected virtual ItemConfig? GetDoorFace(string group) => GetFace(group);

    protected static ItemConfig? GetDream(List<ItemConfig> items)
    {
        var sold = items.FindAll(item => !item.Data.IsHidden);
        return sold.ElementAtOrDefault(2 * sold.Count / 3);
    }

    // ---- the windows

    public void OpenItemsWindow(string group)
    {
        if (!m_Items.TryGetValue(group, out var items)) return;
        if (!IsGroupLoaded(group))
        {
            if (NoInternetController.NoInternet) m_NoConnectionController.ShowNoInternetWindow();
            return;
        }
        var reached = m_NewAlertController.GetNewAlertStatus(group)
            ? items.Where(item => item.Currency.CanPay(item.Data.Price) && !item.Data.IsPurchased && !item.Data.IsHidden).MaxBy(item => item.Data.Price)
            : null;
        foreach (var item in items) item.IsMarked = item.Data.NewAlertStatus || item == reached;
        ItemsWindow.Reset();
        ItemsWindow.Open(() => ItemsWindow.ConfigureWindow(group, items, GetShown(group), GetFirst(group), isBack: true));
        this.CallLater(SeeAll, SecondsToSeeAll);
    }

    /// <summary>Who looks at one group has seen the others on the way: no mark hops from one to the next.</summary>
    protected void SeeAll()
    {
        foreach (var group in m_Items.Keys) m_NewAlertController.SetAlertStatusOnClick(group);
        foreach (var item in m_Items.Values.SelectMany(items => items).Where(item => item.Data.NewAlertStatus))
            item.Data.NewAlertData!.InvokedAfterCurrencyConditionMet = true;
        EventManager.TriggerEvent<UpdateItemsNewAlertStatusSignal>();
    }

    private void Select(ItemConfig item)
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
        item.IsMarked = false;
        if (item.Data.NewAlertStatus)
        {
            item.Data.NewAlertData!.InvokedAfterCurrencyConditionMet = true;
            EventManager.TriggerEvent<UpdateItemsNewAlertStatusSignal>();
        }
        var wasShown = item.IsCurrentItem;
        if (item.Data.IsPurchased) SellWindow.Open(() => SellWindow.ConfigureView(item, wasChosen: item.IsCurrentItem && !wasShown));
        else BuyWindow.Open(() => ShowInBuyWindow(item));
    }

    private void ShowInBuyWindow(ItemConfig item) =>
        BuyWindow.ConfigureView(item, isFirst: !ItemsController.OwnsAnything, GetMissingCount(item.GroupName));

    private void Buy(ItemConfig item)
    {
        if (item.Data.IsPurchased) return;
        item.Currency.Complete(item.Data.Price);
        if (!item.Currency.Spend(item.Data.Price))
        {
            BuyWindow.AllowAgain();
            return;
        }
        item.Data.IsPurchased = true;
        ShowInBuyWindow(item);
        BuyWindow.Celebrate();
        Refresh(item.GroupName);
        ShowInterstitial(AnalyticsInfo.BuyItem);
        OnBought(item);
        OnGained(item.GroupName);
    }

    private void Sell(ItemConfig item)
    {
        // What came from an offer cannot be bought again.
        if (!item.Data.IsPurchased || item.Data.IsOfOffer) return;
        item.Data.IsPurchased = false;
        // Whichever it was: the best one that is left is shown, until the player chooses again.
        Data.CurrentItems.Remove(item.GroupName);
        item.Currency.Add(item.PriceWithAppliedTax);
        SellWindow.Close();
        Refresh(item.GroupName);
        ShowInterstitial(AnalyticsInfo.SellItem);
    }

    public void SetCurrentItem(ItemConfig item)
    {
        if (!item.Data.IsPurchased) return;
        Data.CurrentItems[item.GroupName] = item.Data;
        Refresh(item.GroupName);
        SellWindow.ConfigureView(item, wasChosen: true);
        SellWindow.CelebrateChoice();
    }

    /// <summary>Something about its things has changed: whoever looks at them sees it.</summary>
    public void Refresh(string group)
    {
        if (ItemsWindow.Group == group) ItemsWindow.ConfigureWindow(group, m_Items[group], GetShown(group), GetFirst(group));
        UpdatePanel(group);
        OnChanged(group);
    }

    private void ShowInterstitial(string reason) => m_InterstitialController.ShowInterstitial(AnalyticsInfo.CollectionPlace, reason);

    protected virtual void OnBalanceChanged()
    {
        if (ItemsWindow.IsActive) ItemsWindow.UpdateCurrencyValue();
        if (BuyWindow.IsActive) BuyWindow.UpdateCurrencyValue();
        if (SellWindow.IsActive) SellWindow.UpdateCurrencyValue();
    }

    // ---- the panels of the groups

    private void OnLoadProgress(string group, string text, float progress) => m_Panels.GetValueOrDefault(group)?.SetLoading(text);

    private void OnGroupLoaded(string group)
    {
        UpdatePanel(group);
        OnChanged(group);
    }

    private void UpdatePanel(string group)
    {
        if (m_Panels.TryGetValue(group, out var panel) && IsGroupLoaded(group))
            panel.Show(GetDoorFace(group), GetOwnedCategoryCount(group), GetTotalCategoryCount(group));
    }
}
