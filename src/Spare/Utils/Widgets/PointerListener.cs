using System.Collections;

namespace Utils;

/// <summary>Knows whether the pointer is over its object. Whoever asks in the frame in which it leaves still hears yes.</summary>
public sealed class PointerListener : Component, IPointerEnter, IPointerExit
{
    private TaskHandle? m_Leaving;

    public bool IsPointerOver { get; private set; }

    void IPointerEnter.OnPointerEnter(PointerEvent e)
    {
        StopTask(m_Leaving);
        IsPointerOver = true;
    }

    void IPointerExit.OnPointerExit(PointerEvent e) => m_Leaving = StartTask(Leave());

    private IEnumerator Leave()
    {
        yield return Wait.EndOfFrame;
        IsPointerOver = false;
    }
}
