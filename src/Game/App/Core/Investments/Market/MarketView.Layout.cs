/*
 * Builds the node tree of a market's screen once, in the constructor: the list fills the space
 * under a card with the total and a strip of filters and sorting. Nodes that change later are kept
 * in fields, which the other half of the class fills through ShowTotal, ShowBest and ShowNothing.
 * Handlers are not connected here; Init does that, and Reset puts the controls to their first
 * state.
 */
using Material.Icons;
using SkiaSharp;

namespace App.Core.Investments.Market;

public abstract partial class MarketView<T>
{
    protected const float CardHeight = 386;
    /// <summary>
    /// The picture on the card reaches Rise above its top edge. ShowBest adds the same Rise to each
    /// y, so places are still counted from the card's own top.
    /// </summary>
    private const float PillHeight = 120, Rise = 70;
    /// <summary>
    /// Each position follows from the one above it: the strip begins at 62 + 386 + 24 = 472, and
    /// the list at 472 + 132 + 18 = 622.
    /// </summary>
    private const float CardTop = 62, StripHeight = 132, StripTop = CardTop + CardHeight + 24, ListTop = StripTop + StripHeight + 18, BesideFilter = 20;

    private readonly ScrollView m_List;
    private readonly Text m_Value, m_Gain;
    private readonly Node m_GainArrow, m_Nothing;
    private readonly Image m_Best;
    protected readonly Node Card, Pills, Rows, Panels;
    protected readonly Toggle[] FilterToggles;
    protected readonly SortStrip<T> Sorts;

    /// <summary>
    /// `glow` fills the card that shines. `nothingHeld` stands in an empty list, below a picture.
    /// `besideTotal`: room for the best holdings on the card.
    /// </summary>
    protected MarketView(Fill glow, string title, string nothingHeld, string picture, float filterWidth, string[] filters, float besideTotal)
    {
        Sorts = new SortStrip<T>("investments", filterWidth + BesideFilter);
        Node.Fills();
        Node.Holding(
            Kit.List(out m_List, out Rows, 22, new Edges(Look.Margin, 20, Look.Margin, 80)).Fills(0, ListTop),
            Kit.Frame(glow, Look.CardRadius).Named("Total").AtTop(CardHeight, CardTop, Look.Margin).As(out Card),
            Kit.Row(BesideFilter,
                Kit.Segments(out FilterToggles, [.. filters.Select(filter => Kit.Text(Look.Label, align: TextAlign.Center).Says("investments", filter))])
                    .Named("Filters")
                    .Wide(filterWidth),
                Sorts.Node.Wide(0).Grow()).Named("Choice").AtTop(StripHeight, StripTop, Look.Margin));

        // Names count from 1, while the filter action in Init gets the index from 0: "Filter 1"
        // calls filter(0).
        for (var i = 0; i < FilterToggles.Length; i++) FilterToggles[i].Node.Name = $"Filter {i + 1}";
        var card = Card.Get<Panel>()!;
        (card.Rim, card.Shadow, card.Glow) = (0.6f, Shadow.Of(glow.From), SKColors.White.WithAlpha(50));
        // The negative inset is what lets the picture rise out of the card. The right inset grows
        // by `besideTotal`, so that a long sum keeps clear of the holdings. The pills end 120 + 24
        // = 144 above the bottom edge, just under the 150 left free by the column.
        Card.Holding(
            Kit.Picture(out m_Best, null, 0).Named("Best").Fills(0, -Rise),
            Kit.Column(0,
                Kit.Text(Look.Label.In(Look.Text.WithAlpha(200))).Says("investments", title),
                Kit.Text(out m_Value, Look.Figure).Named("Value")).Fills(59, 30, 59 + besideTotal, 150),
            Kit.Row(24,
                Pill(Kit.Icon(MaterialIconKind.TrendingUp, 54, Look.Green).As(out m_GainArrow),
                    Kit.Text(out m_Gain, Look.Label.In(Look.Green)).Named("Gain"),
                    "investments/since_trade")).As(out Pills).AtBottom(PillHeight, 24, 40));

        Rows.Holding(
            Kit.Column(22).Named("Panels").As(out Panels),
            new Node("Place").High(1080).Hidden().As(out m_Nothing).Holding(
                Kit.Nothing(AssetCatalog.Picture(picture),
                    Kit.Paragraph(Look.Heading.In(Look.Dim)).Says("investments", nothingHeld)).AtTop(1080, 0, 60)));
    }

    /// <summary>A figure on the card, and below it what it counts.</summary>
    protected static Node Pill(Node icon, Node figure, string about) =>
        InvestmentsView.Pill(icon, Kit.Column(0, figure, Kit.Text(Look.Caption.In(Look.Text)).Says("investments", about))).High(PillHeight);
}
