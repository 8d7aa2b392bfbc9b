namespace App.Core.Investments.Estates;

public sealed partial class EstateMapView
{
    /// <summary>The largest size of a country, of which all is seen at first.</summary>
    private const float MostWidth = 1360, MostHeight = 2300;
    /// <summary>The sea around it: any place on land can be moved to where its picture has room.</summary>
    private const float SeaBeside = 170, SeaAbove = 360;

    private const float FewestAlone = 1700;

    private readonly PinchScrollRect m_Scroll;
    private readonly Node m_Land, m_CityLayer, m_EstateLayer;

    public EstateMapView(string land)
    {
        var picture = new LandGraphic(land);
        var width = MathF.Min(MostWidth, MostHeight / picture.Proportion);
        var height = width * picture.Proportion;

        Node.Named("Map of " + land).Fills().Holding(
            new Node("Sea")
                .Sized(MathF.Max(Canvas.Units.X, width + 2 * SeaBeside), MathF.Max(Canvas.Units.Y, height + 2 * SeaAbove))
                .At(0.5f, 0.5f)
                .As(out var sea)
                .Holding(
                new Node("Land").Sized(width, height).At(0.5f, 0.5f).As(out m_Land).Holding(
                    new Node("Cities").Fills().As(out m_CityLayer),
                    new Node("Estates").Fills().As(out m_EstateLayer))));
        sea.Attach(new SeaGraphic());
        // Below a low country there is much sea: a ship fills it.
        if (height < FewestAlone)
            sea.Add(Kit.Picture(AssetCatalog.Picture("yacht"), 400).Named("Ship").At(0.5f, 0.5f, -330, -height / 2 - 300)).SetFirst();
        m_Land.Attach(picture);
        // A low country can be zoomed further in, so that all come equally near.
        m_Scroll = Node.Attach(new PinchScrollRect { Content = sea, MaxZoom = MathF.Max(2, MostHeight / height) });
        Zoom = new MapZoom(m_Scroll, CloseThreshold);
    }
}
