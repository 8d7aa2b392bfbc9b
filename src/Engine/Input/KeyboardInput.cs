using System.Numerics;

namespace Engine;

/// <summary>Something that takes keys and text while it is selected.</summary>
internal interface IKeyboardTarget
{
    void OnSelected();
    void OnDeselected();
    void OnKey(HostEvent.KeyPressed e);
    void OnText(string text);
}

/// <summary>Brings keys to what is selected, or else scrolls. A press beside what is selected ends the selection.</summary>
public sealed class KeyboardInput
{
    private readonly Runtime m_runtime;
    private IKeyboardTarget? m_selected;

    internal KeyboardInput(Runtime runtime) => m_runtime = runtime;

    /// <summary>Escape: leave what is in front.</summary>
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
                else if (Steps(key.Key) is var steps && steps != Vector2.Zero) m_runtime.Pointer.Scroll(steps);
                if (key is { Key: Key.Escape, IsRepeat: false }) OnBack.Raise();
                break;
            case HostEvent.TextTyped typed:
                if (target.Alive()) m_runtime.Hooks.Call(target, "text", () => target.OnText(typed.Text));
                break;
        }
    }

    /// <summary>Key pressed, as steps of the wheel.</summary>
    private static Vector2 Steps(Key key) => key switch
    {
        Key.Up => new(0, 1),
        Key.Down => new(0, -1),
        Key.Left => new(1, 0),
        Key.Right => new(-1, 0),
        Key.PageUp => new(0, 7),
        Key.PageDown => new(0, -7),
        Key.Home => new(0, 1e6f),
        Key.End => new(0, -1e6f),
        _ => default,
    };
}
