namespace Utils;

/// <summary>Hears swipes anywhere on the screen: 1 to the next page, -1 to the one before. One for each touch.</summary>
public sealed class SwipeInputReader : Component, IUpdate
{
    private readonly Listeners<int> m_Swiped = new();
    private float m_TouchStartPosition;
    private bool m_SwipeDetected = true;

    public float SwipeThreshold { get; init; } = 50;

    public void AddSwipeListener(Action<int> listener) => m_Swiped.Add(listener);
    public void RemoveSwipeListener(Action<int> listener) => m_Swiped.Remove(listener);

    protected override void OnEnabled() => m_SwipeDetected = true; // a touch that began before is none of its own

    void IUpdate.Update()
    {
        if (Runtime.Pointer.Touches is not [var touch]) return;
        if (touch.Phase == TouchPhase.Began) (m_TouchStartPosition, m_SwipeDetected) = (touch.Position.X, false);
        var moved = touch.Position.X - m_TouchStartPosition;
        if (touch.Phase != TouchPhase.Moved || m_SwipeDetected || Math.Abs(moved) <= SwipeThreshold) return;
        m_SwipeDetected = true;
        m_Swiped.Raise(moved > 0 ? -1 : 1);
    }
}
