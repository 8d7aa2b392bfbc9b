using System.Numerics;

namespace App.Core.Investments.Estates;

/// <summary>The name of a city, beside its place on the map, and below it what the house there costs.</summary>
public sealed class CityLabel : Component
{
    private const float Height = 62, PriceHeight = 40, Side = 24;

    private readonly Node m_Frame;
    private readonly Text m_Name, m_Price;
    private BigInteger m_Asked;

    public CityLabel(EstateCityDto city)
    {
        City = city;
        Node.Named(city.Name).Square(0);
        Node.AnchorMin = Node.AnchorMax = city.Position;
        Node.Holding(Kit.Frame(Look.Night.WithAlpha(170), Height / 2)
            .As(out m_Frame)
            .Holding(
                Kit.Text(out m_Name, Look.Caption.In(Look.Text), city.Name, TextAlign.Center).AtTop(Height),
                Kit.Text(out m_Price, Look.Caption.At(34), align: TextAlign.Center).Named("Price").AtBottom(PriceHeight, 10)));
        m_Frame.At(0.5f, 0.5f);
        ShowPrice(0);
    }

    public EstateCityDto City { get; }
    public Vector2 Size { get; private set; }

    /// <summary>0 where nothing is for sale. Answers whether the label has another size now.</summary>
    public bool ShowPrice(BigInteger price)
    {
        m_Asked = price;
        m_Price.Content = price.IsZero ? "" : Money.Brief(price);
        var size = new Vector2(MathF.Max(m_Name.Measure().X, m_Price.Measure().X) + 2 * Side, price.IsZero ? Height : Height + PriceHeight);
        if (size == Size) return false;
        Size = size;
        m_Frame.Sized(size.X, size.Y);
        return true;
    }

    public void SetValue(BigInteger balance) => m_Price.Color = balance >= m_Asked ? Look.Green : Look.Text.WithAlpha(200);
    /// <summary>Of its middle, from the city.</summary>
    public Vector2 Offset { get => m_Frame.AnchoredPosition; set => m_Frame.AnchoredPosition = value; }
}
