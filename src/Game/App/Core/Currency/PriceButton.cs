using System.Numerics;

namespace App.Core.Currency;

/// <summary>A currency that prices are paid in.</summary>
public interface IPriceCurrency
{
    /// <summary>The balance.</summary>
    BigInteger Value { get; }
    string Format(BigInteger amount);
    /// <summary>The sum that is missing; 0 or less when the balance is enough.</summary>
    BigInteger Missing(BigInteger price) => price - Value;
    /// <summary>What the player reads while he cannot pay the price.</summary>
    string TellMissing(BigInteger price) => TranslationManager.Format("business/missing", "business", Format(Missing(price)));
}

/// <summary>
/// A button that costs something, money unless told otherwise. While the balance is too small the price is red, the button rests,
/// and the player reads how much is missing.
/// </summary>
public sealed class PriceButton : Component, ISoftCurrencyView
{
    private const float MissingSize = 44;

    private readonly Dollars m_Money = new();
    private readonly Text m_PriceText;
    private readonly Text? m_Missing;
    private readonly bool m_HidesZero;
    private IPriceCurrency m_Currency;
    private BigInteger m_Price;
    private bool m_IsAllowed = true;

    /// <summary>
    /// A button with a price, alone without a label. A row of small buttons may leave out what is missing. `price` is for a view that writes the price
    /// elsewhere.
    /// </summary>
    public PriceButton(ButtonStyle style, string? table = null, string? label = null, bool tellsMissing = true, Text? price = null)
    {
        m_Currency = m_Money;
        Node.Named("Price button").Apart(Look.AboveButton).Attach(new Line(Axis.Vertical) { Spacing = 16, FillsAcross = true });
        Node.Add(Kit.Button(out var button, out m_PriceText, style));
        Button = button;
        m_HidesZero = label != null && price == null;
        if (price != null)
        {
            m_PriceText.Node.Says(table!, label!);
            m_PriceText = price;
        }
        else if (label != null) button.Node.Add(Kit.Text(style.Label).Named("Action").Says(table!, label)).SetFirst();
        m_PriceText.Node.Named("Price");
        // What is missing stands in this node, so that nothing below moves, but not in the button, which goes pale.
        if (tellsMissing) Node.Add(Kit.Text(out m_Missing, Look.Label.At(MissingSize).In(Look.Red), align: TextAlign.Center)
            .Named("Missing")
            .Free()
            .AtBottom(MissingSize * 1.2f, style.Height * 0.1f, 40)
            .Hidden());
        PriceColor = price?.Color ?? style.Text;
        this.FollowBalance();
    }

    public Button Button { get; }
    public SkiaSharp.SKColor PriceColor { get; }
    /// <summary>Colour of a price that the player cannot pay.</summary>
    public SkiaSharp.SKColor MissingColor { get; init; } = Look.Red;
    /// <summary>The thing for sale; it lies in the dusk while it is too dear.</summary>
    public AlphaGroup? Goods { get; set; }
    /// <summary>Whole dollars stand without ",00".</summary>
    public bool StripsCents { init => m_Money.StripsCents = value; }
    /// <summary>A total is written also while it is 0.</summary>
    public bool ShowsZero { init => m_HidesZero = !value; }
    public bool IsEnough => m_Currency.Missing(m_Price) <= 0;

    /// <summary>Money by itself. Whoever sets another currency calls `Refresh` when its balance changes.</summary>
    public IPriceCurrency Currency
    {
        set
        {
            m_Currency = value;
            Refresh();
        }
    }

    /// <summary>The price in cents, or in the units of the other currency.</summary>
    public BigInteger Price
    {
        get => m_Price;
        set
        {
            m_Price = value;
            m_PriceText.Content = m_Currency.Format(value);
            // 0 means that nothing was chosen yet.
            m_PriceText.Node.SetActive(!m_HidesZero || value > 0);
            Refresh();
        }
    }

    /// <summary>All other conditions of the purchase are met.</summary>
    public bool IsAllowed
    {
        get => m_IsAllowed;
        set
        {
            m_IsAllowed = value;
            Refresh();
        }
    }

    public void SetValue(BigInteger value)
    {
        m_Money.Value = value;
        // After a purchase the price stays as it was while its window leaves.
        if (Node.GetInParents<WindowView>() is not { IsAnswered: true }) Refresh();
    }

    public void Refresh() => UpdateMoney(IsEnough);

    private void UpdateMoney(bool isEnough)
    {
        Button.Interactable = m_IsAllowed && isEnough;
        m_PriceText.Color = isEnough ? PriceColor : MissingColor;
        if (Goods != null) Goods.Alpha = isEnough ? 1 : 0.5f;
        if (m_Missing == null) return;
        m_Missing.Node.SetActive(m_IsAllowed && !isEnough);
        var line = Button.Node.Get<Line>()!;
        line.Padding = line.Padding with { Bottom = m_Missing.Node.ActiveSelf ? MissingSize * 1.2f : 0 };
        if (!isEnough) m_Missing.Content = m_Currency.TellMissing(m_Price);
    }

    private sealed class Dollars : IPriceCurrency
    {
        public BigInteger Value { get; set; }
        public bool StripsCents { get; set; }
        public string Format(BigInteger amount) => StripsCents ? Money.FormatWithStrip(amount) : Money.Format(amount);
    }
}
