namespace Engine;

/// Lets what scrolls fade where it goes on.
public sealed class FadingEdges : Component
{
    private const float Length = 80, BesideContent = 40;

    private readonly ScrollView m_scroll;
    private readonly Panel m_above, m_below;

    /// `beyond`: how far above and below the view its content can be seen.
    public FadingEdges(ScrollView scroll, float beyond)
    {
        m_scroll = scroll;
        m_scroll.Node.Attach(this);
        m_above = Node.Add(new Node("Above").Free().AtTop(Length, -beyond, -BesideContent)).Attach(new Panel());
        m_below = Node.Add(new Node("Below").Free().AtBottom(Length, -beyond, -BesideContent)).Attach(new Panel());
        m_scroll.OnChanged.Add(_ => Follow());
        Follow();
    }

    private void Follow()
    {
        var isLonger = m_scroll.Content!.Height > Node.Height + 0.5f;
        Show(m_above, isLonger && m_scroll.VerticalPosition < 0.999f, isTop: true);
        Show(m_below, isLonger && m_scroll.VerticalPosition > 0.001f, isTop: false);
    }

    /// In the colour that the window or screen has there.
    private void Show(Panel edge, bool isShown, bool isTop)
    {
        edge.Node.SetActive(isShown);
        if (!isShown || Node.GetInParents<Panel>() is not { } frame) return;
        var (end, whole) = (edge.Node.WorldCorners()[isTop ? 1 : 0], frame.Node);
        var color = frame.Fill.To.Mix(frame.Fill.From, (whole.FromWorld(end).Y - whole.Rect.YMin) / whole.Height);
        edge.Fill = new Fill(color, color.WithAlpha(0), isTop ? -90 : 90);
    }
}
