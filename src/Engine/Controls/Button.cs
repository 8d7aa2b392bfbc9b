namespace Engine;

/// <summary>Something to tap. Sinks a little while it is pressed.</summary>
public sealed class Button : Control, IPointerDown, IPointerUp, IPointerClick
{
    private const float SunkScale = 0.96f;

    private Tween? m_sinking;

    public Listeners OnClick { get; } = new();

    void IPointerDown.OnPointerDown(PointerEvent e)
    {
        if (CanBeUsed) SinkTo(SunkScale, 0.06);
    }

    void IPointerUp.OnPointerUp(PointerEvent e) => SinkTo(1, 0.14);

    void IPointerClick.OnPointerClick(PointerEvent e) => Press();

    /// <summary>Acts as a tap does.</summary>
    public void Press()
    {
        if (!CanBeUsed) return;
        TellUse();
        OnClick.Raise();
    }

    protected internal override void OnDisabled()
    {
        m_sinking?.Kill();
        Node.Sinking = 1;
    }

    private void SinkTo(float scale, double seconds)
    {
        m_sinking?.Kill();
        if (Node.Sinking != scale) m_sinking = Tween.To(() => Node.Sinking, value => Node.Sinking = value, scale, seconds);
    }
}
