namespace App.Core.Windows;

/// <summary>The usual window: a component that is shown and hidden with its object.</summary>
public abstract class WindowView : Component, IWindowGraphics
{
    public SignalEventsProducer SignalEvents { get; } = new();
    /// <summary>Set once the window is registered.</summary>
    internal WindowWrapper? Wrapper { get; set; }

    /// <summary>What the kit has built around the content of a window or a popup.</summary>
    protected Node Frame => Node.Find("Frame")!;

    /// <summary>The window can be seen.</summary>
    public bool IsActive { get; private set; }
    /// <summary>The player has decided what the window asked.</summary>
    public bool IsAnswered { get; private set; }

    public virtual void SetActive(bool isActive)
    {
        IsActive = isActive;
        if (this.Alive()) Node.SetActive(isActive);
    }

    /// <summary>Shows the window. `fill` writes what it shows, right before it appears, and again each time it comes back into view.</summary>
    public bool Open(Action? fill = null) => (Wrapper ?? throw new InvalidOperationException($"{Name} is no window yet")).Open(fill);

    /// <summary>Shows a window that no tap has asked for: who taps on for what lay there does not hit it.</summary>
    public bool OpenUnasked() => Open(Runtime.Pointer.ComeUnasked);

    /// <summary>"Back" first leaves what lies open inside the window. Answers whether there was something.</summary>
    public virtual bool TryGoBack() => false;

    /// <summary>Button that "back" on the keyboard presses in a window that a tap beside it does not close.</summary>
    public virtual Button? BackButton => null;

    /// <summary>Does what the player decided, once, however often the button is tapped while the window still leaves.</summary>
    protected void RunOnce(Action? action)
    {
        if (IsAnswered) return;
        IsAnswered = true;
        try
        {
            action?.Invoke();
        }
        catch
        {
            AllowAgain();
            throw;
        }
    }

    /// <summary>Called each time the window is shown, and when the decision could not be carried out.</summary>
    public void AllowAgain() => IsAnswered = false;

    /// <summary>Asks the window manager to close this window.</summary>
    public virtual void Close() => SignalEvents.ProduceCloseSignal();
}
