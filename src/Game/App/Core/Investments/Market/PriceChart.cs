using System.Numerics;
using App.Core.Currency;
using Material.Icons;
using SkiaSharp;

namespace App.Core.Investments.Market;

/// The last half hour of a price, green when it rose: where it stands now, what the player paid, and whether it is high or low.
public sealed class PriceChart : Component
{
    private const string Texts = "investments";
    private const int Minutes = 30;
    private const float Height = 1160, Head = 230, Foot = 240, ScaleWidth = 300, Sides = 59;
    /// Smaller moves than this share of the price do not fill the chart.
    private const float SmallestSpan = 0.01f;
    private static readonly Fill
        s_gain = new(new(0x22, 0xAE, 0x74), new(0x14, 0x35, 0x66)),
        s_loss = new(new(0xD8, 0x3F, 0x58), new(0x2A, 0x1C, 0x52));
    private static readonly TextStyle s_label = Look.Caption.At(48);
    private static readonly SKColor s_soft = Look.Text.WithAlpha(180);

    private readonly SoftCurrencyFormatter m_Formatter = new();
    private readonly Panel m_Panel;
    private readonly LineChart m_Chart = new() { GridLines = 4, MarksLast = true };
    private readonly Text m_Price, m_Move, m_Lowest, m_Highest, m_LastPrice;
    private readonly Node m_LastPriceLine, m_LastPriceLabel, m_Arrow;
    private readonly Slider m_Level;

    public PriceChart()
    {
        Kit.Frame(s_gain, Look.CardRadius, 24).Named("Chart").High(Height).Attach(this);
        m_Panel = Node.Get<Panel>()!;
        Node.Holding(
            Kit.Row(Look.Gap,
                Kit.Text(out m_Price, Look.Figure.At(130)).Named("Price").Wide(0).Grow(),
                Kit.Row(16,
                    Kit.Icon(MaterialIconKind.TrendingUp, 64, Look.Text).As(out m_Arrow),
                    Kit.Text(out m_Move, Look.Label.In(Look.Text)).Named("Move"))).AtTop(Head, 0, Sides),

            new Node("Curve").Fills(0, Head, ScaleWidth, Foot).As(out var curve),
            new Node("Paid").Fills(0, Head, 0, Foot).Holding(
                Kit.Frame(Look.Gold, 2).Named("Line").As(out m_LastPriceLine).Holding(
                    Kit.Column(0,
                        Kit.Text(s_label.In(Look.Gold), align: TextAlign.Right).Says(Texts, "chart/paid"),
                        Kit.Text(out m_LastPrice, s_label.In(Look.Gold), align: TextAlign.Right)).Sized(ScaleWidth - 50, 120).As(out m_LastPriceLabel))),
            Kit.Text(s_label.In(s_soft)).Says(Texts, "chart/from").AtBottom(80, Foot - 84, Sides),
            Kit.Text(s_label.In(s_soft), align: TextAlign.Right).Says(Texts, "chart/now").AtBottom(80, Foot - 84).As(out var now),

            Kit.Row(30, Kit.Text(out m_Lowest, s_label.In(s_soft)), new Node("Level").High(60).Wide(0).Grow().As(out var level), Kit.Text(out m_Highest, s_label.In(s_soft)))
                .AtBottom(90, 40, Sides));
        curve.Attach(m_Chart);
        now.OffsetMax = now.OffsetMax with { X = 40 - ScaleWidth };

        var knob = Kit.Frame(SKColors.White, 18, 8).Named("Knob").Square(36);
        knob.AnchorMin = knob.AnchorMax = new(0, 0.5f);
        level.Holding(Kit.Frame(new SKColor(0, 0, 0, 90), 7).Named("Track").AtBottom(14, 23), knob);
        m_Level = level.Attach(new Slider { Handle = knob });
    }

    public void Show(TradedInfo traded)
    {
        m_Price.Content = m_Formatter.Format(traded.Price);
        var (lowest, highest) = traded.Range;
        m_Lowest.Content = Format("chart/low", lowest);
        m_Highest.Content = Format("chart/high", highest);
        m_Level.Value = (traded.Price / 100f - lowest) / (highest - lowest);

        long[] prices = [.. traded.PriceHistory.TakeLast(Minutes), traded.Price];
        var move = PriceMove.Between(prices[0], traded.Price);
        m_Move.Content = move.Plain(2);
        m_Panel.Fill = move.IsLoss ? s_loss : s_gain;
        m_Arrow.LocalScale = new Vector2(1, move.IsLoss ? -1 : 1);

        var isHeld = traded.Held > 0;
        var seen = isHeld ? [.. prices, traded.LastPrice] : prices;
        float from = seen.Min(), to = seen.Max();
        var margin = Math.Max((to - from) * 0.15f, (traded.Price * SmallestSpan - (to - from)) / 2);
        (from, to) = (from - margin, to + margin);
        m_Chart.Range = (from, to);
        m_Chart.Show([.. prices.Select(price => (float)price)]);
        m_LastPriceLine.SetActive(isHeld);
        if (isHeld) ShowLastPrice(traded.LastPrice, (traded.LastPrice - from) / (to - from));
    }

    /// A line across, with its price at the right end.
    private void ShowLastPrice(long price, float height)
    {
        m_LastPrice.Content = m_Formatter.Format(price);
        m_LastPriceLine.AnchorMin = new Vector2(0, height);
        m_LastPriceLine.AnchorMax = new Vector2(1, height);
        m_LastPriceLine.SizeDelta = new Vector2(0, 4);
        m_LastPriceLabel.At(1, height > 0.5f ? 1 : 0, -30, height > 0.5f ? -14 : 14);
    }

    private string Format(string key, float price) => string.Format(TranslationManager.TranslateRaw(key, Texts), m_Formatter.FormatWithStrip((long)(price * 100)));
}
