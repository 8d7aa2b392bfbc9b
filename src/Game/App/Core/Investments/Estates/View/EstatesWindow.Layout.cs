using System.Numerics;
using App.Core.Currency;
using Material.Icons;
using SkiaSharp;

namespace App.Core.Investments.Estates;

public sealed partial class EstatesWindow
{
    private const float HeadHeight = 130, HeadTop = 62, TabsTop = HeadTop + HeadHeight + 24, TabsHeight = 132;
    private const float FilterWidth = 780;
    /// <summary>The upper edge of the map and of the list.</summary>
    private const float PageTop = TabsTop + TabsHeight + 24;

    private static readonly SKColor s_sea = new(0x17, 0x5A, 0x96), s_shore = new(0x0E, 0x2C, 0x58);

    private readonly Button m_Close;
    private readonly Text m_Title;
    private readonly Image m_Flag;
    private readonly Toggle[] m_BottomToggles, m_MainToggles;
    private readonly SortStrip<EstateInfo> m_Sorts = new SortStrip<EstateInfo>("investments", FilterWidth + 24)
        .By("sort/price", estate => estate.Estate.Price, startsAscending: true);
    private readonly Node m_MapPage, m_MapsParent, m_ListPage, m_NoneOwned, m_AllOwned;
    private readonly HoldHandler m_ZoomIn, m_ZoomOut;
    private readonly ScrollView m_Scroll;
    private readonly EstateBuyPanel m_BuyPanel;
    private readonly EstateInfoPanel m_InfoPanel;

    public EstatesWindow()
    {
        var blocker = new Node("Blocker").Fills().Hidden();
        blocker.Attach(new Image { Alpha = 0, CatchesTaps = true });
        blocker.Attach(new Button()).OnClick.ReplaceAll(CloseSheets);
        (m_BuyPanel, m_InfoPanel) = (new EstateBuyPanel(blocker), new EstateInfoPanel(blocker));
        Node.Named("EstatesWindow").Stretch();
        Node.Attach(new Panel { Fill = new Fill(s_shore, new SKColor(0x0A, 0x16, 0x36)), Glow = s_sea.WithAlpha(190), CatchesTaps = true });
        Node.Holding(
            new Node("Map").Fills().As(out m_MapPage).Holding(
                Kit.Picture(new GlowSprite(s_sea.WithAlpha(230)), 2700).Named("Sea").At(0.5f, 0.5f, 0, 60),
                new Node("Room").Fills(0, PageTop).Holding(
                    new Node("Maps").Fills().As(out m_MapsParent),
                    ZoomButton(MaterialIconKind.Plus, out m_ZoomIn).Named("Zoom in").At(1, 0, -Look.Margin, 220),
                    ZoomButton(MaterialIconKind.Minus, out m_ZoomOut).Named("Zoom out").At(1, 0, -Look.Margin, Look.Margin)),
                // What was moved to the north fades behind the head.
                Kit.Frame(new Fill(s_shore, s_shore.WithAlpha(0)), 0).Named("Shade").AtTop(PageTop + 60)),

            new Node("List").Fills(0, PageTop).Hidden().As(out m_ListPage).Holding(
                Kit.Row(24,
                    Kit.Segments(out m_MainToggles, Label("estate/all"), Label("estate/mine"), Label("estate/on_sale")).Named("Filter").Wide(FilterWidth),
                    m_Sorts.Node.Wide(0).Grow()).Named("Choice").AtTop(132, 0, Look.Margin),
                Kit.List(out m_Scroll, out var panels, 24, new Edges(Look.Margin, 16, Look.Margin, 80)).Fills(0, 160),
                Kit.Nothing(AssetCatalog.Picture("street-plot"), None("estate/none_owned")).AtTop(1200, 300, 60).As(out m_NoneOwned),
                Kit.Nothing(AssetCatalog.Picture("trophy"), None("estate/all_owned")).AtTop(1200, 300, 60).As(out m_AllOwned)),

            Kit.Row(32,
                Kit.Picture(out m_Flag, null, 124),
                Kit.Text(out m_Title, Look.Title).Named("Title").Wide(0).Grow(),
                Kit.RoundButton(out m_Close, MaterialIconKind.Close, Look.PlainFill, Look.Text).Named("Close"))
                .Named("Head")
                .AtTop(HeadHeight, HeadTop, Look.Margin),
            Kit.Row(Look.Gap,
                Kit.Segments(out m_BottomToggles, Label("estate/map"), Label("estate/list")).Named("Pages").Wide(0).Grow(),
                Kit.Pill(
                    Kit.Tile(MaterialIconKind.Dollar, Look.GreenFill, 96),
                    Kit.Text(out var balance, Look.Heading).Grow())
                    .Named("Money")
                    .High(TabsHeight)
                    .Wide(0)
                    .Grow()).AtTop(TabsHeight, TabsTop, Look.Margin),

            blocker,
            m_BuyPanel.Node,
            m_InfoPanel.Node);

        m_Panels = new(panels, () => new EstatePanel());
        m_ListPage.Attach(new Horizon(PageTop));
        Node.Attach(new SoftCurrencyView(balance));

        static Node Label(string key) => Kit.Text(Look.Label, align: TextAlign.Center).Says("estates", key);
        static Node None(string key) => Kit.Paragraph(Look.Heading.In(Look.Dim)).Says("estates", key);
    }

    private static Node ZoomButton(MaterialIconKind icon, out HoldHandler hold)
    {
        var node = Kit.RoundButton(out _, icon, Look.PlainFill, Look.Text, 130);
        hold = node.Attach(new HoldHandler());
        return node;
    }
}
