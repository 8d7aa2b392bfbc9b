using Material.Icons;

namespace App.Core.Items;

/// The things of one group, under the one that the player shows.
public sealed class ItemsWindowView : WindowView
{
    private const float HeadHeight = 800, PlaceHeight = 980;

    private readonly Panel m_Head;
    private readonly Text m_Title, m_CurrentName, m_Balance;
    private readonly Image m_CurrencyIcon;
    private readonly Button m_CloseButton;
    private readonly Text[] m_FilterTexts;
    private readonly Toggle[] m_FilterToggles, m_SortToggles;
    private readonly Node m_Content, m_NoItemsPanel;
    private readonly Text m_NoItemsText, m_ToSaleText;
    private readonly Button m_ToSale;
    private readonly PooledScrollRectController m_Grid = new(2, 32, new Edges(0, 12, 0, 80));
    private readonly PooledSortController m_SortController = new();
    private readonly PooledFilterController m_FilterController = new();
    private List<PooledData> m_LastOpenedItems = [];
    private int m_Affordable;
    private IItemCurrency? m_Currency;
    private bool m_IsFresh;

    public ItemsWindowView(string name)
    {
        var filters = new Node[3];
        m_FilterTexts = new Text[3];
        for (var i = 0; i < 3; i++) filters[i] = Kit.Text(out m_FilterTexts[i], Look.Label, align: TextAlign.Center);
        Kit.Page(Node.Named(name), Look.Violet,
            Kit.Row(28,
                Kit.Title(Kit.Text(out m_Title, Look.Title), Kit.Text(out m_CurrentName, Look.Value)).Wide(0).Grow(),
                Kit.Pill(Kit.Picture(out m_CurrencyIcon, null, 84), Kit.Text(out m_Balance, Look.Label.In(Look.Text)).Named("Balance")).Named("Money").High(112)),
            out m_CloseButton, out m_Head, HeadHeight,
            Kit.Row(36,
                Kit.Segments(out m_FilterToggles, filters).Named("Filter").Wide(0).Grow(),
                Kit.Segments(out m_SortToggles, Icon(MaterialIconKind.SortAscending), Icon(MaterialIconKind.SortDescending)).Named("Sort").Wide(390)),
            new Node("Grid").Grow().Holding(
                m_Grid.Node.Fills(),
                Kit.Column(60, new Edges(60, 260, 60, 0),
                    Kit.Paragraph(out m_NoItemsText, Look.Heading.In(Look.Dim)),
                    Kit.Button(out m_ToSale, out m_ToSaleText, ButtonStyle.Brand).Named("To sale")).Named("Nothing").Hidden().As(out m_NoItemsPanel).Fills()));

        m_Content = Node.Children[1];
        for (var i = 0; i < m_FilterToggles.Length; i++) m_FilterToggles[i].Node.Name = $"Filter {i + 1}";
        for (var i = 0; i < m_SortToggles.Length; i++) m_SortToggles[i].Node.Name = $"Sort {i + 1}";

        static Node Icon(MaterialIconKind icon) => new Node("Icon").Holding(Kit.Icon(icon, 62, Look.Text).At(0.5f, 0.5f));
    }

    /// The last one that was shown.
    public string? Group { get; private set; }

    public void Init(Action<ItemConfig> select)
    {
        m_CloseButton.OnClick.Set(Close);
        m_ToSale.OnClick.Set(() => m_FilterToggles[2].IsOn = true);
        m_SortController.Init(SortInfo.PriceByAscending, (SortInfo.PriceByAscending, m_SortToggles[0]), (SortInfo.PriceByDescending, m_SortToggles[1]));
        m_FilterController.Init(FilterInfo.All, isAnyLeft => m_NoItemsPanel.SetActive(!isAnyLeft),
            (FilterInfo.All, m_FilterToggles[0]), (FilterInfo.Purchased, m_FilterToggles[1]), (FilterInfo.NotPurchased, m_FilterToggles[2]));
        m_SortController.Configure(() => ApplyLastSortAndFilter(isBack: false));
        m_FilterController.Configure(() => ApplyLastSortAndFilter(isBack: false));
        m_Grid.PreInitialize(new Dictionary<Type, Func<PooledView>> { [typeof(ItemPanelView)] = () => new ItemPanelView() }, view => ((ItemPanelView)view).Init(select), 8);
    }

    /// The next list begins with all of its things, from the cheapest.
    public void Reset() => m_IsFresh = true;

    /// `face` stands for the group while the player shows none. `isBack`: he only looked at a thing, and goes on where he was.
    public void Show(string group, IReadOnlyList<ItemConfig> items, ItemConfig? current, ItemConfig? face, bool isBack = false)
    {
        Group = group;
        var type = items[0].TypeName;
        string Text(string key) => type == ItemsConstants.NftName ? TranslationManager.TranslateRaw($"nft/{key}", "items_nft_localization") : ItemsConstants.LocalizeItemText(type, group, $"{group}/{key}");
        m_Title.Content = ItemsConstants.LocalizeItemText(type, group, group);
        m_CurrentName.Content = current?.LocalizedItemName ?? "";
        var height = items[0].IsPlace() ? PlaceHeight : HeadHeight;
        m_Head.Node.AtTop(height);
        m_Content.Fills(Look.Margin, height + Look.Gap, Look.Margin);
        m_Head.Picture = (current ?? face)?.InHead(Canvas.Units.X, height, isDream: current == null);
        m_Grid.ElementSize = ItemPanelView.HeightOf(items[0]);
        (m_FilterTexts[0].Content, m_FilterTexts[1].Content, m_FilterTexts[2].Content) = (TranslationManager.TranslateRaw("items/all", ItemsConstants.LocalizationKey), Text("my"), Text("sale"));
        m_ToSaleText.Content = m_FilterTexts[2].Content;
        (m_NotOwned, m_BoughtEverything) = (Text("not_owned"), Text("bought_everything"));

        // What an offer brings stands first.
        m_LastOpenedItems = [.. items.Where(item => !item.Data.IsHidden).OrderBy(item => !item.Data.IsOfOffer ? 2 : item.Data.IsPurchased ? 1 : 0)];
        m_Currency = items[0].Currency;
        UpdateBalance();

        if (m_IsFresh) Fill(m_SortController.ApplyDefault(m_FilterController.ApplyDefault(m_LastOpenedItems)));
        else ApplyLastSortAndFilter(isBack);
        m_IsFresh = false;
    }

    /// With more money, more can be bought.
    public void UpdateBalance()
    {
        if (m_Currency == null) return;
        (m_Balance.Content, m_CurrencyIcon.Sprite) = (m_Currency.Balance, m_Currency.Icon);
        var affordable = m_LastOpenedItems.Cast<ItemConfig>().Count(item => m_Currency.Missing(item.Data.Price) <= 0);
        if (affordable == m_Affordable) return;
        m_Affordable = affordable;
        m_Grid.Refresh();
    }

    private string m_NotOwned = "", m_BoughtEverything = "";

    private void ApplyLastSortAndFilter(bool isBack) => Fill(m_SortController.ApplyLast(m_FilterController.ApplyLast(m_LastOpenedItems)), isBack);

    private void Fill(List<PooledData> items, bool isBack = false)
    {
        m_NoItemsText.Content = m_FilterToggles[1].IsOn ? m_NotOwned : m_BoughtEverything;
        m_ToSale.Node.SetActive(m_FilterToggles[1].IsOn);
        if (isBack) m_Grid.Replace(items);
        else m_Grid.Initialize(items);
    }
}
