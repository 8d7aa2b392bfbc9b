using System.Numerics;

namespace App.Core.Investments.Estates;

/// <summary>The name of a city, beside its place on the map.</summary>
public sealed class CityLabel : Component
{
    private const float Height = 62, Side = 24;

    private readonly Node m_Frame;

    public CityLabel(EstateCityDto city)
    {
        City = city;
        Node.Named(city.Name).Square(0);
        Node.AnchorMin = Node.AnchorMax = city.Position;
        Node.Holding(Kit.Frame(Look.Night.WithAlpha(170), Height / 2)
            .As(out m_Frame)
            .Holding(Kit.Text(out var name, Look.Caption.In(Look.Text), city.Name, TextAlign.Center).Fills()));
        Size = new Vector2(name.Measure().X + 2 * Side, Height);
        m_Frame.Sized(Size.X, Size.Y).At(0.5f, 0.5f);
    }

    public EstateCityDto City { get; }
    public Vector2 Size { get; }

    /// <summary>The way from the city to the middle of its name.</summary>
    public Vector2 Offset { get => m_Frame.AnchoredPosition; set => m_Frame.AnchoredPosition = value; }
}
