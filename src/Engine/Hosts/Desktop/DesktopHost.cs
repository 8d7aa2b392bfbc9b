using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>How the program calls itself, and where its files are.</summary>
public sealed record DesktopSettings(string Title, string Identifier, string DataFolder, string ContentFolder);

/// <summary>The game in a window of the desktop. A process has one at a time.</summary>
public sealed unsafe partial class DesktopHost : IHost
{
    /// <summary>Nobody plays, and hardly anything moves.</summary>
    private const double LongRest = 0.04;
    private const string PlaceOfFiles = "XDG_DATA_HOME";

    private readonly IWindowScreen m_screen;
    private readonly WindowEvents m_reader;
    private readonly PosixSignalRegistration[] m_signals;
    private readonly List<HostEvent> m_events = [];
    private readonly SystemNotifications m_notifications = new();
    private ISoundDevice? m_sound;
    private volatile bool m_askedToEnd;
    private bool m_visible = true;
    private bool m_shown;
    private bool m_lost;

    public DesktopHost(DesktopSettings settings)
    {
        DataFolder = settings.DataFolder;
        ContentFolder = settings.ContentFolder;
        SDL_SetAppMetadata(settings.Title, typeof(DesktopHost).Assembly.GetName().Version?.ToString(3) ?? "", settings.Identifier);
        SDL_SetHint(SDL_HINT_NO_SIGNAL_HANDLERS, "1");
        // An idle game stands open all day: the display may sleep, and the desktop keeps its effects.
        SDL_SetHint(SDL_HINT_VIDEO_ALLOW_SCREENSAVER, "1");
        SDL_SetHint(SDL_HINT_VIDEO_X11_NET_WM_BYPASS_COMPOSITOR, "0");
        SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");
        // Who comes back from another program taps what is seen, not the window.
        SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1");
        // With this input extension a quick click arrives twice under some window managers.
        SDL_SetHint("SDL_VIDEO_X11_XINPUT2", "0");
        m_screen = GameWindow.Open(settings.Title);
        m_reader = new WindowEvents(m_screen.Window);
        (Language, Region) = SystemLocale.Read();
        PosixSignal[] ends = [PosixSignal.SIGTERM, PosixSignal.SIGINT, PosixSignal.SIGHUP, PosixSignal.SIGQUIT];
        m_signals = [.. ends.Select(signal => PosixSignalRegistration.Create(signal, AskToEnd))];
    }

    /// <summary>Where the system wants a program to keep what belongs to the player.</summary>
    public static string FolderFor(string name)
    {
        // A path that depends on where the program is started from is none: the next start would not find the saved game.
        if (Environment.GetEnvironmentVariable(PlaceOfFiles) is { } place && !Path.IsPathRooted(place)) SDL_unsetenv_unsafe(PlaceOfFiles);
        return SDL_GetPrefPath(name, name) ?? throw new IOException($"there is no place for files: {SDL_GetError()}");
    }

    /// <summary>A notice outside the game, for when it cannot run.</summary>
    public static void ShowProblem(string title, string text)
    {
        const uint ErrorIcon = 0x10;
        try { SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, title, text, null); }
        // The problem may be that the program's own libraries are missing.
        catch (DllNotFoundException) { if (OperatingSystem.IsWindows()) ShowBox(0, text, title, ErrorIcon); }
    }

    public double Now => SystemClock.Now;
    public DateTimeOffset UtcNow => DateTimeOffset.UtcNow;
    public int Seed { get; } = Random.Shared.Next();
    public TimeZoneInfo Zone => TimeZoneInfo.Local;
    public string DataFolder { get; }
    public string ContentFolder { get; }
    public string Language { get; }
    public string Region { get; }

    public IScreen? Screen => m_visible ? m_screen : null;
    /// <summary>Opened when first asked for, so that it does not hold up the start.</summary>
    public ISoundDevice Sound => m_sound ??= OpenSound();

    public string Clipboard
    {
        get => SDL_GetClipboardText() ?? "";
        set => SDL_SetClipboardText(value);
    }

    /// <summary>Called again and again while the player moves or resizes the window, where the system holds the program meanwhile.</summary>
    public void WhileHeld(Action frame) => HeldWindow.PlayOn(frame);

    /// <summary>Called when the system takes the display away and ends the program without asking.</summary>
    public void OnLost(Action lastCall) => LostDisplay.CallFirst(m_screen.Window, () =>
    {
        m_lost = true;
        lastCall();
    });

    public void SetIcon(Sprite sprite) => WindowIcon.Set(m_screen.Window, sprite);

    public IReadOnlyList<HostEvent> TakeEvents()
    {
        if (HeldWindow.IsPlaying)
        {
            (m_sound as SoundOutput)?.Feed();
            return [];
        }

        // The window appears together with its first picture.
        if (!m_shown && m_screen.HasPicture) m_shown = SDL_ShowWindow(m_screen.Window);

        m_events.Clear();
        SDL_Event happened;
        while (SDL_PollEvent(&happened))
        {
            if (happened.Type == SDL_EventType.SDL_EVENT_WINDOW_EXPOSED) m_screen.ShowAgain();
            if (happened.Type == SDL_EventType.SDL_EVENT_NOTIFICATION_ACTION_INVOKED) BringUp();
            if (happened.Type == SDL_EventType.SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED) m_screen.Forget();
            if (m_reader.Read(happened) is not { } read) continue;
            if (read is HostEvent.Visible visible) SetVisible(visible.IsVisible);
            m_events.Add(read);
        }
        HeldWindow.ThrowFailure();
        if (m_askedToEnd) m_events.Add(new HostEvent.Close());
        (m_sound as SoundOutput)?.Feed();
        return m_events.Count == 0 ? [] : m_events.ToArray();
    }

    /// <summary>Lets the processor rest until the next frame is due. The first event ends a long rest.</summary>
    public void Rest(double seconds)
    {
        if (seconds <= 0) return;
        if (seconds < LongRest)
        {
            SDL_DelayNS((ulong)(seconds * 1e9));
            return;
        }
        SpareMemory.Return();
        SDL_WaitEventTimeout(null, (int)(seconds * 1000));
    }

    /// <summary>Gives back what is no longer used. Takes about two frames.</summary>
    public static void ReturnMemory() => SpareMemory.Return();

    public void OpenUrl(string address)
    {
        // Addresses can come from outside: nothing but pages and letters is opened.
        var isOurs = Uri.TryCreate(address, UriKind.Absolute, out var uri) && uri.Scheme is "https" or "http" or "mailto";
        if (!isOurs || !SDL_OpenURL(address)) Log.Warning(this, $"cannot open \"{address}\"");
    }

    public void SetTextInput(bool wanted, Rect place = default)
    {
        if (!wanted) { SDL_StopTextInput(m_screen.Window); return; }
        // The system shows its choice of signs beside the field.
        var area = WindowSize.ToWindow(m_screen.Window, place);
        SDL_SetTextInputArea(m_screen.Window, &area, 0);
        SDL_StartTextInput(m_screen.Window);
    }

    /// <summary>Who is logging out answers no more, and a question would hold him up.</summary>
    public bool Ask(string title, string text, string yes, string no) => !m_lost && SystemQuestion.Ask(m_screen.Window, title, text, yes, no);
    public void Notify(string title, string text) => m_notifications.Show(title, text);
    public void TakeNotificationsBack() => m_notifications.TakeBack();

    public void Dispose()
    {
        foreach (var signal in m_signals) signal.Dispose();
        var patience = TimeSpan.FromSeconds(1);
        var isSilent = m_sound is not SoundOutput output || output.Finish(patience);
        m_screen.Dispose();
        // Under a call that hangs, nothing may be closed; the end of the program does it.
        if (m_notifications.Finish(patience) && isSilent) SDL_Quit();
    }

    private ISoundDevice OpenSound()
    {
        if (SoundOutput.Open() is not { } output) return new SilentDevice();
        output.Rest(!m_visible);
        return output;
    }

    /// <summary>Shows the window to whoever clicked on a notification, opened a link, or started the program again.</summary>
    public void BringUp() => RaisedWindow.BringUp(m_screen.Window);

    public static void LetOthersComeUp() => RaisedWindow.LetOthersComeUp();

    private void SetVisible(bool visible)
    {
        if (m_visible == visible) return;
        m_visible = visible;
        (m_sound as SoundOutput)?.Rest(!visible);
        // The player may have travelled meanwhile.
        if (visible) TimeZoneInfo.ClearCachedData();
    }

    private void AskToEnd(PosixSignalContext signal)
    {
        signal.Cancel = true;
        m_askedToEnd = true;
    }

    [LibraryImport("user32", EntryPoint = "MessageBoxW", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int ShowBox(nint window, string text, string title, uint kind);
}
