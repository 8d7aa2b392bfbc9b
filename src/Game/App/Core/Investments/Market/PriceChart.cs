using System.Numerics;
using Material.Icons;
using SkiaSharp;

namespace App.Core.Investments.Market;

/// <summary>How a price went of late, green when it rose: where it stands now, what the player paid, and whether it is high or low.</summary>
public sealed class PriceChart : Component
{
    private const string Texts = "investments";
    private const float Height = 1480, Head = 336, Foot = 150, Ahead = 100,
        Sides = 59, PaidHeight = 84, PaidGap = 24, PaidShare = (PaidGap + PaidHeight / 2) / (Height - Head - Foot);
    /// <summary>Smaller moves than this share of the price do not fill the chart.</summary>
    private const float SmallestSpan = 0.004f;
    /// <summary>What the player paid is in the picture as long as that is no more than so many times as high.</summary>
    private const float MostForPaid = 1.7f;
    private static readonly Fill
        s_gain = new(new(0x25, 0xB8, 0x7A), new(0x14, 0x35, 0x66)),
        s_loss = new(new(0xDE, 0x42, 0x5A), new(0x2A, 0x1C, 0x52)),
        s_still = new(new(0x5A, 0x6C, 0xC8), new(0x1E, 0x26, 0x5C));
    private static readonly TextStyle s_label = Look.Caption.At(48);
    private static readonly SKColor s_soft = Look.Text.WithAlpha(190);

    private readonly Panel m_Panel;
    private readonly LineChart m_Chart = new() { GridLines = 5, MarksLast = true, Ahead = Ahead };
    private readonly Text m_Price, m_Move, m_Lowest, m_Highest, m_LastPrice, m_Time;
    private readonly Node m_LastPriceLine, m_LastPriceLabel, m_Arrow;
    private readonly Slider m_Level;

    public PriceChart()
    {
        Kit.Frame(s_gain, Look.CardRadius, 24).Named("Chart").High(Height).Attach(this);
        m_Panel = Node.Get<Panel>()!;
        (m_Panel.Glow, m_Panel.Rim) = (SKColors.White.WithAlpha(50), Look.ButtonRim);
        Node.Holding(
            Kit.Text(out m_Price, Look.Figure.At(160)).Named("Price").AtTop(180, 32, Sides),
            Kit.Row(24,
                InvestmentsView.Pill(
                    Kit.Icon(MaterialIconKind.TrendingUp, 64, Look.Text).As(out m_Arrow),
                    Kit.Text(out m_Move, Look.Label.In(Look.Text)).Named("Move")),
                Kit.Text(out m_Time, s_label.In(s_soft)).Named("Time")).AtTop(100, 226, Sides),

            new Node("Curve").Fills(0, Head, 0, Foot).As(out var curve),
            new Node("Paid").Fills(0, Head, 0, Foot).Holding(
                Kit.Frame(Look.Gold.WithAlpha(200), 2).Named("Line").As(out m_LastPriceLine),
                Kit.Frame(new SKColor(0x10, 0x12, 0x40, 150), PaidHeight / 2).Named("Label").As(out m_LastPriceLabel)
                    .Holding(Kit.Text(out m_LastPrice, s_label.In(Look.Gold), align: TextAlign.Center).Fills())),
            Kit.Row(30,
                Kit.Text(out m_Lowest, s_label.In(s_soft)),
                new Node("Level").High(60).Wide(0).Grow().As(out var level),
                Kit.Text(out m_Highest, s_label.In(s_soft)))
                .AtBottom(90, 36, Sides));
        curve.Attach(m_Chart);

        var knob = Kit.Frame(SKColors.White, 18, 8).Named("Knob").Square(36);
        knob.AnchorMin = knob.AnchorMax = new(0, 0.5f);
        level.Holding(Kit.Frame(new SKColor(0, 0, 0, 90), 7).Named("Track").AtBottom(14, 23), knob);
        m_Level = level.Attach(new Slider { Handle = knob });
    }

    public void Show(TradedInfo traded)
    {
        m_Price.Content = Money.Format(traded.Price);
        var (lowest, highest) = traded.Range;
        m_Lowest.Content = Format("chart/low", lowest);
        m_Highest.Content = Format("chart/high", highest);
        m_Level.Value = (traded.Price / 100f - lowest) / (highest - lowest);

        long[] prices = [.. traded.PriceHistory, traded.Price];
        m_Time.Content = TranslationManager.Format("chart/time", Texts, traded.PriceHistory.Count);
        var move = PriceMove.Since(prices[0], traded.Price);
        m_Move.Content = move.Plain;
        m_Panel.Fill = move.Amount.Sign switch { < 0 => s_loss, 0 => s_still, _ => s_gain };
        m_Panel.Shadow = Shadow.Around(m_Panel.Fill.From);
        move.Point(m_Arrow);

        float from = prices.Min(), to = prices.Max(), paid = traded.LastPrice;
        var span = Math.Max(to - from, traded.Price * SmallestSpan);
        var isPaidNear = Math.Max(to, paid) - Math.Min(from, paid) <= span * MostForPaid;
        if (isPaidNear) (from, to) = (Math.Min(from, paid), Math.Max(to, paid));
        var margin = Math.Max((to - from) * 0.12f, (span - (to - from)) / 2);
        (from, to) = (from - margin, to + margin);
        m_Chart.Range = (from, to);
        m_Chart.Show(CurveOf(prices));
        m_LastPriceLine.Parent!.SetActive(traded.Held > 0);
        m_LastPriceLine.SetActive(isPaidNear);
        if (traded.Held > 0) ShowLastPrice(traded.LastPrice, [.. prices.Select(price => (price - from) / (to - from))], (paid - from) / (to - from));
    }

    /// <summary>Prices are whole cents: where one seems to stand, the curve is under way from the last change to the next.</summary>
    private static float[] CurveOf(long[] prices)
    {
        var curve = new float[prices.Length];
        var (from, last) = (0f, prices.Length - 1);
        for (int start = 0, end; start <= last; start = end)
        {
            for (end = start + 1; end <= last && prices[end] == prices[start]; end++) { }
            // In the middle of the time for which it stood.
            var to = start == 0 ? 0 : end > last ? last : (start + end - 1) / 2f;
            for (var i = (int)MathF.Ceiling(from); i <= to; i++)
                curve[i] = start == 0 ? prices[0] : prices[start - 1] + (prices[start] - prices[start - 1]) * (i - from) / (to - from);
            from = to;
        }
        return curve;
    }

    /// <summary>Told where the curve leaves most room; what lies beyond the picture has an arrow that points there.</summary>
    private void ShowLastPrice(long price, float[] curve, float height)
    {
        var arrow = height > 1 ? " ↑" : height < 0 ? " ↓" : "";
        m_LastPrice.Content = $"{TranslationManager.TranslateRaw("chart/paid", Texts)} {Money.Format(price)}{arrow}";
        m_LastPriceLine.AnchorMin = new Vector2(0, height);
        m_LastPriceLine.AnchorMax = new Vector2(1, height);
        m_LastPriceLine.SizeDelta = new Vector2(0, 4);

        var line = Math.Clamp(height, 0, 1);
        var (_, isRight, isAbove) =
            new[] { (true, false), (true, true), (false, false), (false, true) }.Max(place => (Room(place.Item1, place.Item2), place.Item1, place.Item2));
        m_LastPriceLabel.Sized(m_LastPrice.Measure().X + 64, PaidHeight);
        m_LastPriceLabel.Pivot = new Vector2(isRight ? 1 : 0, isAbove ? 0 : 1);
        m_LastPriceLabel.AnchorMin = m_LastPriceLabel.AnchorMax = new Vector2(isRight ? 1 : 0, line);
        m_LastPriceLabel.AnchoredPosition = new Vector2(isRight ? -Sides : Sides, isAbove ? PaidGap : -PaidGap);

        // Between the curve and the middle of the label; none outside the picture.
        float Room(bool isRight, bool isAbove)
        {
            var middle = line + (isAbove ? PaidShare : -PaidShare);
            var beside = curve.Length * 2 / 5;
            return middle is < PaidShare or > 1 - PaidShare ? -1 : (isRight ? curve[^beside..] : curve[..beside]).Min(point => Math.Abs(point - middle));
        }
    }

    private string Format(string key, float price) =>
        string.Format(TranslationManager.TranslateRaw(key, Texts), Money.FormatWithStrip((long)(price * 100)));
}
