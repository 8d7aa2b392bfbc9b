using App.Core.Alerts;
using App.Core.UI;
using SkiaSharp;

namespace App.Core.Investments;

public sealed partial class InvestmentsView
{
    private const float TabsHeight = 132;

    private readonly Node m_Parent;
    private readonly Toggle[] m_Toggles;
    private readonly AlertBadge m_StocksAlertBadge, m_EstateAlertBadge, m_CryptoAlertBadge;

    public InvestmentsView()
    {
        Kit.Screen(Node.Named("InvestmentsScreen"));
        Node.Attach(new Horizon(MainCanvasBottomPanelView.Height));
        Node.Holding(
            new Node("Market").Fills(0, TopBar.Below + TabsHeight, 0, MainCanvasBottomPanelView.Height).As(out m_Parent),
            new TopBar().Node,
            Kit.Segments(out m_Toggles, Label("investments/stocks"), Label("investments/estate"), Label("investments/crypto"))
                .Named("Tabs").AtTop(TabsHeight, TopBar.Below, Look.Margin));

        m_StocksAlertBadge = Mark(0, "StocksToggle");
        m_EstateAlertBadge = Mark(1, "EstateToggle");
        m_CryptoAlertBadge = Mark(2, "CryptoToggle");

        static Node Label(string key) => Kit.Text(Look.Label, align: TextAlign.Center).Says("investments", key);
    }

    /// <summary>What a market tells on the card of its total.</summary>
    public static Node Pill(params ReadOnlySpan<Node> content)
    {
        var pill = Kit.Frame(new SKColor(0x10, 0x12, 0x40, 170), 50).Named("Pill").High(100);
        pill.Attach(new Line(Axis.Horizontal) { Padding = new Edges(30, 0, 36, 0), Spacing = 18, AlignAcross = Align.Center });
        return pill.Holding(content);
    }

    private AlertBadge Mark(int tab, string name)
    {
        var badge = new AlertBadge();
        m_Toggles[tab].Node.Named(name).Add(badge.Node.Free().At(1, 1, 6, 18));
        return badge;
    }
}
