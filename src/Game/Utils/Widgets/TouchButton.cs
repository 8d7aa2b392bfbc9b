using Material.Icons;

namespace Utils;

/// A round button that repeats what it does while it is held.
public sealed class TouchButton : Component, IPointerDown, IPointerUp, IUpdate
{
    private const float StartHoldDelay = 0.6f, RepeatRate = 0.1f;

    private readonly Button m_Button;
    private readonly AlphaGroup m_CanvasGroup;
    private Action? m_Callback;
    private double m_HoldTimer;
    private int m_Repeats;

    public TouchButton(MaterialIconKind icon)
    {
        var node = Kit.RoundButton(out m_Button, icon, Look.PlainFill, Look.Text);
        node.Attach(this);
        m_CanvasGroup = node.Attach(new AlphaGroup());
        m_Button.OnClick.Set(() =>
        {
            // Letting go after repeats is no tap.
            if (m_Repeats == 0) m_Callback?.Invoke();
        });
    }

    public bool IsPointerPressed { get; private set; }

    public void SetCallback(Action callback) => m_Callback = callback;

    public void SetInteractable(bool isInteractable)
    {
        m_Button.Interactable = isInteractable;
        m_CanvasGroup.Alpha = isInteractable ? 1 : 0.6f;
    }

    void IPointerDown.OnPointerDown(PointerEvent e) => (IsPointerPressed, m_HoldTimer, m_Repeats) = (true, 0, 0);
    void IPointerUp.OnPointerUp(PointerEvent e) => IsPointerPressed = false;
    protected override void OnDisabled() => IsPointerPressed = false;

    void IUpdate.Update()
    {
        if (!IsPointerPressed) return;
        m_HoldTimer += Runtime.FrameTime;
        while (m_Button.Interactable && m_HoldTimer >= StartHoldDelay + m_Repeats * RepeatRate)
        {
            m_Repeats++;
            m_Callback?.Invoke();
        }
    }
}
