using Material.Icons;
using SkiaSharp;

namespace Engine;

public static partial class Kit
{
    // ---- what shines

    /// <summary>The one card of a screen in full colour; it throws its own light.</summary>
    public static Node Shining(Fill fill, params ReadOnlySpan<Node> children)
    {
        var node = Card(fill, new Edges(59, 47), 24, children).Named("Shining");
        var panel = node.Get<Panel>()!;
        (panel.Rim, panel.Shadow, panel.Glow) = (Look.ButtonRim, Shadow.Around(fill.To), fill.To.Mix(SKColors.White, 0.25).WithAlpha(120));
        return node;
    }

    /// <summary>A picture in a frame that throws its light; what is told stands upon it, each thing in its own place.</summary>
    public static Node Scene(Sprite? picture, SKColor light, float height)
    {
        var node = Frame(light, Look.CardRadius, Shadow.Around(light), Look.ButtonRim, catchesTaps: true).Named("Scene").High(height);
        node.Get<Panel>()!.Picture = picture;
        return node;
    }

    // ---- what can be chosen

    /// <summary>A row of a list: its picture, what it is called, and at its end what it is worth or what can be done with it.</summary>
    public static Node Entry(out Button button, float height, Node picture, ReadOnlySpan<Node> about, params ReadOnlySpan<Node> atEnd)
    {
        var node = ButtonFrame(out button, Look.CardFill, height, Look.CardRadius).Named("Entry");
        node.Attach(new Line(Axis.Horizontal) { Padding = new Edges(32, 0), Spacing = 36, AlignAcross = Align.Center });
        return node.Holding(picture, Column(2, about).Wide(0).Grow()).Holding(atEnd);
    }

    /// <summary>Something to own, in a grid: on its stage, and below what it is called and what it costs.</summary>
    public static Node Thing(out Button button, out Image stage, float stageHeight, params ReadOnlySpan<Node> below)
    {
        var node = ButtonFrame(out button, Look.CardFill, 100, Look.CardRadius).Named("Thing");
        node.Get<LayoutItem>()!.Height = null;
        node.SetSize(Axis.Vertical, 0);
        node.Attach(new Line(Axis.Vertical) { Padding = new Edges(18, 18, 18, 30), Spacing = 16, FillsAcross = true });
        var place = node.Add(new Node("Stage").High(stageHeight));
        stage = place.Attach(new Image());
        return node.Holding(Column(4, new Edges(24, 0), below).Named("About"));
    }

    /// <summary>The way to something of its own: its drawing on a coloured card, its name below.</summary>
    public static Node Door(out Button button, Sprite? thing, SKColor light, float height, params ReadOnlySpan<Node> name)
    {
        var node = ButtonFrame(out button, light, height, Look.CardRadius).Named("Door");
        var panel = node.Get<Panel>()!;
        (panel.Fill, panel.Picture, panel.Rim) = (light.Mix(Look.Night, 0.3), new DoorSprite(thing, light), 0.3f);
        return node.Holding(Row(16, Align.Center, name).Named("Name").AtBottom(90, 24, 42));
    }

    /// <summary>A frame around a card: what is used now, what was chosen, what is offered. Without a colour it goes away.</summary>
    public static Node Marked(this Node card, SKColor? color)
    {
        var panel = card.Get<Panel>()!;
        (panel.Edge, panel.EdgeWidth) = (color ?? default, color == null ? 0 : 6);
        return card;
    }

    /// <summary>A button that stands in another style from now on: what is worth pressing shines, the rest is plain.</summary>
    public static void Restyle(this Node button, ButtonStyle style)
    {
        var panel = button.Get<Panel>()!;
        (panel.Fill, panel.Shadow) = (style.Fill, style.Shadow);
    }

    /// <summary>Gives a row another ground: on a window it is lighter than on a screen.</summary>
    public static Node Filled(this Node card, Fill fill)
    {
        card.Get<Panel>()!.Fill = fill;
        return card;
    }

    // ---- what is told

    /// <summary>"What it is" above its value: two or three of them stand beside each other.</summary>
    public static Node Told(Node label, out Text value) => Told(label, out value, Look.Value);

    public static Node Told(Node label, out Text value, TextStyle style)
    {
        var node = Frame(Look.FactFill, 47).Named("Told").High(190);
        node.Attach(new Line(Axis.Vertical) { Padding = new Edges(44, 0), Spacing = 2, AlignAlong = Align.Center, FillsAcross = true });
        return node.Holding(label, Text(out value, style)).Wide(0).Grow();
    }

    /// <summary>One part of a sum, in its colour on the bar above.</summary>
    public static Node Part(SKColor color, Node label, out Text value) =>
        Row(28, Frame(color, 8).Named("Color").Sized(16, 84), Column(0, label, Text(out value, Look.Label.In(Look.Text))).Wide(0).Grow()).Named("Part");

    /// <summary>Time that runs out.</summary>
    public static Node Clock(out Text time)
    {
        var node = Frame(new SKColor(0x08, 0x0A, 0x20, 130), 45).Named("Clock").High(90);
        node.Attach(new Line(Axis.Horizontal) { Padding = new Edges(28, 0, 36, 0), Spacing = 16, AlignAcross = Align.Center });
        return node.Holding(Icon(MaterialIconKind.TimerOutline, 54, Look.Gold), Text(out time, Look.Label.In(Look.Gold)));
    }

    /// <summary>A green check mark: the thing beside it is done, or owned.</summary>
    public static Node Check(float side = 76) => Check(side, Look.GreenFill, Look.Text);

    public static Node Check(float side, Fill fill, SKColor color)
    {
        var node = Frame(fill, side / 2, 10).Named("Check").Square(side);
        return node.Holding(Icon(MaterialIconKind.CheckBold, 0.6f * side, color).At(0.5f, 0.5f));
    }

    /// <summary>An empty circle of the same size: the thing beside it is not done yet.</summary>
    public static Node Unchecked(float side = 76)
    {
        var node = new Node("Unchecked").Square(side);
        node.Attach(new Panel { Fill = SKColors.Transparent, Radius = side / 2, Edge = Look.PlainFill.From, EdgeWidth = 6 });
        return node;
    }

    // ---- counts

    /// <summary>A piece for each level, place or stage.</summary>
    public static Node Steps(out StepBar steps, Fill fill, int count = 1, float height = 46)
    {
        var node = new Node("Steps").High(height);
        steps = node.Attach(new StepBar { Fill = fill, Count = count });
        return node.Apart(Look.AboveBar);
    }

    public static Node Parts(out PartsBar parts, float height = 56)
    {
        var node = new Node("Parts").High(height);
        parts = node.Attach(new PartsBar());
        return node;
    }

    public static Node Stars(out StarRating rating, int count = 5, float side = 200) => (rating = new StarRating(count, side)).Node.High(side);
}
