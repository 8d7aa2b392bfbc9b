using App.Core.Alerts;
using App.Core.Raid;
using App.Core.SkipIt;
using App.Core.UI;
using Material.Icons;

namespace App.Core.Businesses;

public sealed partial class BusinessesView
{
    private const float FigureSize = 100, ListFromTop = TopBar.Below + 250;
    /// <summary>The height of the longest list that ends, with its button, above the houses of the street.</summary>
    private const float HighestAboveHouses = 2290 - ListFromTop - Look.MainButton - 36;

    private readonly Text m_Income, m_Count, m_BoostInProgress, m_BoostTime;
    private readonly Button m_Create;
    private readonly Node m_Panels, m_Empty, m_BoostTimer, m_BoostArrow;
    private readonly SkipItButton m_BoostButton;
    private readonly RaidPanel m_RaidPanel;
    private readonly ScrollView m_Scroll;
    private readonly AlertBadge m_AlertBadge;

    public BusinessesView()
    {
        Kit.Screen(Node);
        Node.Holding(
            new Node("Town").Fills().As(out var town).Holding(
                Kit.Picture(new GlowSprite(Look.Violet.WithAlpha(120)), 1700).Named("Moonlight").At(1, 0, 560, 180),
                Kit.Picture(new StarsSprite(), 0).Named("Stars").AtTop(400, 1590),
                new Street(moonlit: 90).Node.AtTop(830, Street.Top)),
            new TopBar().Node,

            Kit.Row(Look.Gap,
                Kit.Column(0,
                    Kit.Text(Look.Label).Says("business", "business/all_per_hour"),
                    Kit.Row(30,
                        Kit.Text(out m_Income, Look.Figure.At(FigureSize)),
                        Kit.Icon(MaterialIconKind.TrendingUp, 90, Look.Green).As(out m_BoostArrow),
                        Kit.Space()))
                .Wide(0).Grow(),
                Kit.Column(14,
                    Kit.Text(out m_Count, Look.Label.In(Look.Text), align: TextAlign.Right),
                    (m_BoostButton = new SkipItButton(BusinessIncomeView.BoostStyle with { Height = Look.SmallestTap },
                        textSize: 46)
                    { IsTicketEnough = true }).Node.Named("Boost"),
                    Kit.Well(
                        Kit.Text(out m_BoostInProgress, Look.Caption.In(Look.Green)).Grow(),
                        Kit.Text(out m_BoostTime, Look.Caption.In(Look.Gold)))
                        .High(Look.SmallestTap)
                        .As(out m_BoostTimer))
                .Wide(430)).Named("Head").AtTop(230, TopBar.Below, 60),

            // The button follows the last business; where they do not all fit, it stays while they scroll.
            Kit.Column(0,
                Kit.List(out m_Scroll, out var content, 24, new Edges(Look.Margin, 20, Look.Margin, 32)),
                Kit.Column(0, new Edges(Look.Margin, 0, Look.Margin, 36),
                    Kit.Button(out m_Create, ButtonStyle.Buy, icon: MaterialIconKind.Plus).Named("Create").Says("business", "open_business")).Named("Foot"))
            .Named("Businesses").AtTop(0, ListFromTop).FitsHeight().As(out var businesses));

        businesses.Attach(new LayoutItem { MaxHeight = Canvas.Units.Y - ListFromTop - MainCanvasBottomPanelView.Height });
        m_Scroll.FadeEdges(0);
        // The town is seen only below a short list: between the cards of a long one it would look like dirt.
        m_Scroll.OnChanged.Add(_ => town.SetActive(content.Height <= HighestAboveHouses));
        content.Holding(
            (m_RaidPanel = new RaidPanel("fine_business", "business")).Node,
            Kit.Card(
                Kit.Row(0, Align.Center, Kit.Picture(AssetCatalog.Picture("business_small_textile").OnStage(), 420)),
                Kit.Paragraph(Look.Heading).Says("business", "business/none"),
                Kit.Paragraph(Look.Body).Says("business", "business/none_text")).Named("Empty").As(out m_Empty),
            Kit.Column(24).Named("Panels").As(out m_Panels));
        m_Create.Node.Add((m_AlertBadge = new AlertBadge(showsAvailable: false)).Node.Free().At(1, 1, 10, 16));
    }
}
