using SkiaSharp;

namespace Engine;

/// <summary>What lies far behind every page.</summary>
public sealed class Backdrop
{
    public Sprite? Picture { get; set; }
    /// <summary>What lies beside the canvas, in its units, however wide the window is.</summary>
    public Sprite? Beside { get; set; }
}

/// <summary>
/// Shows the backdrop below a list that ends high above it. Between the cards of a longer one it would look like dirt.
/// `up`: so much of the screen is covered below it, or so much lower its object begins. On a page with a bar at its foot it stands on that.
/// </summary>
public sealed class Horizon(float up = 0) : Component, ILateUpdate
{
    /// <summary>Height by which the last card of a list may reach into the backdrop.</summary>
    private const float Roofs = 400;

    private readonly Image m_picture = new() { Color = SKColors.White.WithAlpha(150) };
    private ScrollView[] m_lists = [];
    private Node? m_footer;
    private float? m_up;

    protected override void OnAttached() => Node.Attach(m_picture);
    protected internal override void OnEnabled()
    {
        m_lists = [.. Node.GetAllInChildren<ScrollView>().Where(list => list.Vertical)];
        m_footer = Node.Children.FirstOrDefault(child => child.Name == Kit.FooterName);
        Raise();
    }

    private void Raise()
    {
        // The bar has round corners: the ground goes on behind them.
        var covered = up + (m_footer is { ActiveSelf: true } ? Math.Max(0, m_footer.Height - Look.WindowRadius) : 0);
        if (covered == m_up) return;
        m_up = covered;
        m_picture.Sprite = new SceneSprite().With(Runtime.Current.State<Backdrop>().Picture, 0, -covered, Canvas.Units.X, Canvas.Units.Y);
    }

    void ILateUpdate.LateUpdate()
    {
        Raise();
        var end = Node.Rect.YMax - Canvas.Units.Y + m_up!.Value + Roofs;
        m_picture.Enabled = !m_lists.Any(list => list.Node.ActiveInHierarchy
            && list.Content is { } content
            && Node.FromWorld(content.ToWorld(new(0, content.Rect.YMin))).Y < end);
    }
}
