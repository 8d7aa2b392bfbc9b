using Material.Icons;
using SkiaSharp;

namespace App.Core.Investments.Market;

public abstract partial class MarketView
{
    private const float CardHeight = 386, StripHeight = 132, StripTop = CardHeight + 62, ListTop = StripTop + StripHeight + 18;

    private readonly ScrollView m_List, m_SortStrip;
    private readonly ToggleGroup m_SortGroup = new() { AllMayBeOff = true };
    private readonly Text m_Value, m_Gain;
    private readonly Node m_GainArrow, m_Nothing;
    protected readonly Node Card, Pills, Rows, Panels;
    protected readonly Toggle[] FilterToggles, SortToggles;

    /// `glow` fills the card that shines, `nothingHeld` tells a newcomer how to begin. Each sort is there twice: rising, then falling. `besideTotal`: room for a picture on the card.
    protected MarketView(Fill glow, string title, string nothingHeld, float filterWidth, string[] filters, string[] sorts, float besideTotal = 0)
    {
        Node.Fills();
        Node.Holding(
            Kit.List(out m_List, out Rows, 22).Fills(0, ListTop),
            Kit.Frame(glow, Look.CardRadius).Named("Total").AtTop(CardHeight, 38, Look.Margin).As(out Card),
            new Node("Sorts").As(out var strip),
            Kit.Segments(out FilterToggles, [.. filters.Select(filter => Kit.Text(Look.Label, align: TextAlign.Center).Says("investments", filter))])
                .Named("Filters").Sized(filterWidth, StripHeight).At(0, 1, Look.Margin, -StripTop));

        for (var i = 0; i < FilterToggles.Length; i++) FilterToggles[i].Node.Name = $"Filter {i + 1}";
        var card = Card.Get<Panel>()!;
        (card.Rim, card.Shadow, card.Glow) = (0.6f, Shadow.Of(glow.From), SKColors.White.WithAlpha(50));
        Card.Holding(
            Kit.Column(0,
                Kit.Text(Look.Label.In(Look.Text.WithAlpha(200))).Says("investments", title),
                Kit.Text(out m_Value, Look.Figure).Named("Value")).Fills(59, 34, 59 + besideTotal, 140),
            Kit.Row(24,
                Pill(Kit.Icon(MaterialIconKind.TrendingUp, 54, Look.Green).As(out m_GainArrow), Kit.Text(out m_Gain, Look.Label.In(Look.Green)).Named("Gain"))).As(out Pills).AtBottom(100, 34, 40));

        Rows.Get<Line>()!.Padding = new Edges(Look.Margin, 20, Look.Margin, 80);
        Rows.Holding(
            Kit.Column(22).Named("Panels").As(out Panels),
            Kit.Column(Look.Gap, new Edges(60, 130, 60, 0),
                Kit.Row(0, Align.Center, Kit.Tile(MaterialIconKind.ChartLine, glow, 300)),
                Kit.Paragraph(out _, Look.Label).Says("investments", nothingHeld)).Named("Nothing").Hidden().As(out m_Nothing));

        strip.AtTop(StripHeight, StripTop);
        strip.OffsetMin = strip.OffsetMin with { X = Look.Margin + filterWidth + 20 };
        strip.Attach(new Mask());
        strip.Attach(m_SortGroup);
        var content = strip.Add(new Node("Content").Fills());
        content.Attach(new Line(Axis.Horizontal) { Spacing = 20, Padding = new Edges(0, 0, Look.Margin, 0), AlignAcross = Align.Center });
        content.Attach(new FitContent { Horizontally = true, Vertically = false });
        m_SortStrip = strip.Attach(new ScrollView { Content = content, Viewport = strip, Horizontal = true, Vertical = false });
        SortToggles = [.. from sort in sorts from isRising in new[] { true, false } select AddSort(content, sort, isRising)];
    }

    public static Node Pill(params ReadOnlySpan<Node> content)
    {
        var pill = Kit.Frame(new SKColor(0x10, 0x12, 0x40, 170), 50).Named("Pill").High(100);
        pill.Attach(new Line(Axis.Horizontal) { Padding = new Edges(30, 0, 36, 0), Spacing = 18, AlignAcross = Align.Center });
        return pill.Holding(content);
    }

    private Toggle AddSort(Node strip, string text, bool isRising)
    {
        var label = Kit.Row(14, Kit.Text(Look.Caption).Says("investments", text), Kit.Icon(isRising ? MaterialIconKind.ArrowUp : MaterialIconKind.ArrowDown, 44, Look.Dim).As(out var arrow));
        var sort = new SortToggle(label);
        strip.Add(sort.Node.Named(text + (isRising ? " up" : " down")));
        sort.Toggle.OnChanged.Add(isOn => arrow.Get<Image>()!.Color = isOn ? Look.Text : Look.Dim);
        sort.Toggle.Group = m_SortGroup;
        return sort.Toggle;
    }
}
