using App.Core.UI;
using Material.Icons;
using SkiaSharp;

namespace App.Core.Items;

/// <summary>Tells which things a window shows.</summary>
public sealed record ItemsWindowConfig(string ItemType, string ItemGroup);

/// <summary>The things of one group, under the one that the player shows.</summary>
public sealed class ItemsWindowView : WindowView, ILateUpdate
{
    private const float HeadHeight = 900, PlaceHeight = 1040, SecondsToFade = 0.2f;

    private readonly Panel m_Head;
    private readonly Text m_Title, m_CurrentName;
    private readonly ItemBalance m_Balance = new();
    private readonly Twinkle m_OfferParticles = new();
    private readonly Button m_CloseButton;
    private readonly Text[] m_FilterTexts;
    private readonly Toggle[] m_FilterToggles, m_SortToggles;
    private readonly Node m_Content, m_Locked, m_NoItemsPanel;
    private readonly Text m_NoItemsText;
    private readonly Image m_NoFilteredItemsIcon;
    private readonly PooledScrollRectController m_Grid = new(2, 32, new Edges(0, 12, 0, 80));
    private readonly PooledSortController m_SortController = new();
    private readonly PooledFilterController m_FilterController = new();
    private readonly AlphaGroup m_AboutLocks = new();
    private List<PooledData> m_LastOpenedItems = [];
    private string m_NoItemsMyItemsText = "", m_NoItemsShopText = "";
    private int m_Affordable;
    private IItemCurrency? m_Currency;
    private bool m_IsFresh;

    public ItemsWindowView(string name)
    {
        var filters = new Node[3];
        m_FilterTexts = new Text[3];
        for (var i = 0; i < 3; i++) filters[i] = Kit.Text(out m_FilterTexts[i], Look.Label, align: TextAlign.Center);
        filters[0].Says(ItemsConstants.LocalizationKey, "items/all");
        Kit.Page(Node.Named(name), Look.Violet,
            Kit.Row(28,
                Kit.Column(0,
                    Kit.Text(out m_Title, Look.Title),
                    Kit.Text(out m_CurrentName, Look.Value).Free().AtBottom(74, -80))
                    .Named("Title")
                    .Wide(0)
                    .Grow(),
                m_Balance.Node),
            out m_CloseButton, out m_Head, HeadHeight,
            Kit.Row(24,
                Kit.Segments(out m_FilterToggles, filters).Named("Filter").Wide(0).Grow(),
                Kit.Segments(out var sorts, Icon(MaterialIconKind.SortAscending), Icon(MaterialIconKind.SortDescending)).Named("Sorts").Wide(280)),
            Kit.Row(16, Align.Center,
                Kit.Icon(MaterialIconKind.Lock, 52, Look.Dim),
                Kit.Text(Look.Label).Says(ItemsConstants.LocalizationKey, "items/locked")).Named("About locks").As(out m_Locked),
            new Node("Grid").Grow().Holding(
                m_Grid.Node.Fills(),
                // In the middle between the filters and the town.
                Kit.Column(44, new Edges(60, 0, 60, 700),
                    Kit.Row(0, Align.Center, Kit.Picture(out m_NoFilteredItemsIcon, null, 680)),
                    Kit.Paragraph(out m_NoItemsText, Look.Heading.In(Look.Dim))).Named("Nothing").Hidden().As(out m_NoItemsPanel).Fills()));

        m_Locked.Attach(m_AboutLocks);
        m_NoItemsPanel.Get<Line>()!.AlignAlong = Align.Center;
        // A shadow of what could stand there.
        m_NoFilteredItemsIcon.Alpha = 0.35f;
        sorts[0].Node.Name = "price ↑";
        sorts[1].Node.Name = "price ↓";
        m_SortToggles = sorts;
        m_Head.Node.Add(m_OfferParticles.Node.Fills());
        m_Content = Node.Find("Content")!;
        for (var i = 0; i < m_FilterToggles.Length; i++) m_FilterToggles[i].Node.Name = $"Filter {i + 1}";

        static Node Icon(MaterialIconKind kind) => new Node("Icon").Holding(Kit.Icon(kind, 64, Look.Dim).At(0.5f, 0.5f));
    }

    public ItemsWindowConfig? LastOpenedWindowInfo { get; private set; }

    public void Init(Action<ItemConfig> select)
    {
        m_CloseButton.OnClick.ReplaceAll(Close);
        m_SortController.Init(SortInfo.PriceByAscending, (SortInfo.PriceByAscending, m_SortToggles[0]), (SortInfo.PriceByDescending, m_SortToggles[1]));
        m_FilterController.Init(FilterInfo.All, ConfigureNoItemsPanel,
            (FilterInfo.All, m_FilterToggles[0]), (FilterInfo.Purchased, m_FilterToggles[1]), (FilterInfo.NotPurchased, m_FilterToggles[2]));
        m_SortController.Configure(ApplyChoice);
        m_FilterController.Configure(ApplyChoice);
        ConfigureScrollPool(select);
    }

    private void ConfigureScrollPool(Action<ItemConfig> select)
    {
        m_Grid.PreInitialize(new Dictionary<Type, Func<PooledView>> { [typeof(ItemPanelView)] = () => new ItemPanelView() }, InitItemPanel, 8);

        void InitItemPanel(PooledView view) => ((ItemPanelView)view).Init(select);
    }

    private void ConfigureNoItemsPanel(bool isContainingItems)
    {
        m_NoItemsPanel.SetActive(!isContainingItems);
        m_NoItemsText.Content = m_FilterToggles[1].IsOn ? m_NoItemsMyItemsText : m_NoItemsShopText;
    }

    /// <summary>The next list begins with all of its things, from the cheapest.</summary>
    public void Reset() => (m_IsFresh, m_AboutLocks.Alpha) = (true, 0);

    /// <summary>Fills the window. `groupIcon` stands there while nothing is current. Who comes back to a list goes on at the same place.</summary>
    public void ConfigureWindow(ItemsWindowConfig config, IReadOnlyList<ItemConfig> items, ItemConfig? current, Sprite? groupIcon, SKColor light)
    {
        LastOpenedWindowInfo = config;
        var (type, group) = config;
        string Text(string key) => ItemsConstants.LocalizeGroupText(type, group, key);
        m_Title.Content = ItemsConstants.LocalizeItemText(type, group, group);
        SetFilterTogglesText(Text("my"), Text("sale"));
        SetNoItemsPanelText(Text("not_owned"), Text("bought_everything"));
        m_NoFilteredItemsIcon.Sprite = groupIcon;
        // The head shows it then.
        m_NoFilteredItemsIcon.Node.Parent!.SetActive(current != null);

        var height = items[0].IsPlace() ? PlaceHeight : HeadHeight;
        SetWindowBackgroundSize(height);
        m_Grid.ElementSize = ItemPanelView.HeightOf(items[0]);
        ConfigureCurrentItem(current);
        m_Head.Picture = current?.InHead(Canvas.Units.X, height) ?? groupIcon.InHead(light, Canvas.Units.X, height, isBust: type == ItemsConstants.NftName);

        m_LastOpenedItems = CleanAndOrderItemList(items);
        m_Currency = items[0].Currency;
        UpdateCurrencyValue();
        if (m_IsFresh) ApplyDefaultSortAndFilter();
        else m_Grid.Replace(ApplyLast());
        m_IsFresh = false;
    }

    private void SetFilterTogglesText(string myItemsText, string shopText) =>
        (m_FilterTexts[1].Content, m_FilterTexts[2].Content) = (myItemsText, shopText);

    private void SetNoItemsPanelText(string myItemsText, string shopText) => (m_NoItemsMyItemsText, m_NoItemsShopText) = (myItemsText, shopText);

    private void SetWindowBackgroundSize(float height)
    {
        m_Head.Node.AtTop(height);
        m_Content.Fills(Look.Margin, height + Look.Gap, Look.Margin);
    }

    private void ConfigureCurrentItem(ItemConfig? current)
    {
        m_CurrentName.Content = current?.LocalizedItemName ?? "";
        m_OfferParticles.Node.SetActive(current is { Data.IsOfOffer: true });
    }

    /// <summary>The player has just bought it.</summary>
    public void Celebrate(ItemConfig item)
    {
        if (m_Grid.GetActiveElements().FirstOrDefault(view => view.Data == item) is { } view) Celebration.Middle(view.Node);
    }

    /// <summary>Things that can be seen, those of offers first.</summary>
    private static List<PooledData> CleanAndOrderItemList(IReadOnlyList<ItemConfig> items) =>
        [.. items.Where(item => !item.Data.IsHidden).OrderBy(item => !item.Data.IsOfOffer ? 2 : item.Data.IsPurchased ? 1 : 0)];

    /// <summary>Called with each change of money or coins: prices change their colour.</summary>
    public void UpdateCurrencyValue()
    {
        if (m_Currency == null) return;
        m_Balance.Show(m_Currency);
        var affordable = m_LastOpenedItems.Cast<ItemConfig>().Count(item => m_Currency.Missing(item.Data.Price) <= 0);
        if (affordable == m_Affordable) return;
        m_Affordable = affordable;
        m_Grid.Refresh();
    }

    private void ApplyDefaultSortAndFilter() => Arrange(m_SortController.ApplyDefault(m_FilterController.ApplyDefault(m_LastOpenedItems)));
    private void ApplyChoice() => Arrange(ApplyLast());
    private List<PooledData> ApplyLast() => m_SortController.ApplyLast(m_FilterController.ApplyLast(m_LastOpenedItems));

    private void Arrange(List<PooledData> items)
    {
        m_Locked.SetActive(items.Cast<ItemConfig>().Any(item => item.IsLocked));
        m_Grid.Initialize(items);
    }

    /// <summary>Locks are explained while one is in sight. The room for it stays: nothing hops while the list moves.</summary>
    void ILateUpdate.LateUpdate()
    {
        var step = (float)Runtime.FrameTime / SecondsToFade;
        m_AboutLocks.Alpha = Math.Clamp(m_AboutLocks.Alpha + (m_Grid.GetActiveElements().Any(IsLockInSight) ? step : -step), 0, 1);

        bool IsLockInSight(PooledView view) =>
            view is ItemPanelView { Config.IsLocked: true, Padlock: var padlock }
            && m_Grid.Node.Rect.Contains(m_Grid.Node.FromWorld(padlock.ToWorld(padlock.Rect.Center)));
    }
}
