namespace Utils;

public enum PointerEventKind { Down, Up, Click, Enter, Exit }

/// <summary>Lets any object hear the pointer. Each call adds a listener.</summary>
public static class EventTriggerExtention
{
    private sealed class Down(Action<PointerEvent> call) : Component, IPointerDown { void IPointerDown.OnPointerDown(PointerEvent e) => call(e); }
    private sealed class Up(Action<PointerEvent> call) : Component, IPointerUp { void IPointerUp.OnPointerUp(PointerEvent e) => call(e); }
    private sealed class Click(Action<PointerEvent> call) : Component, IPointerClick { void IPointerClick.OnPointerClick(PointerEvent e) => call(e); }
    private sealed class Enter(Action<PointerEvent> call) : Component, IPointerEnter { void IPointerEnter.OnPointerEnter(PointerEvent e) => call(e); }
    private sealed class Exit(Action<PointerEvent> call) : Component, IPointerExit { void IPointerExit.OnPointerExit(PointerEvent e) => call(e); }

    public static void AddClickCallback(this Node trigger, Action<PointerEvent> action) => trigger.Attach(new Click(action));
    public static void AddClickCallback(this Node trigger, Action action) => trigger.AddCallback(action, PointerEventKind.Click);

    public static void AddCallback(this Node trigger, Action action, PointerEventKind kind) => trigger.Attach<Component>(kind switch
    {
        PointerEventKind.Down => new Down(_ => action()),
        PointerEventKind.Up => new Up(_ => action()),
        PointerEventKind.Enter => new Enter(_ => action()),
        PointerEventKind.Exit => new Exit(_ => action()),
        _ => new Click(_ => action()),
    });
}
