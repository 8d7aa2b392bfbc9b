using App.Core.Alerts;
using App.Core.UI;
using SkiaSharp;

namespace App.Core.Investments;

public sealed partial class InvestmentsView
{
    private const float TabsHeight = 132;

    private readonly Node m_Parent;
    private readonly Toggle[] m_Toggles;

    public InvestmentsView()
    {
        Kit.Screen(Node.Named("InvestmentsScreen"));
        Node.Attach(new Horizon(MainCanvasBottomPanelView.Height));
        Node.Holding(
            new Node("Market").Fills(0, TopBar.Below + TabsHeight, 0, MainCanvasBottomPanelView.Height).As(out m_Parent),
            new TopBar().Node,
            Kit.Segments(out m_Toggles, Label("investments/stocks"), Label("investments/estate"), Label("investments/crypto"))
                .Named("Tabs").AtTop(TabsHeight, TopBar.Below, Look.Margin));

        Mark(0, "Stocks");
        Mark(1, "Estate");
        Mark(2, "Crypto");

        static Node Label(string key) => Kit.Text(Look.Label, align: TextAlign.Center).Says("investments", key);
    }

    /// <summary>A pill on the card of a market's total.</summary>
    public static Node Pill(params ReadOnlySpan<Node> content)
    {
        var pill = Kit.Frame(new SKColor(0x10, 0x12, 0x40, 170), 50).Named("Pill").High(100);
        pill.Attach(new Line(Axis.Horizontal) { Padding = new Edges(30, 0, 36, 0), Spacing = 18, AlignAcross = Align.Center });
        return pill.Holding(content);
    }

    private void Mark(int tab, string name) =>
        m_Toggles[tab].Node.Named(name + "Toggle").Add((AlertTabs[name] = new AlertBadge()).Node.Free().At(1, 1, 6, 18));
}
