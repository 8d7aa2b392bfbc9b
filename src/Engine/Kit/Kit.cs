using Material.Icons;
using SkiaSharp;

namespace Engine;

/// <summary>The parts that screens are built from, in the look of the game. Each call makes one object; what code needs later comes out by `out`.</summary>
public static partial class Kit
{
    // ---- order

    public static Node Row(float gap, params ReadOnlySpan<Node> children) => Line(Axis.Horizontal, gap, default, Align.Start, children);
    public static Node Row(float gap, Align along, params ReadOnlySpan<Node> children) => Line(Axis.Horizontal, gap, default, along, children);
    public static Node Column(float gap, params ReadOnlySpan<Node> children) => Line(Axis.Vertical, gap, default, Align.Start, children);
    public static Node Column(float gap, Edges padding, params ReadOnlySpan<Node> children) => Line(Axis.Vertical, gap, padding, Align.Start, children);
    /// <summary>Takes the room between its neighbours.</summary>
    public static Node Space() => new Node("Space").Grow();
    public static Node Space(float length) => new Node("Space").Square(length);

    private static Node Line(Axis axis, float gap, Edges padding, Align along, ReadOnlySpan<Node> children)
    {
        var node = new Node(axis == Axis.Horizontal ? "Row" : "Column");
        node.Attach(new Line(axis)
        {
            Spacing = gap,
            Padding = padding,
            AlignAlong = along,
            AlignAcross = Align.Center,
            FillsAcross = axis == Axis.Vertical,
        });
        return node.Holding(children);
    }

    // ---- texts

    public static Node Text(TextStyle style, string content = "", TextAlign align = TextAlign.Left) => Text(out _, style, content, align);

    public static Node Text(out Text text, TextStyle style, string content = "", TextAlign align = TextAlign.Left)
    {
        var node = new Node("Text");
        text = node.Attach(new Text { Content = content, Style = style, Align = align });
        return node;
    }

    /// <summary>Draws a line through the text: the price before a discount.</summary>
    public static Node CrossedOut(this Node text)
    {
        var line = Frame(Look.Red, 4).Named("Line").Fills(-10, 0, -10, 0);
        (line.AnchorMin, line.AnchorMax) = (new(0, 0.46f), new(1, 0.55f));
        return text.Holding(line);
    }

    /// <summary>Several lines, as high as it needs to be.</summary>
    public static Node Paragraph(TextStyle style, string content = "", TextAlign align = TextAlign.Center) => Paragraph(out _, style, content, align);

    public static Node Paragraph(out Text text, TextStyle style, string content = "", TextAlign align = TextAlign.Center)
    {
        var node = Text(out text, style, content, align);
        text.Overflow = Overflow.Wrap;
        return node.Named("Paragraph");
    }

    // ---- pictures

    public static Node Icon(MaterialIconKind icon, float side, SKColor color) => Picture(out _, Sprite(icon), side, color);
    /// <summary>A white icon on a two-colour tile.</summary>
    public static Node Tile(MaterialIconKind icon, Fill fill, float side) => Picture(Sprite(icon, fill), side);
    public static Sprite Sprite(MaterialIconKind icon, Fill? tile = null) =>
        new IconSprite(icon.ToString(), new PictureRecipe(icon.ToString(), SKColors.White, tile));

    public static Node Picture(Sprite? sprite, float side) => Picture(out _, sprite, side);

    public static Node Picture(out Image image, Sprite? sprite, float side) => Picture(out image, sprite, side, SKColors.White);

    public static Node Picture(out Image image, Sprite? sprite, float side, SKColor color)
    {
        var node = new Node("Picture").Square(side);
        image = node.Attach(new Image { Sprite = sprite, Color = color });
        return node;
    }

    /// <summary>A drawn thing before the light of its tier or kind.</summary>
    public static Node Stage(Sprite? thing, SKColor light, float side) => Picture(new StageSprite(thing, light), side).Named("Stage");

    // ---- frames

    /// <summary>A frame. One with a shadow lies above something else: light falls on its upper edge.</summary>
    public static Node Frame(Fill fill, float radius, float shadow = 0, bool catchesTaps = false) =>
        Frame(fill, radius, shadow > 0 ? Shadow.Soft(shadow) : default, shadow > 0 ? Look.CardRim : 0, catchesTaps);

    public static Node Frame(Fill fill, float radius, Shadow shadow, float rim, bool catchesTaps = false)
    {
        var node = new Node("Frame");
        node.Attach(new Panel { Fill = fill, Radius = radius, Shadow = shadow, Rim = rim, CatchesTaps = catchesTaps });
        return node;
    }

    /// <summary>A card whose content stands one below the other.</summary>
    public static Node Card(params ReadOnlySpan<Node> children) => Card(Look.CardFill, new Edges(59, 47), 24, children);

    public static Node Card(Fill fill, Edges padding, float gap, params ReadOnlySpan<Node> children)
    {
        var node = Frame(fill, Look.CardRadius, 24, catchesTaps: true).Named("Card");
        node.Attach(new Line(Axis.Vertical) { Padding = padding, Spacing = gap, FillsAcross = true, AlignAlong = Align.Center });
        return node.Holding(children);
    }

    /// <summary>A dark field for what is told rather than tapped.</summary>
    public static Node Well(params ReadOnlySpan<Node> children)
    {
        var node = Frame(Look.FactFill, 36).Named("Well").High(130);
        node.Attach(new Line(Axis.Horizontal) { Padding = new Edges(47, 0), Spacing = 24, AlignAcross = Align.Center });
        return node.Holding(children);
    }

    /// <summary>"What it is" on the left, its value on the right.</summary>
    public static Node Fact(Node label, out Text value) => Fact(label, out value, Look.Value);
    public static Node Fact(Node label, out Text value, TextStyle style) =>
        Well(label.Grow(), Text(out value, style, align: TextAlign.Right)).Named("Fact");

    /// <summary>A pill in the top bar: a picture and a figure.</summary>
    public static Node Pill(params ReadOnlySpan<Node> children)
    {
        var node = Frame(Look.CardFill, 73, 20, catchesTaps: true).Named("Pill").High(146);
        node.Attach(new Line(Axis.Horizontal) { Padding = new Edges(22, 0, 40, 0), Spacing = 28, AlignAcross = Align.Center });
        return node.Holding(children);
    }

    /// <summary>A number in a red circle, for a corner.</summary>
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
        var node = ButtonFrame(out button, style.Fill, style.Height, shadow: style.Shadow);
        node.Attach(
            new Line(Axis.Horizontal) { Padding = new Edges(30, 0), Spacing = 0.4f * style.Label.Size, AlignAlong = Align.Center, AlignAcross = Align.Center });
        if (icon is { } kind) node.Add(Icon(kind, 1.1f * style.Label.Size, style.Text));
        node.Add(Text(out label, style.Label, content, TextAlign.Center).Named("Label"));
        return node.Apart(Look.AboveButton);
    }

    /// <summary>A frame that can be pressed; the caller fills it.</summary>
    public static Node ButtonFrame(out Button button, Fill fill, float height, float? radius = null, Shadow? shadow = null)
    {
        var rim = fill == Look.CardFill ? Look.CardRim : Look.ButtonRim;
        var node = Frame(fill, radius ?? height * Look.ButtonRadius, shadow ?? Shadow.Soft(16), rim, catchesTaps: true).Named("Button").High(height);
        button = node.Attach(new Button());
        return node;
    }

    /// <summary>A round button with nothing but a picture.</summary>
    public static Node RoundButton(out Button button, MaterialIconKind icon, Fill fill, SKColor color, float side = Look.SmallestTap)
    {
        var node = ButtonFrame(out button, fill, side, side / 2).Wide(side);
        node.Add(Icon(icon, side * 0.5f, color).At(0.5f, 0.5f));
        return node;
    }

    /// <summary>A switch of several, one of which is lit.</summary>
    public static Node Segments(out Toggle[] toggles, params ReadOnlySpan<Node> labels)
    {
        var node = Frame(Look.WellFill, 66).Named("Segments").High(132);
        node.Attach(new Line(Axis.Horizontal) { Padding = new Edges(8), FillsAcross = true });
        var group = node.Attach(new ToggleGroup());
        toggles = new Toggle[labels.Length];
        for (var i = 0; i < labels.Length; i++)
        {
            var (lit, label) = (Frame(Look.VioletFill, 58, 12).Named("On").Fills(), labels[i].GetInChildren<Graphic>()!);
            // Each segment is as wide as its word and shares what is left, so that long words need no smaller letters.
            var segment = node.Add(new Node($"Segment {i + 1}").Grow()).Holding(lit.Free(), labels[i].Grow());
            segment.Attach(new Line(Axis.Horizontal) { Padding = new Edges(28, 0), FillsAcross = true });
            segment.Attach(new Image { Alpha = 0, CatchesTaps = true });
            toggles[i] = segment.Attach(new Toggle { Group = group, WhenOn = lit });
            toggles[i].OnChanged.Add(isOn => label.Color = isOn ? Look.Text : Look.Dim);
        }
        return node;
    }

    // ---- progress

    public static Node Bar(out Slider slider, Fill fill, float height = 62)
    {
        var node = Frame(Look.WellFill, height / 2).Named("Bar").High(height);
        node.Attach(new Mask { Radius = height / 2 });
        var light = Frame(SKColors.White.WithAlpha(70), height * 0.11f).Named("Light").AtTop(height * 0.22f, height * 0.18f, height * 0.35f);
        var filled = node.Add(Frame(fill, height / 2).Named("Filled").Fills().Holding(light));
        slider = node.Attach(new Slider { FillArea = filled });
        return node.Apart(Look.AboveBar);
    }

    /// <summary>A bar with a knob that the player moves.</summary>
    public static Node Slider(out Slider slider, Fill fill)
    {
        var node = new Node("Slider").High(132);
        node.Add(Bar(out var track, fill, 44).At(0.5f, 0.5f).Fills(0, 44, 0, 44));
        var knob = Frame(SKColors.White, 62, 16).Named("Knob").Square(124);
        knob.AnchorMin = knob.AnchorMax = new(0, 0.5f);
        node.Add(knob.Holding(Frame(fill.To, 28).Square(56).At(0.5f, 0.5f)));
        node.Attach(new Image { Color = SKColors.Transparent, CatchesTaps = true });
        slider = node.Attach(new Slider { FillArea = track.FillArea, Handle = knob, Interactable = true });
        return node;
    }
}
