using Material.Icons;

namespace Utils;

/// <summary>A round button that repeats what it does while it is held.</summary>
public sealed class TouchButton : Component, IUpdate
{
    private const float StartHoldDelay = 0.6f, RepeatRate = 0.1f;

    private readonly Button m_Button;
    private readonly HoldHandler m_Press;
    private Action? m_Callback, m_OnPointerDownCallback, m_OnPointerUpCallback;
    private double m_HoldTimer;
    private int m_Repeats;

    public TouchButton(MaterialIconKind icon, float side = Look.SmallestTap)
    {
        Kit.RoundButton(out m_Button, icon, Look.PlainFill, Look.Text, side).Attach(this);
        m_Press = Node.Attach(new HoldHandler());
        m_Press.AddHoldListener(() =>
        {
            (m_HoldTimer, m_Repeats) = (0, 0);
            m_OnPointerDownCallback?.Invoke();
        });
        m_Press.AddReleaseListener(() => m_OnPointerUpCallback?.Invoke());
        m_Button.OnClick.ReplaceAll(() =>
        {
            // Letting go after repeats is no tap.
            if (m_Repeats == 0) m_Callback?.Invoke();
        });
    }

    public bool IsPointerPressed => m_Press.IsHeld;
    /// <summary>Takes the place of the earlier callback.</summary>
    public void AddPointerDownCallback(Action callback) => m_OnPointerDownCallback = callback;
    /// <summary>Takes the place of the earlier callback.</summary>
    public void AddPointerUpCallback(Action callback) => m_OnPointerUpCallback = callback;
    public void SetInteractable(bool isInteractable) => m_Button.Interactable = isInteractable;
    public void SetCallback(Action callback) => m_Callback = callback;

    void IUpdate.Update()
    {
        // Time in which it rests is not made up for.
        if (!IsPointerPressed || !m_Button.Interactable) return;
        m_HoldTimer += Runtime.FrameTime;
        while (m_Button.Interactable && m_HoldTimer >= StartHoldDelay + m_Repeats * RepeatRate)
        {
            m_Repeats++;
            m_Callback?.Invoke();
        }
    }
}
