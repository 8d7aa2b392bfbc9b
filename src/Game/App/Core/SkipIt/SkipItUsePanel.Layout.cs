using Material.Icons;
using SkiaSharp;

namespace App.Core.SkipIt;

public sealed partial class SkipItUsePanel
{
    private readonly Node m_Blocker, m_Panel;
    private readonly Button m_Yes, m_No, m_Close;

    public SkipItUsePanel()
    {
        Node.Fills();
        Node.Holding(
            Kit.Frame(new SKColor(4, 7, 20, 190), 0, catchesTaps: true).Named("Blocker").Fills(0, -400, 0, -400).Hidden().As(out m_Blocker),
            Kit.Sheet(
                Kit.Row(0, Align.Center, Kit.Picture(out _, AssetCatalog.Picture("ticket"), 460)).High(280),
                Kit.RoundButton(out m_Close, MaterialIconKind.Close, Look.WellFill, Look.Dim).Free().At(1, 1, -50, -50),
                Kit.Text(Look.Title, align: TextAlign.Center).Says("skipit", "skipit/use"),
                Kit.Button(out m_Yes, ButtonStyle.Reward, icon: MaterialIconKind.Ticket).Named("Yes").Says("skipit", "skipit/use_yes"),
                Kit.Button(out m_No, ButtonStyle.Plain).Named("No").Says("skipit", "skipit/use_no"))
            .AtBottom(1000, 320, Look.Margin).FitsHeight().Hidden().As(out m_Panel));
    }
}
