namespace Engine;

/// Something that takes keys and text while it is selected.
internal interface IKeyboardTarget
{
    void OnSelected();
    void OnDeselected();
    void OnKey(HostEvent.KeyPressed e);
    void OnText(string text);
}

/// Brings keys to what is selected. A press beside it ends the selection.
public sealed class KeyboardInput
{
    private readonly Runtime m_runtime;
    private IKeyboardTarget? m_selected;

    internal KeyboardInput(Runtime runtime) => m_runtime = runtime;

    /// Escape: leave what is in front.
    public Listeners OnBack { get; } = new();

    public void ClearSelection() => Selected = null;

    internal IKeyboardTarget? Selected
    {
        get => m_selected;
        set
        {
            if (m_selected == value) return;
            var before = m_selected;
            m_selected = value;
            if (before.Alive()) m_runtime.Hooks.Call(before, "deselected", before.OnDeselected);
            if (value != null && m_selected == value) m_runtime.Hooks.Call(value, "selected", value.OnSelected);
        }
    }

    internal void Hear(HostEvent happened)
    {
        var target = m_selected;
        switch (happened)
        {
            case HostEvent.KeyPressed key:
                if (target.Alive()) m_runtime.Hooks.Call(target, "key", () => target.OnKey(key));
                if (key is { Key: Key.Escape, IsRepeat: false }) OnBack.Raise();
                break;
            case HostEvent.TextTyped typed:
                if (target.Alive()) m_runtime.Hooks.Call(target, "text", () => target.OnText(typed.Text));
                break;
        }
    }
}
