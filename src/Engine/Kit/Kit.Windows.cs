using Material.Icons;

namespace Engine;

public static partial class Kit
{
    /// So much of the screen is left above and below the highest window.
    private const float FromEdge = 100;
    private static readonly Edges s_sheetPadding = new(53, 62);

    /// Covers the screen; what the player does not see below it cannot be tapped.
    public static Node Screen(Node root)
    {
        root.Stretch();
        root.Attach(new Panel { Fill = Look.NightFill, Glow = Look.Violet.WithAlpha(60), CatchesTaps = true });
        return root;
    }

    // Windows and popups are as high as their content. One that would be higher than the screen scrolls, between its head and
    // the buttons at its end. Taps beside it reach what lies behind.

    /// A window: a title, a close button, and its content one below the other.
    public static Node Window(Node root, Node title, out Button close, params ReadOnlySpan<Node> content) =>
        Framed(root, Canvas.Units.X - 2 * Look.Margin, s_sheetPadding,
        [
            Row(24, title.Grow(), RoundButton(out close, MaterialIconKind.Close, Look.PlainFill, Look.Text)).Named("Header"),
            .. Scrolling(content, Look.Gap),
        ]);

    /// A window with a picture for its head, as wide as itself.
    public static Node Window(Node root, out Image head, float height, out Button close, params ReadOnlySpan<Node> content)
    {
        Framed(root, Canvas.Units.X - 2 * Look.Margin, new Edges(0, 0, 0, 56),
            new Node("Head").High(height).As(out var picture),
            Column(24, new Edges(56, 24, 56, 0), Scrolling(content, 24)),
            RoundButton(out close, MaterialIconKind.Close, Look.PlainFill, Look.Text).Free().At(1, 1, -36, -36));
        head = picture.Attach(new Image());
        return root;
    }

    /// A popup of the usual width.
    public static Node Popup(Node root, params ReadOnlySpan<Node> content) => Framed(root, Look.PopupWidth, new Edges(80, 66), Scrolling(content, Look.Gap));

    public static Node Popup(Node root, float width, params ReadOnlySpan<Node> content) => Framed(root, width, s_sheetPadding, Scrolling(content, Look.Gap));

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

    /// The frame of windows and popups, of any size.
    public static Node Sheet(params ReadOnlySpan<Node> content)
    {
        var node = new Node("Sheet");
        node.Attach(new Panel
        {
            Fill = Look.WindowFill, Radius = Look.WindowRadius, Rim = Look.ButtonRim, Shadow = Shadow.Soft(30), CatchesTaps = true,
        });
        node.Attach(new Line(Axis.Vertical) { Padding = s_sheetPadding, Spacing = Look.Gap, FillsAcross = true });
        return node.Holding(content);
    }

    private static Node Framed(Node root, float width, Edges padding, params ReadOnlySpan<Node> content)
    {
        root.Stretch();
        var frame = Sheet(content).Named("Frame").At(0.5f, 0.5f);
        frame.Get<Line>()!.Padding = padding;
        frame.SetSize(Axis.Horizontal, width);
        frame.Attach(new FitContent());
        frame.Attach(new LayoutItem { MaxHeight = Canvas.Units.Y - 2 * FromEdge });
        return root.Holding(frame);
    }

    /// Content that brings a list of its own leaves the scrolling to that.
    private static Node[] Scrolling(ReadOnlySpan<Node> content, float gap)
    {
        Node[] all = [.. content];
        if (Array.Exists(all, node => node.Get<ScrollView>() != null)) return all;
        var end = Array.FindLastIndex(all, node => !IsButton(node)) + 1;
        // Nothing but buttons is a menu.
        if (end == 0) end = all.Length;
        var list = List(out var scroll, out var rows, gap).Named("Content");
        // Shadows and marks reach beyond what they belong to.
        list.Get<Mask>()!.Padding = new Edges(-Look.Margin, -gap / 2);
        rows.Holding(all[..end]);
        _ = new FadingEdges(scroll, gap / 2);
        return [list, .. all[end..]];
    }

    /// Also a few of them in a row, or one with a word about it.
    private static bool IsButton(Node node) => node.Get<Button>() != null
        || node.Get<Line>() != null && node.Get<Graphic>() == null && node.Children.Count <= 3 && node.Children.Any(IsButton);

    /// Rows that scroll, one below the other.
    public static Node List(out ScrollView scroll, out Node rows, float gap = Look.Gap)
    {
        var node = new Node("List");
        rows = node.Add(new Node("Rows").AtTop(0));
        rows.Attach(new Line(Axis.Vertical) { Spacing = gap, FillsAcross = true });
        node.Attach(new Pane());
        node.Attach(new Mask { Content = rows });
        scroll = node.Attach(new ScrollView { Content = rows, Viewport = node });
        return node.Grow();
    }
}
