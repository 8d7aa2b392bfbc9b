using Material.Icons;
using SkiaSharp;

namespace Engine;

public static partial class Kit
{
    /// <summary>Part of the screen that is left above and below the highest window.</summary>
    private const float FromEdge = 100;
    internal const string FooterName = "Footer";
    private static readonly Edges s_sheetPadding = new(Look.PopupPadding.Left, 60);

    /// <summary>Covers the screen; what the player does not see below it cannot be tapped. Its light tells what it is about.</summary>
    public static Node Screen(Node root, SKColor? light = null)
    {
        root.Stretch();
        root.Attach(new Panel { Fill = Look.NightFill, Glow = (light ?? Look.Violet).WithAlpha(60), CatchesTaps = true });
        return root;
    }

    /// <summary>
    /// A window as large as the screen: its title, other buttons beside the one that closes it, and its content one below the other, down to the lower edge.
    /// </summary>
    public static Node Page(Node root, SKColor light, Node title, out Button close, params ReadOnlySpan<Node> content)
    {
        Screen(root, light);
        root.Attach(new Horizon());
        return root.Holding(
            Column(Look.Gap, content).Named("Content").Fills(Look.Margin, Look.BelowTitle, Look.Margin),
            Header(title, out close).AtTop(150, 67, Look.Margin));
    }

    /// <summary>The same under a picture that fills the head of the screen.</summary>
    public static Node Page(Node root, SKColor light, Node title, out Button close, out Panel head, float height, params ReadOnlySpan<Node> content)
    {
        Page(root, light, title, out close, content);
        root.Find("Content")!.Fills(Look.Margin, height + Look.Gap, Look.Margin);
        root.Add(Head(out head, Side.Top).AtTop(height)).SetFirst();
        return root;
    }

    private static Node Head(out Panel head, Side open)
    {
        var node = new Node("Head");
        head = node.Attach(new Panel { Fill = Look.WindowFill, Radius = Look.WindowRadius, Rim = Look.ButtonRim, Open = open });
        return node;
    }

    /// <summary>What stands in place of an empty list: a picture, what would be there, and the way to get it.</summary>
    public static Node Nothing(Sprite? picture, Node about, Node? way = null)
    {
        var column = Column(40, Row(0, Align.Center, Picture(picture, 680)), about).Free().AtTop(1200, 420, 60).Named("Nothing");
        if (way != null) column.Add(way);
        return column;
    }

    /// <summary>The title of a page, and below it what it is.</summary>
    public static Node Title(Node name, Node about) => Column(0, name, about).Named("Title");

    public static Node Header(Node title, out Button close)
    {
        if (title.Get<Text>() is { } text) text.Size = Look.Figure.Size;
        return Row(24, title.Grow(), CloseButton(out close)).Named("Header");
    }

    private static Node CloseButton(out Button close) => RoundButton(out close, MaterialIconKind.Close, Look.PlainFill, Look.Text);

    /// <summary>
    /// What gives something away for good, such as "Sell". It is small and hangs at the upper left of a picture: neither a list nor a main button
    /// lies there, so that no finger that has just tapped one is over it.
    /// </summary>
    public static Node GiveAway(out Button button, MaterialIconKind icon) =>
        Button(out button, ButtonStyle.Danger with { Height = Look.SmallestTap }, icon: icon);

    /// <summary>A row over a picture, beside the button that closes its window.</summary>
    public static Node OverPicture(params ReadOnlySpan<Node> content)
    {
        var row = Row(24, content).AtTop(Look.SmallestTap, 36, 36);
        row.Get<Line>()!.Padding = new Edges(0, 0, Look.SmallestTap + 24, 0);
        return row;
    }

    // Windows and popups are as high as their content. One that would be higher than the screen scrolls, between its head and
    // its foot. Taps beside it reach what lies behind.

    /// <summary>
    /// Stands in the content of a window before what does not scroll, its buttons: `Kit.Popup(root, message, Kit.Foot, yes, no)`.
    /// </summary>
    public static Node Foot { get; } = new("Foot");

    /// <summary>A window: a title, a close button, and its content one below the other.</summary>
    public static Node Window(Node root, Node title, out Button close, params ReadOnlySpan<Node> content) =>
        Framed(root, Canvas.Units.X - 2 * Look.Margin, s_sheetPadding,
        [
            Header(title, out close),
            .. Scrolling(content, Look.Gap),
        ]);

    /// <summary>A window with a picture for its head, as wide as itself.</summary>
    public static Node Window(Node root, out Panel head, float height, out Button close, params ReadOnlySpan<Node> content) =>
        Framed(root, Canvas.Units.X - 2 * Look.Margin, new Edges(0, 0, 0, 56),
            Head(out head, Side.Bottom).High(height),
            // The content stands close to the window's picture.
            Column(24, new Edges(56, 28 - Look.Gap, 56, 0), Scrolling(content, 24)),
            CloseButton(out close).Free().At(1, 1, -36, -36));

    /// <summary>A window that comes up from the lower edge; above it one sees where one is.</summary>
    public static Node Drawer(Node root, Node title, out Button close, params ReadOnlySpan<Node> content)
    {
        root.Stretch();
        return root.Holding(Footer([Header(title, out close), .. Scrolling(content, Look.Gap)]).Named("Frame"));
    }

    /// <summary>`light` shines from its top; what it is about stands on its first card and looks out.</summary>
    public static Node Drawer(Node root, SKColor light, Sprite? thing, Node title, out Button close, params ReadOnlySpan<Node> content)
    {
        var frame = Drawer(root, title, out close, content).Find("Frame")!;
        frame.Get<Panel>()!.Glow = light.WithAlpha(80);
        const float side = 360, firstCard = 202;
        frame.Add(Picture(new FittedSprite(thing), side).Free().At(1, 1, -224, side - firstCard));
        return root;
    }

    /// <summary>A frame along the lower edge of the screen, as high as its content.</summary>
    public static Node Footer(params ReadOnlySpan<Node> content)
    {
        var node = Sheet(content).Named(FooterName).AtBottom(0).FitsHeight();
        node.Get<Panel>()!.Open = Side.Bottom;
        node.Get<Line>()!.Padding = new Edges(Look.Margin, 50, Look.Margin, 110);
        node.Attach(new LayoutItem { MaxHeight = Canvas.Units.Y - FromEdge });
        // The ground goes on below the screen: it is seen when the drawer slides in with a swing.
        node.Add(Frame(Look.WindowFill.To, 0).Named("Below").Free().AtBottom(200, -200));
        return node;
    }

    /// <summary>A popup of the usual width.</summary>
    public static Node Popup(Node root, params ReadOnlySpan<Node> content) => Framed(root, Look.PopupWidth, Look.PopupPadding, Scrolling(content, Look.Gap));

    /// <summary>The same popup with a round button at its corner that closes it.</summary>
    public static Node Popup(Node root, out Button close, params ReadOnlySpan<Node> content)
    {
        Popup(root, content);
        root.Find("Frame")!.Add(CloseButton(out close).Free().At(1, 1, -36, -36));
        return root;
    }

    public static Node Popup(Node root, float width, params ReadOnlySpan<Node> content) => Framed(root, width, s_sheetPadding, Scrolling(content, Look.Gap));

    /// <summary>What a popup says, above its buttons: a `Look.Question` and a `Look.Answer`.</summary>
    public static Node Message(Node title, Node text) => Column(16, new Edges(0, 0, 0, 36), title, text).Named("Message");

    /// <summary>The same under a line icon on its tile, for what cannot be drawn.</summary>
    public static Node Message(MaterialIconKind icon, Fill tile, Node title, Node text) => Message(Sprite(icon, tile), tile.From, title, text, 300);

    /// <summary>The same under a drawing that breaks out of the frame, with light behind it.</summary>
    public static Node Message(Sprite? picture, SKColor light, Node title, Node text, float side = 720)
    {
        var (middle, up) = (Look.PopupWidth / 2, 120);
        var behind = new Node("Rays").Fills(-Look.PopupPadding.Left, -Look.PopupPadding.Top, -Look.PopupPadding.Right, -360);
        behind.Attach(new Panel
        {
            Fill = SKColors.Transparent,
            Radius = Look.WindowRadius,
            Open = Side.Bottom,
            Picture = new SceneSprite().Glow(light.WithAlpha(235), middle, up, 780).Rays(SKColors.White.WithAlpha(60), middle, up, 740),
        });
        var shine = new SceneSprite().Glow(light.WithAlpha(70), 700, 700, 700).With(picture, 700 - side / 2, 700 - side / 2, side);
        // The title begins where the drawing ends, and no spark lies on it.
        var height = MathF.Min(440, 80 + side / 2);
        foreach (var (x, y, size) in new[] { (-430, -56, 56), (-350, 214, 36), (400, -166, 76), (460, 124, 40) })
            shine.Spark(Look.Spark, 700 + x, 700 + MathF.Min(y, height - up - size), size);
        var message = Message(title, text);
        message.Add(new Node("Shine")
            .High(height)
            .Holding(behind, Picture(shine, 1400).Named("Picture").At(0.5f, 0.5f, up: height / 2 - up + Look.PopupPadding.Top))).SetFirst();
        return message;
    }

    /// <summary>The frame of windows and popups, of any size.</summary>
    public static Node Sheet(params ReadOnlySpan<Node> content)
    {
        var node = new Node("Sheet");
        node.Attach(new Panel
        {
            Fill = Look.WindowFill,
            Glow = Look.Violet.WithAlpha(50),
            Radius = Look.WindowRadius,
            Rim = Look.ButtonRim,
            Shadow = Shadow.Soft(30),
            CatchesTaps = true,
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

    /// <summary>Content that brings a list of its own leaves the scrolling to that.</summary>
    private static Node[] Scrolling(ReadOnlySpan<Node> content, float gap)
    {
        Node[] all = [.. content];
        var foot = Array.IndexOf(all, Foot);
        var (upper, lower) = foot < 0 ? (all, []) : (all[..foot], all[(foot + 1)..]);
        if (Array.Exists(upper, node => node.Get<ScrollView>() != null)) return [.. upper, .. lower];
        var list = List(out var scroll, out var rows, gap).Named("Content");
        // Shadows and marks reach beyond what they belong to.
        list.Get<Mask>()!.Padding = new Edges(-Look.Margin, -gap / 2);
        rows.Holding(upper);
        scroll.FadeEdges(gap / 2);
        return [list, .. lower];
    }

    /// <summary>Rows that scroll, one below the other. `padding` scrolls with them.</summary>
    public static Node List(out ScrollView scroll, out Node rows, float gap = Look.Gap, Edges padding = default)
    {
        var node = new Node("List");
        rows = node.Add(new Node("Rows").AtTop(0));
        rows.Attach(new Line(Axis.Vertical) { Padding = padding, Spacing = gap, FillsAcross = true });
        node.Attach(new Pane());
        // The shadows of cards reach beyond the list.
        node.Attach(new Mask { Content = rows, Padding = new Edges(-Look.Margin, 0) });
        scroll = node.Attach(new ScrollView { Content = rows, Viewport = node });
        return node.Grow();
    }

    /// <summary>A strip that runs out of the screen on its right: sorts, filters, kinds.</summary>
    public static Node Strip(out ScrollView scroll, float height, params ReadOnlySpan<Node> items)
    {
        var node = new Node("Strip").High(height);
        var view = node.Add(new Node("View").Fills(0, 0, -Look.Margin));
        view.Attach(new Mask { Padding = new Edges(0, -Look.Margin) });
        var content = view.Add(new Node("Items"));
        (content.AnchorMin, content.AnchorMax, content.Pivot, content.SizeDelta) = (new(0, 0), new(0, 1), new(0, 0.5f), default);
        content.Attach(new Line(Axis.Horizontal) { Padding = new Edges(0, 0, Look.Margin, 0), Spacing = 22, AlignAcross = Align.Center, FillsAcross = true });
        content.Attach(new FitContent { Horizontally = true, Vertically = false });
        scroll = node.Attach(new ScrollView { Content = content.Holding(items), Viewport = view, Horizontal = true, Vertical = false });
        scroll.FadeEdges(Look.Margin);
        return node;
    }

    /// <summary>
    /// Lets what scrolls fade where it goes on. `beyond`: how far outside the view its content can be seen, above and below, or on the right.
    /// </summary>
    public static void FadeEdges(this ScrollView scroll, float beyond) => scroll.Node.Attach(new FadingEdges(scroll, beyond));
}
