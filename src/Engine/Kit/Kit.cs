using Material.Icons;
using SkiaSharp;

namespace Engine;

/// The parts that screens are built from, in the look of the game. Each call makes one object; what code needs later comes out by `out`.
public static partial class Kit
{
    // ---- order

    public static Node Row(float gap, params ReadOnlySpan<Node> children) => Line(Axis.Horizontal, gap, default, Align.Start, children);
    public static Node Row(float gap, Align along, params ReadOnlySpan<Node> children) => Line(Axis.Horizontal, gap, default, along, children);
    public static Node Column(float gap, params ReadOnlySpan<Node> children) => Line(Axis.Vertical, gap, default, Align.Start, children);
    public static Node Column(float gap, Edges padding, params ReadOnlySpan<Node> children) => Line(Axis.Vertical, gap, padding, Align.Start, children);
    /// Takes the room between its neighbours.
    public static Node Space() => new Node("Space").Grow();
    public static Node Space(float length) => new Node("Space").Square(length);

    private static Node Line(Axis axis, float gap, Edges padding, Align along, ReadOnlySpan<Node> children)
    {
        var node = new Node(axis == Axis.Horizontal ? "Row" : "Column");
        node.Attach(new Line(axis)
        {
            Spacing = gap, Padding = padding, AlignAlong = along,
            AlignAcross = Align.Center, FillsAcross = axis == Axis.Vertical,
        });
        return node.Holding(children);
    }

    // ---- texts

    public static Node Text(TextStyle style, string content = "", TextAlign align = TextAlign.Left) => Text(out _, style, content, align);

    public static Node Text(out Text text, TextStyle style, string content = "", TextAlign align = TextAlign.Left)
    {
        var node = new Node("Text");
        text = node.Attach(new Text { Content = content, Size = style.Size, Weight = style.Weight, Color = style.Color, Align = align });
        return node;
    }

    /// Several lines, as high as it needs to be.
    public static Node Paragraph(out Text text, TextStyle style, string content = "", TextAlign align = TextAlign.Center)
    {
        var node = Text(out text, style, content, align);
        text.Overflow = Overflow.Wrap;
        return node.Named("Paragraph");
    }

    // ---- pictures

    public static Node Icon(MaterialIconKind icon, float side, SKColor color) => Picture(out _, Sprite(icon), side, color);
    /// A white icon on a two-colour tile.
    public static Node Tile(MaterialIconKind icon, Fill fill, float side) => Picture(out _, Sprite(icon, fill), side, SKColors.White);
    public static Sprite Sprite(MaterialIconKind icon, Fill? tile = null) => new IconSprite(icon.ToString(), new PictureRecipe(icon.ToString(), SKColors.White, tile));
    public static Node Picture(out Image image, Sprite? sprite, float side) => Picture(out image, sprite, side, SKColors.White);

    public static Node Picture(out Image image, Sprite? sprite, float side, SKColor color)
    {
        var node = new Node("Picture").Square(side);
        image = node.Attach(new Image { Sprite = sprite, Color = color });
        return node;
    }

    // ---- frames

    public static Node Frame(Fill fill, float radius, float shadow = 0, bool catchesTaps = false)
    {
        var node = new Node("Frame");
        node.Attach(new Panel { Fill = fill, Radius = radius, Shadow = shadow > 0 ? Shadow.Soft(shadow) : default, CatchesTaps = catchesTaps });
        return node;
    }

    /// A card whose content stands one below the other.
    public static Node Card(params ReadOnlySpan<Node> children) => Card(Look.CardFill, new Edges(59, 47), 24, children);

    public static Node Card(Fill fill, Edges padding, float gap, params ReadOnlySpan<Node> children)
    {
        var node = Frame(fill, Look.CardRadius, 24, catchesTaps: true).Named("Card");
        node.Attach(new Line(Axis.Vertical) { Padding = padding, Spacing = gap, FillsAcross = true, AlignAlong = Align.Center });
        return node.Holding(children);
    }

    /// A dark field for what is told rather than tapped.
    public static Node Well(params ReadOnlySpan<Node> children)
    {
        var node = Frame(new SKColor(0x12, 0x1A, 0x40), 36).Named("Well").High(130);
        node.Attach(new Line(Axis.Horizontal) { Padding = new Edges(47, 0), Spacing = 24, AlignAcross = Align.Center });
        return node.Holding(children);
    }

    /// "What it is" on the left, its value on the right.
    public static Node Fact(Node label, out Text value) => Fact(label, out value, Look.Value);
    public static Node Fact(Node label, out Text value, TextStyle style) =>
        Well(label.Grow(), Text(out value, style, align: TextAlign.Right)).Named("Fact");

    /// A pill in the top bar: a picture and a figure.
    public static Node Pill(params ReadOnlySpan<Node> children)
    {
        var node = Frame(Look.TileFill, 73, 20, catchesTaps: true).Named("Pill").High(146);
        node.Attach(new Line(Axis.Horizontal) { Padding = new Edges(22, 0, 40, 0), Spacing = 28, AlignAcross = Align.Center });
        return node.Holding(children);
    }

    /// A number in a red circle, for a corner.
    public static Node Counter(out Text count)
    {
        var node = Frame(Look.Red, 30).Named("Counter").Square(60);
        node.Add(Text(out count, new TextStyle(38, Weight.Bold, Look.Text), align: TextAlign.Center).Fills());
        return node;
    }

    // ---- buttons

    public static Node Button(out Button button, ButtonStyle style, string label = "", MaterialIconKind? icon = null) =>
        Button(out button, out _, style, label, icon);

    public static Node Button(out Button button, out Text label, ButtonStyle style, string content = "", MaterialIconKind? icon = null)
    {
        var node = ButtonFrame(out button, style.Fill, style.Height);
        node.Attach(new Line(Axis.Horizontal) { Padding = new Edges(30, 0), Spacing = 24, AlignAlong = Align.Center, AlignAcross = Align.Center });
        if (icon is { } kind) node.Add(Icon(kind, 72, style.Text));
        node.Add(Text(out label, Look.Heading.In(style.Text), content, TextAlign.Center).Named("Label"));
        return node;
    }

    /// A frame that can be pressed; the caller fills it.
    public static Node ButtonFrame(out Button button, Fill fill, float height, float? radius = null)
    {
        var node = Frame(fill, radius ?? height * Look.ButtonRadius, 16, catchesTaps: true).Named("Button").High(height);
        button = node.Attach(new Button());
        return node;
    }

    /// A round button with nothing but a picture.
    public static Node RoundButton(out Button button, MaterialIconKind icon, Fill fill, SKColor color, float side = Look.SmallestTap)
    {
        var node = ButtonFrame(out button, fill, side, side / 2).Wide(side);
        node.Add(Icon(icon, side * 0.5f, color).At(0.5f, 0.5f));
        return node;
    }

    // ---- progress

    public static Node Bar(out Slider slider, Fill fill, float height = 62)
    {
        var node = Frame(Look.WellFill, height / 2).Named("Bar").High(height);
        node.Attach(new Mask { Radius = height / 2 });
        var filled = Frame(fill, height / 2).Named("Filled").Fills();
        node.Add(filled);
        slider = node.Attach(new Slider { FillArea = filled });
        return node;
    }

    /// A bar with a knob that the player moves.
    public static Node Slider(out Slider slider, Fill fill)
    {
        var node = new Node("Slider").High(Look.SmallestTap);
        node.Add(Bar(out var track, fill, 36).At(0.5f, 0.5f).Fills(0, 38, 0, 38));
        var knob = Frame(SKColors.White, 40, 12).Named("Knob").Square(80);
        knob.AnchorMin = knob.AnchorMax = new(0, 0.5f);
        node.Add(knob);
        node.Attach(new Image { Color = SKColors.Transparent, CatchesTaps = true });
        slider = node.Attach(new Slider { FillArea = track.FillArea, Handle = knob, Interactable = true });
        return node;
    }
}
