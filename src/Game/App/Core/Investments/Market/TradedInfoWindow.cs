using SkiaSharp;

namespace App.Core.Investments.Market;

/// <summary>One company or coin: its chart, what there is to know, buying and selling.</summary>
public abstract class TradedInfoWindow : WindowView
{
    private readonly Image m_Icon;
    private readonly Text m_Name, m_Subtitle;
    private readonly PriceChart m_Chart = new();
    private readonly Button m_Close, m_Buy, m_Sell;
    protected readonly Node Facts;

    protected TradedInfoWindow()
    {
        Kit.Window(Node.Named(GetType().Name),
            Kit.Row(36,
                Kit.Picture(out m_Icon, null, 190),
                Kit.Column(0, Kit.Text(out m_Name, Look.Title), Kit.Text(out m_Subtitle, Look.Body)).Wide(0).Grow()),
            out m_Close,
            m_Chart.Node,
            Kit.Column(20).As(out Facts),
            Kit.Foot,
            Kit.Row(Look.Gap,
                Kit.Button(out m_Buy, ButtonStyle.Buy with { Height = 230 }).Named("Buy").Says("investments", "investments/buy").Wide(0).Grow(),
                Kit.Button(out m_Sell, ButtonStyle.Sell with { Height = 230 }).Named("Sell").Says("investments", "investments/sell").Wide(0).Grow()));
    }

    protected void Init(Action buy, Action sell)
    {
        m_Close.OnClick.ReplaceAll(Close);
        m_Buy.OnClick.ReplaceAll(buy);
        m_Sell.OnClick.ReplaceAll(sell);
    }

    /// <summary>The button that sells is there only when the window was opened among the player's own. `move` and its text stand above the chart.</summary>
    protected void Show(TradedInfo traded, string subtitle, bool isAmongOwn, PriceMove move, string moveText)
    {
        m_Icon.Sprite = traded.Icon;
        m_Name.Content = traded.Name;
        m_Subtitle.Content = subtitle;
        m_Chart.Show(traded, move, moveText);
        m_Buy.Node.SetActive(!traded.IsSoldOut);
        m_Sell.Node.SetActive(isAmongOwn && traded.Held > 0);
    }

    /// <summary>Two facts side by side, each below its name.</summary>
    protected static Node Pair(Node first, Node second) => Kit.Row(20, first.Wide(0).Grow(), second.Wide(0).Grow());

    protected static Node Fact(string key, out Text value, SKColor? color = null) =>
        Kit.Frame(Look.WellFill, 48).Named("Fact").High(186).Holding(
            Kit.Column(0,
                Kit.Text(Look.Body.At(44)).Says("investments", key),
                Kit.Text(out value, Look.Value.In(color ?? Look.Text))).Fills(44, 24, 24, 24));
}
