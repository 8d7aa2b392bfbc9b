using Common.Platform;

namespace Common.Advertisement;

/// <summary>Keeps the next ad of one kind loaded, and remembers who waits for the one on the screen.</summary>
internal sealed class AdSlot(AdKind kind, IAdUnit unit, string unitId, Component owner)
{
    private const double ReloadDelay = 3;

    private Action<AdsOutputParams>? m_Callback;
    private string m_Place = "";
    private bool m_IsStarted;

    public string Format => kind.Format;
    public bool IsReady => m_IsStarted && unit.IsReady;

    public event Action? OnLoaded;
    public event Action? OnReward;
    /// <summary>The ad has left the screen, or never came; one of the next two follows.</summary>
    public event Action? OnReturnScreen;
    public event Action? OnHidden;
    public event Action? OnDisplayFailed;
    public event Action<AdInfo>? OnRevenue;

    public void Start()
    {
        m_IsStarted = true;
        unit.Loaded += () =>
        {
            Tell(kind.Loaded);
            OnLoaded?.Invoke();
        };
        unit.LoadFailed += error =>
        {
            Tell(kind.LoadFailed, error);
            owner.CallLater(Load, ReloadDelay);
        };
        unit.DisplayFailed += error =>
        {
            Tell(kind.DisplayFailed, error);
            Load();
            OnReturnScreen?.Invoke();
            OnDisplayFailed?.Invoke();
        };
        unit.Hidden += () =>
        {
            Tell(kind.Hidden);
            Load();
            OnReturnScreen?.Invoke();
            OnHidden?.Invoke();
        };
        unit.RewardReceived += () =>
        {
            Tell(kind.Rewarded);
            OnReward?.Invoke();
        };
        unit.RevenuePaid += info => OnRevenue?.Invoke(info);
        Load();
    }

    /// <summary>Asks for an ad; false while there is none yet.</summary>
    public bool TryLoad()
    {
        if (m_IsStarted) Load();
        return IsReady;
    }

    public void Show(Action<AdsOutputParams>? callback, AdsInputParams inputParams)
    {
        (m_Callback, m_Place) = (callback, inputParams.Place);
        unit.Show(inputParams.Prize);
    }

    /// <summary>Calls whoever waits, once.</summary>
    public void Complete(bool isSuccess)
    {
        var callback = m_Callback;
        m_Callback = null;
        callback?.Invoke(new AdsOutputParams(isSuccess, m_Place));
    }

    private void Load()
    {
        Tell(kind.Loading);
        unit.Load();
    }

    private void Tell(string? text, string error = "")
    {
        if (text != null) Log.Info(null, string.Format(text, unitId, error));
    }
}
