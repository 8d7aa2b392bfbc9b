namespace Utils;

/// <summary>A switch that tells of taps alone: setting its value is heard by nobody.</summary>
public sealed class GameToggle : Component
{
    private readonly AnimatedSliderToggle m_Switch;

    public GameToggle()
    {
        m_Switch = Node.Add(new AnimatedSliderToggle { CanTurnBack = true });
        Node.Attach(new Line(Axis.Horizontal));
    }

    public bool Value => m_Switch.Value;

    public void AddOnValueChange(Action<bool> action) => m_Switch.AddOnToggle(action);
    public void SetValue(bool value) => m_Switch.ShowValue(value);
}
