namespace Engine;

/// <summary>Lets what scrolls fade where it goes on.</summary>
public sealed class FadingEdges : Component
{
    private const float Length = 80, LevelLength = 170, BesideContent = 40;

    private readonly ScrollView m_scroll;
    private readonly Panel m_before, m_behind;

    internal FadingEdges(ScrollView scroll, float beyond)
    {
        m_scroll = scroll;
        m_before = Edge("Before", isStart: true);
        m_behind = Edge("Behind", isStart: false);
        m_scroll.OnChanged.Add(_ => Follow());

        Panel Edge(string name, bool isStart)
        {
            var edge = scroll.Node.Add(new Node(name).Free());
            if (!scroll.Horizontal) _ = isStart ? edge.AtTop(Length, -beyond, -BesideContent) : edge.AtBottom(Length, -beyond, -BesideContent);
            else
            {
                var x = isStart ? 0 : 1;
                (edge.AnchorMin, edge.AnchorMax, edge.Pivot) = (new(x, 0), new(x, 1), new(x, 0.5f));
                (edge.SizeDelta, edge.AnchoredPosition) = (new(LevelLength, BesideContent), new(x * beyond, 0));
            }
            return edge.Hidden().Attach(new Panel());
        }
    }

    /// <summary>What stands behind it is known only now.</summary>
    protected internal override void OnStarted() => Follow();

    private void Follow()
    {
        var (content, view) = (m_scroll.Content!, m_scroll.Viewport ?? Node);
        var isLonger = m_scroll.Horizontal ? content.Width > view.Width + 0.5f : content.Height > view.Height + 0.5f;
        var done = m_scroll.Horizontal ? m_scroll.HorizontalPosition : 1 - m_scroll.VerticalPosition;
        Show(m_before, isLonger && done > 0.001f, isStart: true);
        Show(m_behind, isLonger && done < 0.999f, isStart: false);
    }

    /// <summary>The edge takes the colour that the window or screen has behind it.</summary>
    private void Show(Panel edge, bool isShown, bool isStart)
    {
        var frame = Node.GetInParents<Panel>();
        edge.Node.SetActive(isShown && frame != null);
        if (!isShown || frame == null) return;
        var (end, whole) = (edge.Node.WorldCorners()[isStart ? 1 : 0], frame.Node);
        var color = frame.Fill.To.Mix(frame.Fill.From, (whole.FromWorld(end).Y - whole.Rect.YMin) / whole.Height);
        edge.Fill = new Fill(color, color.WithAlpha(0), m_scroll.Horizontal ? isStart ? 0 : 180 : isStart ? -90 : 90);
    }
}
