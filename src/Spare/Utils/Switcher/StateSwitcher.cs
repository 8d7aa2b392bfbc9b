namespace Utils;

/// <summary>Gives a part of a view one of several looks, by number. What lies outside shows the nearest one.</summary>
public abstract class AbstractSwitcher
{
    /// <summary>As it was asked for.</summary>
    protected int m_State;

    /// <summary>Hears the number that was asked for.</summary>
    public event Action<int>? StateChanged;
    public abstract int MaxState { get; }

    public int State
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

    /// <summary>State 1 while the toggle is on, 0 while it is off.</summary>
    public void Follow(Toggle toggle)
    {
        toggle.OnChanged.Add(Set);
        Set(toggle.IsOn);
        void Set(bool isOn) => State = isOn ? 1 : 0;
    }
}

/// <summary>One value for each state, and what is done with it: `new StateSwitcher&lt;SKColor>(color => text.Color = color, grey, green)`.</summary>
public class StateSwitcher<T>(Action<T> apply, params T[] states) : AbstractSwitcher
{
    public override int MaxState => states.Length - 1;
    protected override void UpdateState() => apply(states[State]);
}

/// <summary>Switches several at once.</summary>
public sealed class StateSwitcherCompound(params AbstractSwitcher[] switchers) : AbstractSwitcher
{
    private readonly AbstractSwitcher[] m_StateSwitchers = switchers;

    public override int MaxState => m_StateSwitchers.Max(switcher => switcher.MaxState);

    protected override void UpdateState()
    {
        foreach (var switcher in m_StateSwitchers) switcher.State = m_State;
    }
}
