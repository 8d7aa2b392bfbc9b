using Engine;
using Material.Icons;

namespace Gallery;

/// <summary>What can be drawn, apart from the kit's own parts.</summary>
public static class DrawingShots
{
    private static readonly SvgSprite s_frame = new("frame", () =>
        "<svg xmlns='http://www.w3.org/2000/svg' width='100' height='100'><rect x='2' y='2' width='96' height='96' rx='20' fill='#243068' stroke='#FFC84A' stroke-width='4'/></svg>");

    public static IEnumerable<Shot> All =>
    [
        Shot.Of("drawing", () => new Node("Drawing").Fills().Holding(
            At(50, 50, 300, 300, new Image { Sprite = Kit.Sprite(MaterialIconKind.Star) }),
            At(50, 450, 300, 300, new Image { Sprite = s_frame }),
            At(50, 800, 300, 300,
                new Image { Sprite = Kit.Sprite(MaterialIconKind.CircleOutline), FillKind = ImageFill.Radial, FillAmount = 0.3f, Color = Look.Green }),
            At(400, 800, 300, 300, new Panel { Fill = Look.VioletFill, Radius = 150, Shadow = Shadow.Soft(30) }),
            At(750, 800, 600, 120, new RawImage { Texture = Kit.Sprite(MaterialIconKind.ChevronRight), TextureRect = new Rect(0.3f, 0, 5, 1) }),
            At(750, 950, 300, 150, new Image { Sprite = new GlowSprite(Look.Gold) }),
            At(50, 1200, 1340, 600, new Panel { Fill = Look.WellFill, Radius = Look.CardRadius }),
            At(90, 1230, 1260, 540, Chart()),
            At(50, 1900, 600, 100, new Text { Content = "A label that shrinks to its room", Size = 60 }),
            At(750, 1900, 600, 130, new Text { Content = "A label that is so long that it needs two lines", Size = 60 }),
            At(50, 2100, 600, 100, new Text { Content = "A name that ends in three dots", Size = 60, Overflow = Overflow.Ellipsis }))),
    ];

    private static LineChart Chart()
    {
        var chart = new LineChart { Color = Look.Green, GridLines = 4, MarksLast = true };
        chart.Show([.. Enumerable.Range(0, 50).Select(i => MathF.Sin(i * 0.2f) + 0.3f * MathF.Sin(i * 1.7f) + i * 0.05f)]);
        return chart;
    }

    private static Node At(float left, float top, float width, float height, Graphic graphic)
    {
        var node = new Node(graphic.GetType().Name).At(0, 1, left, -top);
        node.SizeDelta = new(width, height);
        node.Attach(graphic);
        return node;
    }
}
