using System.Numerics;

namespace Engine;

/// <summary>What the layer needs from outside: time, a place for files, a screen, input, and what the computer knows.</summary>
public interface IHost : IDisposable
{
    /// <summary>Seconds that only grow, and that count the computer's sleep.</summary>
    double Now { get; }
    DateTimeOffset UtcNow { get; }
    TimeZoneInfo Zone { get; }
    /// <summary>Where all chance of the game begins: two games with the same seed have the same luck.</summary>
    int Seed { get; }

    string DataFolder { get; }
    string ContentFolder { get; }
    /// <summary>Two letters each, such as "en" and "US".</summary>
    string Language { get; }
    string Region { get; }

    /// <summary>None while there is nothing to draw on.</summary>
    IScreen? Screen { get; }
    ISoundDevice Sound { get; }
    string Clipboard { get; set; }

    IReadOnlyList<HostEvent> TakeEvents();
    void OpenUrl(string address);
    /// <summary>Text typed by the player is wanted, or no longer.</summary>
    void SetTextInput(bool wanted, Rect place = default);
    /// <summary>Speaks through the system. A click on it brings the window up.</summary>
    void Notify(string title, string text);
    void TakeNotificationsBack();
    /// <summary>A question outside the game, which stands still meanwhile. Answers whether it was `yes`.</summary>
    bool Ask(string title, string text, string yes, string no);
}

/// <summary>What happened to the window, the pointer or the keys since the last frame.</summary>
public abstract record HostEvent
{
    /// <summary>Minimised, hidden and wholly covered windows cannot be seen.</summary>
    public sealed record Visible(bool IsVisible) : HostEvent;
    /// <summary>Another program has the keyboard, or the canvas moved away under the hand: what is pressed is released.</summary>
    public sealed record PressesLost : HostEvent;
    public sealed record Close : HostEvent;
    /// <summary>Positions are in canvas units from the bottom left corner, whatever the window's size.</summary>
    public sealed record PointerMoved(Vector2 Position, int Pointer = 0) : HostEvent;
    public sealed record PointerPressed(Vector2 Position, int Pointer = 0) : HostEvent;
    public sealed record PointerReleased(Vector2 Position, int Pointer = 0) : HostEvent;
    public sealed record Wheel(Vector2 Position, Vector2 Steps) : HostEvent;
    public sealed record KeyPressed(Key Key, KeyModifiers Modifiers = KeyModifiers.None, bool IsRepeat = false) : HostEvent;
    public sealed record TextTyped(string Text) : HostEvent;
}

public enum Key { Other, Escape, Enter, Tab, Backspace, Delete, Left, Right, Up, Down, Home, End, PageUp, PageDown, Space, A, C, V, X }

[Flags]
public enum KeyModifiers { None = 0, Shift = 1, Control = 2, Alt = 4 }
