using System.Globalization;
using System.Numerics;

namespace App.Core.Businesses;

/// <summary>One kind of gems to buy: its price, what is there, how many more the balance covers, and the number that is typed.</summary>
public sealed class BuyResourcePanel : Component
{
    private readonly Text m_Price, m_Stock, m_Max;
    private readonly TextField m_Input;
    private readonly Image m_Icon;
    private Action? m_InputChanged;
    private BigInteger m_UnitPrice;

    public BuyResourcePanel(string key)
    {
        ResourceKey = key;
        Kit.Frame(Look.CardFill, Look.CardRadius, 16, catchesTaps: true).Named(key).High(296).Attach(this);
        Node.Attach(new Line(Axis.Horizontal) { Padding = new Edges(24, 0, 36, 0), Spacing = 34, AlignAcross = Align.Center });
        Node.Holding(
            Kit.Picture(out m_Icon, null, 246),
            Kit.Column(2,
                Kit.Row(16,
                    Kit.Text(Look.Heading).Says(Jewelry.Texts, "gem/" + key).Grow(),
                    Kit.Text(out m_Stock, Look.Label.In(Look.Text))),
                Kit.Text(out m_Price, Look.Label.In(Look.Green)),
                Kit.Text(out m_Max, Look.Caption)).Wide(0).Grow(),
            Kit.Field(out m_Input, out _).Named("Count").Wide(360));
        m_Input.Kind = TextFieldKind.Digits;
        m_Input.Limit = 9;
        m_Input.OnChanged.Add(OnInputChanged);
    }

    public string ResourceKey { get; }
    /// <summary>Number that the player has typed.</summary>
    public BigInteger Value { get; private set; }

    /// <summary>Price of one, in cents.</summary>
    public BigInteger Price
    {
        get => m_UnitPrice;
        set
        {
            m_UnitPrice = value;
            m_Price.Content = TranslationManager.Format("gem/each", Jewelry.Texts, Money.Format(value), JewelryLook.Amount(ResourceKey, 1));
        }
    }

    public void SetSprite(Sprite? gem) => m_Icon.Sprite = new StageSprite(gem, JewelryLook.Light(ResourceKey));
    public void AddInputChangedListener(Action listener) => m_InputChanged += listener;
    public void ShowStock(BigInteger amount) => m_Stock.Content = JewelryLook.Amount(ResourceKey, amount);

    public void UpdateMaxValue(BigInteger max)
    {
        m_Price.Color = max > 0 ? Look.Green : Look.Red;
        m_Max.Content = $"{TranslationManager.TranslateRaw("available", Jewelry.Texts)}: {JewelryLook.Amount(ResourceKey, max)}";
    }

    public void SetValid(bool isValid)
    {
        m_Input.Label!.Color = isValid ? Look.Text : Look.Red;
        Node.Marked(Value <= 0 ? null : isValid ? Look.Green : Look.Red);
    }

    public void Reset()
    {
        Value = 0;
        m_Input.SetSilently("0");
    }

    private void OnInputChanged(string text)
    {
        Value = BigInteger.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out var count) ? count : 0;
        m_InputChanged?.Invoke();
    }
}
