using System.Numerics;

namespace Utils;

/// Pages side by side, one at a time. Goes on to the next by itself when nobody swipes.
public sealed class PositionImageCarousel : Component, IUpdate
{
    private const float SnapSpeed = 10, AutoScrollDelay = 10, EventSnapDistance = 0.1f;

    private readonly Listeners<int> m_PageChanged = new();
    private readonly Node m_Root;
    private int m_PageCount;
    private double m_Timer;
    private bool m_MovingToTarget;

    /// Each page fills the carousel.
    public PositionImageCarousel(params ReadOnlySpan<Node> pages)
    {
        Node.Attach(new Mask());
        m_Root = Node.Add(new Node("Pages").Fills());
        for (var i = 0; i < pages.Length; i++)
        {
            m_Root.Add(pages[i]);
            (pages[i].AnchorMin, pages[i].AnchorMax) = (new Vector2(i, 0), new Vector2(i + 1, 1));
            (pages[i].SizeDelta, pages[i].AnchoredPosition) = (Vector2.Zero, Vector2.Zero);
        }
    }

    public int TargetPage { get; private set; }

    public void AddPageChangeListener(Action<int> listener) => m_PageChanged.Add(listener);
    public void RemovePageChangeListener(Action<int> listener) => m_PageChanged.Remove(listener);

    /// Jumps to the first page.
    public void Init(int pageCount)
    {
        (m_PageCount, TargetPage, m_Timer, m_MovingToTarget) = (pageCount, 0, 0, false);
        m_Root.AnchoredPosition = Vector2.Zero;
        m_PageChanged.Raise(0);
    }

    public void UserSwipe(int direction) => GoTo(Math.Clamp(TargetPage + Math.Sign(direction), 0, Math.Max(0, m_PageCount - 1)));

    void IUpdate.Update()
    {
        if (m_PageCount < 2) return;
        m_Timer += Runtime.FrameTime;
        if (m_Timer >= AutoScrollDelay) GoTo((TargetPage + 1) % m_PageCount);

        var page = -m_Root.AnchoredPosition.X / m_Root.Width;
        if (page == TargetPage) return;
        page += (TargetPage - page) * (float)Math.Min(1, Runtime.FrameTime * SnapSpeed);
        if (Math.Abs(page - TargetPage) < 0.001f) page = TargetPage;
        m_Root.AnchoredPosition = new Vector2(-page * m_Root.Width, 0);
        if (!m_MovingToTarget || Math.Abs(page - TargetPage) >= EventSnapDistance) return;
        m_MovingToTarget = false;
        m_PageChanged.Raise(TargetPage);
    }

    private void GoTo(int page) => (TargetPage, m_Timer, m_MovingToTarget) = (page, 0, true);
}
