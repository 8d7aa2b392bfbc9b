/*
 * Shows one traded price as a card: the figure, a pill with its change, and a curve with its
 * bounds. The constructor builds the nodes once, and Show overwrites their contents, so it can be
 * called again whenever the price moves. The colour of the whole card follows the direction of the
 * move.
 */
using SkiaSharp;

namespace App.Core.Investments.Market;

/// <summary>A price, its latest change, and its curve between the lowest and the highest price it can have.</summary>
public sealed class PriceChart : Component
{
    private const string Texts = "investments";
    /// <summary>
    /// Head and Foot are kept free for the texts, which leaves 1120 - 390 - 110 = 620 for the
    /// curve.
    /// </summary>
    private const float Height = 1120, Head = 390, Foot = 110, Ahead = 100, Sides = 59;
    private static readonly Fill
        s_gain = new(new(0x25, 0xB8, 0x7A), new(0x14, 0x35, 0x66)),
        s_loss = new(new(0xDE, 0x42, 0x5A), new(0x2A, 0x1C, 0x52));
    private static readonly TextStyle s_label = Look.Caption.At(48).In(Look.Text.WithAlpha(190));

    private readonly Panel m_Panel;
    private readonly LineChart m_Chart = new() { GridLines = 5, MarksLast = true, Ahead = Ahead };
    private readonly Text m_Price, m_Move, m_Lowest, m_Highest, m_Time;
    private readonly Node m_Arrow;

    public PriceChart()
    {
        // Has to come first: the lines below reach the frame's panel and add its children through
        // Node.
        Kit.Frame(s_gain, Look.CardRadius, 24).Named("Chart").High(Height).Attach(this);
        m_Panel = Node.Get<Panel>()!;
        (m_Panel.Glow, m_Panel.Rim) = (SKColors.White.WithAlpha(50), Look.ButtonRim);
        Node.Holding(
            Kit.Text(out m_Price, Look.Figure.At(160)).Named("Price").AtTop(180, 32, Sides),
            Kit.Row(0, InvestmentsView.Pill(
                Kit.Icon(Material.Icons.MaterialIconKind.TrendingUp, 64, Look.Text).As(out m_Arrow),
                Kit.Text(out m_Move, Look.Label.In(Look.Text)).Named("Move"))).AtTop(100, 226, Sides),
            new Node("Curve").Fills(0, Head, 0, Foot).As(out var curve),
            Kit.Text(out m_Highest, s_label, align: TextAlign.Right).Named("Highest").AtTop(60, Head - 64, Sides),
            Kit.Row(0,
                Kit.Text(out m_Time, s_label).Named("Time").Grow(),
                Kit.Text(out m_Lowest, s_label, align: TextAlign.Right).Named("Lowest")).AtBottom(60, 30, Sides));
        curve.Attach(m_Chart);
    }

    /// <summary>`moveText` tells the change.</summary>
    public void Show(TradedInfo traded, PriceMove move, string moveText)
    {
        // The text of the change comes from the caller, while arrow and colour come from `move`;
        // the two must tell the same change.
        m_Price.Content = Money.Format(traded.Price);
        m_Move.Content = moveText;
        move.Point(m_Arrow);
        // Only a negative amount is a loss, so an unchanged price gets the fill of a gain. The
        // shadow takes its colour from this fill and is set after it.
        m_Panel.Fill = move.IsLoss ? s_loss : s_gain;
        m_Panel.Shadow = Shadow.Around(m_Panel.Fill.From);

        // The range is in cents, like the price: a lowest price of 2.5 dollars gives 250. The cast
        // drops any part of a cent.
        var (lowest, highest) = traded.Range;
        (m_Lowest.Content, m_Highest.Content) = (Money.Format((long)lowest), Money.Format((long)highest));
        m_Time.Content = TranslationManager.Format("chart/time", Texts, traded.PriceHistory.Count);
        m_Chart.Range = traded.Range;
        // The history holds the price before each step. After 100 and 110 with a price of 120 now,
        // these points end at 110.
        m_Chart.Show([.. traded.PriceHistory.Select(price => (float)price)]);
    }
}
