namespace Utils;

/// <summary>Gives a part of a view one of several looks, by number. What lies outside shows the nearest one.</summary>
public abstract class AbstractSwitcherBehaviour
{
    private int m_State;

    /// <summary>Hears the number that was asked for.</summary>
    public event Action<int>? StateChanged;
    public abstract int MaxState { get; }

    public virtual int State
    {
        get => Math.Clamp(m_State, 0, MaxState);
        set
        {
            m_State = value;
            UpdateState();
            StateChanged?.Invoke(value);
        }
    }

    protected abstract void UpdateState();
}

/// <summary>One value for each state, and what is done with it: `new StateSwitcher&lt;SKColor>(color => text.Color = color, grey, green)`.</summary>
public class StateSwitcher<T>(Action<T> apply, params T[] states) : AbstractSwitcherBehaviour
{
    public override int MaxState => states.Length - 1;
    protected override void UpdateState() => apply(states[State]);
}

/// <summary>Switches several at once, right after it has told its own listeners.</summary>
public sealed class StateSwitcherCompound(params AbstractSwitcherBehaviour[] switchers) : AbstractSwitcherBehaviour
{
    public override int MaxState => switchers.Max(switcher => switcher.MaxState);

    public override int State
    {
        get => base.State;
        set
        {
            base.State = value;
            foreach (var switcher in switchers) switcher.State = value;
        }
    }

    protected override void UpdateState() { }
}

/// <summary>State 1 while the toggle is on, 0 while it is off.</summary>
public sealed class ToggleStateSwitcherListener(AbstractSwitcherBehaviour switcher, Toggle toggle) : Component
{
    protected override void OnCreated()
    {
        toggle.OnChanged.Add(Switch);
        Switch(toggle.IsOn);
    }

    protected override void OnDestroyed() => toggle.OnChanged.Remove(Switch);

    private void Switch(bool isOn) => switcher.State = isOn ? 1 : 0;
}
