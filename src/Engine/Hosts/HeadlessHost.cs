namespace Engine;

/// <summary>A host without a window: whoever holds it sets the clocks and sends the events.</summary>
public sealed class HeadlessHost(string dataFolder) : IHost
{
    private readonly List<HostEvent> m_events = [];

    public double Now { get; private set; } = 1000;
    public DateTimeOffset UtcNow { get; set; } = new(2026, 3, 2, 9, 0, 0, TimeSpan.Zero);
    public TimeZoneInfo Zone { get; set; } = TimeZoneInfo.Utc;
    public int Seed { get; init; } = 1;
    public string DataFolder { get; } = dataFolder;
    public string ContentFolder { get; init; } = Path.Combine(AppContext.BaseDirectory, "Content");
    public string Language { get; set; } = "en";
    public string Region { get; set; } = "US";
    public IScreen? Screen { get; set; }
    public ISoundDevice Sound { get; init; } = new SilentDevice();
    public string Clipboard { get; set; } = "";
    public List<string> OpenedAddresses { get; } = [];
    public List<(string Title, string Text)> Notifications { get; } = [];
    /// <summary>What the player answers when the system asks him.</summary>
    public Func<string, bool>? OnAsk { get; set; }
    public bool WantsText { get; private set; }

    /// <summary>Lets both clocks go on together.</summary>
    public void Pass(double seconds)
    {
        Now += seconds;
        UtcNow += TimeSpan.FromSeconds(seconds);
    }

    public void Send(HostEvent happened) => m_events.Add(happened);

    public IReadOnlyList<HostEvent> TakeEvents()
    {
        if (m_events.Count == 0) return [];
        var taken = m_events.ToArray();
        m_events.Clear();
        return taken;
    }

    public void OpenUrl(string address) => OpenedAddresses.Add(address);
    public void SetTextInput(bool wanted, Rect place = default) => WantsText = wanted;
    public void Notify(string title, string text) => Notifications.Add((title, text));
    public bool Ask(string title, string text, string yes, string no) => OnAsk?.Invoke(title) ?? false;
    public void TakeNotificationsBack() => Notifications.Clear();
    public void Dispose() { }
}
