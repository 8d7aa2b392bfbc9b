using Common.Platform;

namespace Common.Advertisement;

/// One kind of ad: keeps the next one loaded, and remembers who waits for the one on the screen.
internal sealed class AdSlot(IAdUnit unit, string format, Component owner)
{
    private const double ReloadDelay = 3;

    private Action<AdsOutputParams>? m_callback;
    private string m_place = "";
    private bool m_isStarted;

    public string Format => format;
    public bool IsReady => m_isStarted && unit.IsReady;

    public event Action? OnLoaded;
    public event Action? OnReward;
    public event Action? OnReturnScreen;
    public event Action? OnDisplayFailed;
    public event Action<AdInfo>? OnRevenue;

    public void Start()
    {
        m_isStarted = true;
        unit.Loaded += () => OnLoaded?.Invoke();
        unit.LoadFailed += error =>
        {
            Log.Info(owner, $"{format} ad failed to load. Trying again in {ReloadDelay} seconds; {error}");
            owner.CallLater(unit.Load, ReloadDelay);
        };
        unit.DisplayFailed += error =>
        {
            Log.Info(owner, $"{format} ad failed to display. Loading the next one; {error}");
            unit.Load();
            OnReturnScreen?.Invoke();
            OnDisplayFailed?.Invoke();
        };
        unit.Hidden += () =>
        {
            Log.Info(owner, $"{format} ad is hidden. Loading the next one");
            unit.Load();
            OnReturnScreen?.Invoke();
        };
        unit.RewardReceived += () => OnReward?.Invoke();
        unit.RevenuePaid += info => OnRevenue?.Invoke(info);
        unit.Load();
    }

    /// False: there is none yet.
    public bool TryLoad()
    {
        if (m_isStarted) unit.Load();
        return IsReady;
    }

    public void Show(Action<AdsOutputParams>? callback, string place)
    {
        (m_callback, m_place) = (callback, place);
        unit.Show();
    }

    /// Tells whoever waits, once.
    public void Complete(bool isSuccess)
    {
        var callback = m_callback;
        m_callback = null;
        callback?.Invoke(new AdsOutputParams(isSuccess, m_place));
    }
}
