using System.Numerics;
using App.Core.UI;

namespace App.Core.Businesses;

/// <summary>One kind of gems to buy: its price, what is there, how many more the balance covers, and the number that is typed.</summary>
public sealed class BuyResourcePanel : Component
{
    private readonly Text m_Price, m_Stock, m_Max;
    private readonly CountField m_Input = new();
    private readonly Image m_Icon;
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
            m_Input.Node.Wide(360));
        m_Input.Field.Limit = 9;
    }

    public string ResourceKey { get; }
    /// <summary>Number that the player has typed.</summary>
    public BigInteger Value => m_Input.Count;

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
    public void AddInputChangedListener(Action listener) => m_Input.OnChanged += listener;
    public void ShowStock(BigInteger amount) => m_Stock.Content = JewelryLook.Amount(ResourceKey, amount);

    public void UpdateMaxValue(BigInteger max)
    {
        m_Price.Color = max > 0 ? Look.Green : Look.Red;
        m_Max.Content = $"{TranslationManager.TranslateRaw("available", Jewelry.Texts)}: {JewelryLook.Amount(ResourceKey, max)}";
    }

    public void SetValid(bool isValid)
    {
        m_Input.Field.Label!.Color = isValid ? Look.Text : Look.Red;
        Node.Marked(Value <= 0 ? null : isValid ? Look.Green : Look.Red);
    }

    public void Reset() => m_Input.Show(0);
}
