namespace Engine;

/// <summary>Makes the object as large as its text or its arranged children.</summary>
public sealed class FitContent : Component
{
    private bool m_horizontally, m_vertically = true;

    public bool Horizontally { get => m_horizontally; set { m_horizontally = value; Node.WishesChanged(); } }
    public bool Vertically { get => m_vertically; set { m_vertically = value; Node.WishesChanged(); } }
}

/// <summary>Keeps the object a square: one side follows the other.</summary>
public sealed class FitAspect : Component, IRectListener
{
    private Axis m_follows = Axis.Vertical;

    public Axis Follows { get => m_follows; set { m_follows = value; Changed(); } }

    internal float Length(Node node) => m_follows == Axis.Horizontal ? node.SizeNow.Y : node.SizeNow.X;

    void IRectListener.OnRectChanged() => Changed();

    private void Changed()
    {
        Node.Arrangement?.Await();
        Node.Parent?.LayoutChanged();
    }
}
