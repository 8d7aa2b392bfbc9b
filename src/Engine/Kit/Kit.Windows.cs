using Material.Icons;

namespace Engine;

public static partial class Kit
{
    /// Covers the screen; what the player does not see below it cannot be tapped.
    public static Node Screen(Node root)
    {
        root.Stretch();
        root.Attach(new Panel { Fill = Look.NightFill, Glow = Look.Violet.WithAlpha(60), CatchesTaps = true });
        return root;
    }

    /// A window: a frame in the middle of the screen with a title, a close button, and its content one below the other.
    /// Taps beside it reach what lies behind.
    public static Node Window(Node root, Node title, out Button close, params ReadOnlySpan<Node> content)
    {
        var frame = Popup(root, Canvas.Units.X - 2 * Look.Margin).Children[0];
        frame.Add(Row(24, title.Grow(), RoundButton(out close, MaterialIconKind.Close, Look.PlainFill, Look.Text)).Named("Header"));
        frame.Holding(content);
        return root;
    }

    /// A window with a picture for its head, as wide as itself.
    public static Node Window(Node root, out Image head, float height, out Button close, params ReadOnlySpan<Node> content)
    {
        Popup(root, Canvas.Units.X - 2 * Look.Margin,
            new Node("Head").High(height).As(out var picture),
            Column(24, new Edges(56, 24, 56, 0), content),
            RoundButton(out close, MaterialIconKind.Close, Look.PlainFill, Look.Text).Free().At(1, 1, -36, -36));
        root.Children[0].Get<Line>()!.Padding = new Edges(0, 0, 0, 56);
        head = picture.Attach(new Image());
        return root;
    }

    /// A popup of the usual width.
    public static Node Popup(Node root, params ReadOnlySpan<Node> content)
    {
        Popup(root, Look.PopupWidth, content);
        root.Children[0].Get<Line>()!.Padding = new Edges(80, 66);
        return root;
    }

    /// What a popup says, above its buttons.
    public static Node Message(Node title, Node text) => Column(16, new Edges(0, 0, 0, 36), title, text).Named("Message");

    /// The same under a picture that shines.
    public static Node Message(MaterialIconKind icon, Fill tile, Node title, Node text)
    {
        const float side = 290;
        var shine = new Node("Shine").High(side).Holding(
            Picture(out _, new GlowSprite(tile.From.WithAlpha(90)), side * 3).Named("Light").At(0.5f, 0.5f),
            Tile(icon, tile, side).At(0.5f, 0.5f));
        return Column(16, new Edges(0, 0, 0, 36), shine, Space(20), title, text).Named("Message");
    }

    /// A frame in the middle of the screen, as high as its content. Taps beside it reach what lies behind.
    public static Node Popup(Node root, float width, params ReadOnlySpan<Node> content)
    {
        root.Stretch();
        var frame = Sheet(content).Named("Frame").At(0.5f, 0.5f);
        frame.SetSize(Axis.Horizontal, width);
        frame.Attach(new FitContent());
        return root.Holding(frame);
    }

    /// The frame of windows and popups, of any size.
    public static Node Sheet(params ReadOnlySpan<Node> content)
    {
        var node = new Node("Sheet");
        node.Attach(new Panel
        {
            Fill = Look.WindowFill, Radius = Look.WindowRadius, Rim = Look.ButtonRim, Shadow = Shadow.Soft(30), CatchesTaps = true,
        });
        node.Attach(new Line(Axis.Vertical) { Padding = new Edges(53, 62), Spacing = Look.Gap, FillsAcross = true });
        return node.Holding(content);
    }

    /// Rows that scroll, one below the other.
    public static Node List(out ScrollView scroll, out Node rows, float gap = Look.Gap)
    {
        var node = new Node("List");
        node.Attach(new Mask());
        rows = node.Add(new Node("Rows").AtTop(0));
        rows.Attach(new Line(Axis.Vertical) { Spacing = gap, FillsAcross = true });
        rows.Attach(new FitContent());
        scroll = node.Attach(new ScrollView { Content = rows, Viewport = node });
        return node.Grow();
    }
}
