using App.Core.Raid;
using Material.Icons;
using SkiaSharp;

namespace App.Core.Investments.Estates;

public sealed partial class EstateView
{
    private const float FigureSize = 112;
    private static readonly Fill s_Shining = new(new SKColor(0x19, 0xC4, 0xB8), new SKColor(0x2A, 0x6B, 0xE0), -25);

    private readonly Text m_Income;
    private readonly Panel m_Total;
    private readonly Node m_Panels;
    private readonly ScrollView m_Scroll;
    private readonly RaidPanel m_RaidPanel;

    public EstateView()
    {
        Node.Named("Estates").Fills().Holding(Kit.List(out m_Scroll, out var content, 24).Fills());
        content.Get<Line>()!.Padding = new Edges(Look.Margin, 40, Look.Margin, 80);
        content.Holding(
            Kit.Card(s_Shining, new Edges(59, 40), 0,
                Kit.Text(Look.Label.In(Look.Text)).Says("estates", "estate/rent"),
                Kit.Text(out m_Income, Look.Figure.At(FigureSize))).Named("Rent").As(out var total),
            (m_RaidPanel = new RaidPanel("fine_real_estate", "investments")).Node,
            Kit.Column(24).Named("Countries").As(out m_Panels));
        m_Total = total.Get<Panel>()!;
    }
}
