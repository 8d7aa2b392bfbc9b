using Material.Icons;

namespace Engine;

public static partial class Kit
{
    /// Covers the screen; what the player does not see below it cannot be tapped.
    public static Node Screen(Node root)
    {
        root.Stretch();
        root.Attach(new Panel { Fill = Look.NightFill, CatchesTaps = true });
        return root;
    }

    /// A window over the whole screen: a title, a close button, and the content below them.
    public static Node Window(Node root, Node title, out Button close, params ReadOnlySpan<Node> content)
    {
        Screen(root);
        root.Add(Row(24,
            title.Grow(),
            RoundButton(out close, MaterialIconKind.Close, Look.WellFill, Look.Dim)).Named("Header").AtTop(200, 40, Look.Margin));
        root.Add(Column(Look.Gap, content).Named("Content").Fills(Look.Margin, 260, Look.Margin, 60));
        return root;
    }

    /// A frame in the middle of the screen, as high as its content. Taps beside it reach what lies behind.
    public static Node Popup(Node root, float width, params ReadOnlySpan<Node> content)
    {
        root.Stretch();
        var frame = new Node("Frame").At(0.5f, 0.5f);
        frame.SetSize(Axis.Horizontal, width);
        frame.Attach(new Panel
        {
            Fill = Look.WindowFill, Radius = Look.WindowRadius, Edge = Look.WindowEdge, EdgeWidth = 4,
            Shadow = Shadow.Soft(30), CatchesTaps = true,
        });
        frame.Attach(new Line(Axis.Vertical) { Padding = new Edges(80, 70), Spacing = Look.Gap, FillsAcross = true });
        frame.Attach(new FitContent());
        return root.Holding(frame.Holding(content));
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
