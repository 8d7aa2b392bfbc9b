using App.Core.Alerts;
using App.Core.Raid;
using App.Core.UI;
using Material.Icons;

namespace App.Core.Businesses;

public sealed partial class BusinessesView
{
    private const float FigureSize = 100;

    private readonly Text m_Income, m_Count, m_BoostText, m_BoostInProgress, m_BoostTime;
    private readonly Button m_Create, m_BoostButton;
    private readonly Node m_Panels, m_Empty, m_BoostTimer, m_BoostArrow, m_AdIcon, m_TicketIcon;
    private readonly RaidPanel m_RaidPanel;
    private readonly ScrollView m_Scroll;
    private readonly AlertBadge m_AlertBadge;

    public BusinessesView()
    {
        Kit.Screen(Node);
        Node.Holding(
            Kit.Picture(out _, new GlowSprite(Look.Violet.WithAlpha(120)), 1700).Named("Moonlight").At(1, 0, 560, 180),
            new Street().Node.AtTop(830, 1906),
            new TopBar().Node,

            Kit.Row(Look.Gap,
                Kit.Column(0,
                    Kit.Text(Look.Label).Says("general", "income_per_hour"),
                    Kit.Row(30, Kit.Text(out m_Income, Look.Figure.At(FigureSize)), Kit.Icon(MaterialIconKind.TrendingUp, 90, Look.Green).As(out m_BoostArrow), Kit.Space()))
                .Wide(0).Grow(),
                Kit.Column(16,
                    Kit.Text(out m_Count, Look.Label.In(Look.Text), align: TextAlign.Right),
                    Kit.ButtonFrame(out m_BoostButton, new Fill(Look.Orange, Look.Pink, -45), Look.SmallestTap).Named("Boost").Holding(
                        Kit.Row(16, Align.Center,
                            Kit.Icon(MaterialIconKind.PlayBoxOutline, 50, Look.Text).As(out m_AdIcon),
                            Kit.Icon(MaterialIconKind.Ticket, 50, Look.Text).As(out m_TicketIcon),
                            Kit.Text(out m_BoostText, Look.Caption.In(Look.Text))).Fills(24, 0, 24)),
                    Kit.Well(Kit.Text(out m_BoostInProgress, Look.Caption.In(Look.Green)).Grow(), Kit.Text(out m_BoostTime, Look.Caption.In(Look.Gold))).High(Look.SmallestTap).As(out m_BoostTimer))
                .Wide(430)).Named("Head").AtTop(230, TopBar.Below, 85),

            Kit.List(out m_Scroll, out var content, 24).Fills(0, TopBar.Below + 250, 0, MainCanvasBottomPanelView.Height));

        content.Get<Line>()!.Padding = new Edges(Look.Margin, 20, Look.Margin, 80);
        content.Holding(
            (m_RaidPanel = new RaidPanel("fine_business", "business")).Node,
            Kit.Card(
                Kit.Row(0, Align.Center, Kit.Tile(MaterialIconKind.Store, new Fill(Look.Violet, Look.Sky, -45), 240)),
                Kit.Paragraph(out _, Look.Heading).Says("business", "business/none"),
                Kit.Paragraph(out _, Look.Body).Says("business", "business/none_text")).Named("Empty").As(out m_Empty),
            Kit.Column(24).Named("Panels").As(out m_Panels),
            Kit.Button(out m_Create, ButtonStyle.Buy, icon: MaterialIconKind.Plus).Named("Create").Says("business", "open_business"));
        m_Create.Node.Add((m_AlertBadge = new AlertBadge(showsAvailable: false)).Node.Free().At(1, 1, 10, 16));
    }
}
