using SkiaSharp;

namespace Engine;

/// What lies far behind every page.
public sealed class Backdrop
{
    public Sprite? Picture { get; set; }
}

/// Shows the backdrop below a list that is too short to reach the lower edge. Between the cards of a longer one it would look like dirt.
internal sealed class Horizon : Component, ILateUpdate
{
    private readonly Image m_picture = new() { Sprite = Runtime.Current.State<Backdrop>().Picture, Color = SKColors.White.WithAlpha(150) };
    private ScrollView[] m_lists = [];

    protected override void OnAttached() => Node.Attach(m_picture);
    protected internal override void OnEnabled() => m_lists = [.. Node.GetAllInChildren<ScrollView>().Where(list => list.Vertical)];

    void ILateUpdate.LateUpdate() =>
        m_picture.Enabled = !m_lists.Any(list => list.Node.ActiveInHierarchy && list.Content is { } content && content.Height > list.Node.Height + 0.5f);
}
