using System.Numerics;

namespace Utils;

/// <summary>Pages side by side, one at a time. Goes on to the next by itself when nobody swipes.</summary>
public abstract class ImageCarousel : Component, IUpdate
{
    private const float SnapSpeed = 10, AutoScrollDelay = 10, EventSnapDistance = 0.1f;

    private readonly Listeners<int> m_PageChanged = new();
    private double m_Timer;
    private bool m_MovingToTarget;

    public int TargetPage { get; private set; }
    protected int PageCount { get; private set; }
    /// <summary>Page that is shown; 1.5 is half-way from the second page to the third.</summary>
    protected abstract float Position { get; set; }

    public void AddPageChangeListener(Action<int> listener) => m_PageChanged.Add(listener);
    public void RemovePageChangeListener(Action<int> listener) => m_PageChanged.Remove(listener);

    /// <summary>Jumps to the first page.</summary>
    public void Init(int pageCount)
    {
        (PageCount, TargetPage, m_Timer, m_MovingToTarget) = (pageCount, 0, 0, false);
        Position = 0;
        m_PageChanged.Raise(0);
    }

    public void UserSwipe(int direction) => GoTo(Math.Clamp(TargetPage + Math.Sign(direction), 0, Math.Max(0, PageCount - 1)));

    void IUpdate.Update()
    {
        if (PageCount < 2) return;
        m_Timer += Runtime.FrameTime;
        if (m_Timer >= AutoScrollDelay) GoTo((TargetPage + 1) % PageCount);

        var page = Position;
        if (page != TargetPage)
        {
            page += (TargetPage - page) * (float)Math.Min(1, Runtime.FrameTime * SnapSpeed);
            if (Math.Abs(page - TargetPage) < 0.001f) page = TargetPage;
            Position = page;
        }
        if (!m_MovingToTarget || Math.Abs(page - TargetPage) >= EventSnapDistance) return;
        m_MovingToTarget = false;
        m_PageChanged.Raise(TargetPage);
    }

    private void GoTo(int page) => (TargetPage, m_Timer, m_MovingToTarget) = (page, 0, true);
}

/// <summary>Carousel whose pages fill it.</summary>
public sealed class PositionImageCarousel : ImageCarousel
{
    private readonly Node m_Root;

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

    protected override float Position
    {
        get => m_Root.Width > 0 ? -m_Root.AnchoredPosition.X / m_Root.Width : 0;
        set => m_Root.AnchoredPosition = new Vector2(-value * m_Root.Width, 0);
    }
}
