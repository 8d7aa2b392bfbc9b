namespace Utils;

/// <summary>The switch of a setting: a knob that slides from off to on.</summary>
public sealed class AnimatedSliderToggle : Component, IPointerDown, IPointerUp
{
    private const double MoveTime = 0.05;
    private const float Width = 212, Height = 116, KnobSide = 92, Gap = 12;
    private static readonly Fill s_off = new SkiaSharp.SKColor(0x2E, 0x3A, 0x7A);

    private readonly Listeners<bool> m_OnToggle = new();
    private readonly Toggle m_Toggle;
    private readonly Panel m_Track;
    private readonly Node m_Knob;
    private Tween? m_SliderAnimation, m_HandleAnimation;

    public AnimatedSliderToggle()
    {
        Kit.Frame(s_off, Height / 2, catchesTaps: true).Named("Switch").Sized(Width, Height).Attach(this);
        m_Track = Node.Get<Panel>()!;
        m_Knob = Node.Add(Kit.Frame(Look.Text, KnobSide / 2, 8).Named("Knob").Sized(KnobSide, KnobSide).At(0, 0.5f, right: Gap));
        m_Toggle = Node.Attach(new Toggle());
        m_Toggle.OnChanged.Add(AnimChange);
    }

    /// <summary>A tap while the knob still moves turns it back. Else it comes too soon, and nothing happens.</summary>
    public bool CanTurnBack { get; init; }

    public void AddOnToggle(Action<bool> action) => m_OnToggle.Add(action);
    public void RemoveOnToggle(Action<bool> action) => m_OnToggle.Remove(action);

    public bool Value => m_Toggle.IsOn;

    /// <summary>Shows a stored setting at once, and tells it.</summary>
    public void FastChange(bool value)
    {
        ShowValue(value);
        m_OnToggle.Raise(value);
    }

    public void ShowValue(bool value)
    {
        m_SliderAnimation?.Kill();
        m_Toggle.SetSilently(value);
        Paint(value);
        Place(value ? 1 : 0);
    }

    private void AnimChange(bool value)
    {
        if (m_SliderAnimation is { IsFinished: false } && !CanTurnBack)
        {
            m_Toggle.SetSilently(!value);
            return;
        }
        Paint(value);
        m_SliderAnimation?.Kill();
        m_SliderAnimation = Tween.Virtual(value ? 0 : 1, value ? 1 : 0, MoveTime, share => Place((float)share)).Target(this);
        m_OnToggle.Raise(value);
    }

    private void Paint(bool value) => m_Track.Fill = value ? Look.GreenFill : s_off;
    private void Place(float share) => m_Knob.AnchoredPosition = new(Gap + share * (Width - KnobSide - 2 * Gap), 0);

    void IPointerDown.OnPointerDown(PointerEvent e) => ScaleKnob(0.85f);
    void IPointerUp.OnPointerUp(PointerEvent e) => ScaleKnob(1);

    private void ScaleKnob(float scale)
    {
        m_HandleAnimation?.Kill();
        m_HandleAnimation = Tween.Scale(m_Knob, scale, MoveTime).Ease(Ease.Linear);
    }
}
