using Material.Icons;

namespace App.Core.Items;

/// <summary>The things of one group, under the one that the player shows.</summary>
public sealed class ItemsWindowView : WindowView
{
    private const float HeadHeight = 900, PlaceHeight = 1040;

    private readonly Panel m_Head;
    private readonly Text m_Title, m_CurrentName, m_Count;
    private readonly Image m_Cup;
    private readonly Tooltip m_AboutCup = new();
    private readonly ItemBalance m_Balance = new();
    private readonly Button m_CloseButton;
    private readonly Text[] m_FilterTexts;
    private readonly Toggle[] m_FilterToggles, m_SortToggles;
    private readonly Node m_Content, m_NoItemsPanel;
    private readonly Text m_NoItemsText, m_ToSaleText;
    private readonly Image m_NoItemsPicture;
    private readonly Button m_ToSale, m_Begin;
    private readonly Text m_BeginName, m_BeginPrice;
    private readonly PooledScrollRectController m_Grid = new(2, 32, new Edges(0, 12, 0, 80));
    private readonly PooledSortController m_SortController = new();
    private readonly PooledFilterController m_FilterController = new();
    private List<PooledData> m_LastOpenedItems = [];
    private string m_NotOwned = "", m_BoughtEverything = "";
    private int m_Affordable;
    private IItemCurrency? m_Currency;
    private ItemConfig? m_First;
    private bool m_IsFresh;

    public ItemsWindowView(string name)
    {
        var filters = new Node[3];
        m_FilterTexts = new Text[3];
        for (var i = 0; i < 3; i++) filters[i] = Kit.Text(out m_FilterTexts[i], Look.Label, align: TextAlign.Center);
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
                Kit.Segments(out var sorts, Icon(MaterialIconKind.SortAscending), Icon(MaterialIconKind.SortDescending)).Named("Sorts").Wide(320)),
            new Node("Grid").Grow().Holding(
                m_Grid.Node.Fills(),
                Kit.Column(44, new Edges(60, 60, 60, 0),
                    Kit.Row(0, Align.Center, Kit.Picture(out m_NoItemsPicture, null, 680)),
                    Kit.Paragraph(out m_NoItemsText, Look.Heading.In(Look.Dim)),
                    Kit.Button(out m_ToSale, out m_ToSaleText, ButtonStyle.Brand).Named("To sale")).Named("Nothing").Hidden().As(out m_NoItemsPanel).Fills()));

        sorts[0].Node.Name = "price ↑";
        sorts[1].Node.Name = "price ↓";
        m_SortToggles = sorts;

        m_Head.Node.Add(Kit.Row(0, Align.End, Kit.Pill(
            Kit.Picture(out m_Cup, Kit.Sprite(MaterialIconKind.Trophy), 60),
            Kit.Text(out m_Count, Look.Label)).Named("Cup").High(112).As(out var cup))).AtTop(112, 244, Look.Margin);
        cup.Attach(new Button()).OnClick.Set(m_AboutCup.RevealTooltip);
        m_Head.Node.Add(m_AboutCup.Node).Sized(760, 100).At(1, 1, -Look.Margin, -374);

        // Who owns none is shown how to begin.
        m_Head.Node.Add(Kit.Row(0, Align.Center, Kit.Pill(
            ItemPictures.Plus(104),
            Kit.Column(0,
                Kit.Text(Look.Caption).Says(ItemsConstants.LocalizationKey, "items/begin"),
                Kit.Row(24,
                    Kit.Text(out m_BeginName, Look.Value).Named("Name"),
                    Kit.Text(out m_BeginPrice, Look.Value).Named("Price"))))
                .Named("Begin")
                .As(out var begin)).AtBottom(146, 24));
        m_Begin = begin.Attach(new Button());

        m_Content = Node.Children[1];
        for (var i = 0; i < m_FilterToggles.Length; i++) m_FilterToggles[i].Node.Name = $"Filter {i + 1}";

        static Node Icon(MaterialIconKind kind) => new Node("Icon").Holding(Kit.Icon(kind, 64, Look.Dim).At(0.5f, 0.5f));
    }

    /// <summary>The last one that was shown.</summary>
    public string? Group { get; private set; }

    public void Init(Action<ItemConfig> select)
    {
        m_CloseButton.OnClick.Set(Close);
        m_ToSale.OnClick.Set(() => m_FilterToggles[2].IsOn = true);
        m_Begin.OnClick.Set(() => { if (m_First != null) select(m_First); });
        m_SortController.Init(SortInfo.PriceByAscending, (SortInfo.PriceByAscending, m_SortToggles[0]), (SortInfo.PriceByDescending, m_SortToggles[1]));
        m_FilterController.Init(FilterInfo.All, isAnyLeft => m_NoItemsPanel.SetActive(!isAnyLeft),
            (FilterInfo.All, m_FilterToggles[0]), (FilterInfo.Purchased, m_FilterToggles[1]), (FilterInfo.NotPurchased, m_FilterToggles[2]));
        m_SortController.Configure(() => ApplyLastSortAndFilter(isBack: false));
        m_FilterController.Configure(() => ApplyLastSortAndFilter(isBack: false));
        m_Grid.PreInitialize(
            new Dictionary<Type, Func<PooledView>> { [typeof(ItemPanelView)] = () => new ItemPanelView() },
            view => ((ItemPanelView)view).Init(select),
            8);
    }

    /// <summary>The next list begins with all of its things, from the cheapest.</summary>
    public void Reset() => m_IsFresh = true;

    /// <summary>
    /// `shown` stands in the head with how far the group is, or, in place of none, the `first` to buy.
    /// `isBack`: the player only looked at a thing, and goes on at the same place.
    /// </summary>
    public void ConfigureWindow(string group, IReadOnlyList<ItemConfig> items, ItemConfig? shown, ItemConfig? first, bool isBack = false)
    {
        Group = group;
        var type = items[0].TypeName;
        string Text(string key) => ItemsConstants.LocalizeGroupText(type, group, key);
        m_Title.Content = ItemsConstants.LocalizeItemText(type, group, group);
        m_CurrentName.Content = shown?.LocalizedItemName ?? "";
        m_First = shown == null ? first : null;
        var height = items[0].IsPlace() ? PlaceHeight : HeadHeight;
        m_Head.Node.AtTop(height);
        m_Content.Fills(Look.Margin, height + Look.Gap, Look.Margin);
        m_Head.Picture = (shown ?? first)?.InHead(Canvas.Units.X, height, isOffered: shown == null);
        m_Grid.ElementSize = ItemPanelView.HeightOf(items[0]);
        (m_FilterTexts[0].Content, m_FilterTexts[1].Content, m_FilterTexts[2].Content) =
            (TranslationManager.TranslateRaw("items/all", ItemsConstants.LocalizationKey), Text("my"), Text("sale"));
        m_ToSaleText.Content = Text("see");
        (m_NotOwned, m_BoughtEverything) = (Text("not_owned"), Text("bought_everything"));

        // What an offer brings stands first.
        m_LastOpenedItems = [.. items.Where(item => !item.Data.IsHidden).OrderBy(item => !item.Data.IsOfOffer ? 2 : item.Data.IsPurchased ? 1 : 0)];
        m_Currency = items[0].Currency;
        ShowCount();
        UpdateCurrencyValue();

        if (m_IsFresh) Fill(m_SortController.ApplyDefault(m_FilterController.ApplyDefault(m_LastOpenedItems)));
        else ApplyLastSortAndFilter(isBack);
        m_IsFresh = false;
    }

    /// <summary>With more money, more can be bought.</summary>
    public void UpdateCurrencyValue()
    {
        if (m_Currency == null) return;
        var forSale = m_LastOpenedItems.Cast<ItemConfig>().Where(item => !item.Data.IsPurchased && !item.Data.IsOfOffer);
        m_Balance.Show(m_Currency, forSale.Select(item => item.Data.Price).DefaultIfEmpty(1).Min());
        ShowFirst();
        var affordable = m_LastOpenedItems.Cast<ItemConfig>().Count(item => m_Currency.CanPay(item.Data.Price));
        if (affordable == m_Affordable) return;
        m_Affordable = affordable;
        m_Grid.Refresh();
    }

    /// <summary>The cup is the player's with the last of them; what an offer shows does not count.</summary>
    private void ShowCount()
    {
        var items = m_LastOpenedItems.Cast<ItemConfig>().Select(item => item.Data);
        var (owned, total) = (items.Count(item => item.IsPurchased), items.Count(item => item.IsPurchased || !item.IsOfOffer));
        m_Count.Content = $"{owned}/{total}";
        m_AboutCup.SetTooltipText(TranslationManager.TranslateRaw(owned == total ? "items/cup_won" : "items/cup", ItemsConstants.LocalizationKey));
        m_Cup.Color = m_Count.Color = owned == total ? Look.Gold : Look.Text.WithAlpha(200);
    }

    private void ShowFirst()
    {
        m_Begin.Node.SetActive(m_First != null);
        if (m_First == null) return;
        (m_BeginName.Content, m_BeginPrice.Content) = (m_First.LocalizedItemName, m_First.Currency.Tell(m_First.Data.Price));
        m_BeginPrice.Color = m_First.Currency.CanPay(m_First.Data.Price) ? Look.Green : Look.Red;
    }

    /// <summary>Where nothing is owned, the dearest thing lies in the dusk; where everything is, stands a cup.</summary>
    private void ShowDream()
    {
        var dream = m_FilterToggles[1].IsOn ? m_LastOpenedItems.Cast<ItemConfig>().MaxBy(item => item.Data.Price)?.Alone() : null;
        (m_NoItemsPicture.Sprite, m_NoItemsPicture.Color) =
            dream != null ? (dream, ItemPictures.Dream) : (AssetCatalog.Picture("trophy"), SkiaSharp.SKColors.White);
    }

    private void ApplyLastSortAndFilter(bool isBack) => Fill(m_SortController.ApplyLast(m_FilterController.ApplyLast(m_LastOpenedItems)), isBack);

    private void Fill(List<PooledData> items, bool isBack = false)
    {
        m_NoItemsText.Content = m_FilterToggles[1].IsOn ? m_NotOwned : m_BoughtEverything;
        m_ToSale.Node.SetActive(m_FilterToggles[1].IsOn);
        ShowDream();
        if (isBack) m_Grid.Replace(items);
        else m_Grid.Initialize(items);
    }
}
