using Material.Icons;

namespace Utils;

/// A round button that repeats what it does while it is held.
public sealed class TouchButton : Component, IPointerDown, IPointerUp, IUpdate
{
    private const float StartHoldDelay = 0.6f, RepeatRate = 0.1f;

    private readonly Button m_Button;
    private Action? m_Callback;
    private bool m_IsPressed;
    private double m_HoldTimer;
    private int m_Repeats;

    public TouchButton(MaterialIconKind icon)
    {
        Kit.RoundButton(out m_Button, icon, Look.PlainFill, Look.Text).Attach(this);
        m_Button.OnClick.Set(() =>
        {
            // Letting go after repeats is no tap.
            if (m_Repeats == 0) m_Callback?.Invoke();
        });
    }

    public bool Interactable { get => m_Button.Interactable; set => m_Button.Interactable = value; }
    public void SetCallback(Action callback) => m_Callback = callback;

    void IPointerDown.OnPointerDown(PointerEvent e) => (m_IsPressed, m_HoldTimer, m_Repeats) = (true, 0, 0);
    void IPointerUp.OnPointerUp(PointerEvent e) => m_IsPressed = false;

    void IUpdate.Update()
    {
        if (!m_IsPressed) return;
        m_HoldTimer += Runtime.FrameTime;
        while (Interactable && m_HoldTimer >= StartHoldDelay + m_Repeats * RepeatRate)
        {
            m_Repeats++;
            m_Callback?.Invoke();
        }
    }
}
