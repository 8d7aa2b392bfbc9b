namespace Utils;

/// Hears swipes over its object: 1 to the next page, -1 to the one before. One for each drag.
public sealed class SwipeInputReader : Component, IBeginDrag, IDrag
{
    private const float SwipeThreshold = 50;

    private readonly Listeners<int> m_Swiped = new();
    private float m_Moved;
    private bool m_SwipeDetected;

    public void AddSwipeListener(Action<int> listener) => m_Swiped.Add(listener);
    public void RemoveSwipeListener(Action<int> listener) => m_Swiped.Remove(listener);

    void IBeginDrag.OnBeginDrag(PointerEvent e) => (m_Moved, m_SwipeDetected) = (0, false);

    void IDrag.OnDrag(PointerEvent e)
    {
        m_Moved += e.Movement.X;
        if (m_SwipeDetected || Math.Abs(m_Moved) <= SwipeThreshold) return;
        m_SwipeDetected = true;
        m_Swiped.Raise(m_Moved > 0 ? -1 : 1);
    }
}
