using App.Core.Raid;
using App.Core.RateUs.Scripts.Signals;

namespace App.Core.Businesses;

/// <summary>Card in the list, and the window that the businesses of a kind share.</summary>
public abstract partial class Business<TData, TWindow>
{
    private BusinessCard? m_Card;

    /// <summary>The addresses of its card and of its window.</summary>
    protected virtual string PanelKey => Category + "Panel";
    protected virtual string WindowKey => Category + "View";
    public virtual Sprite? Picture => Houses.Of(Type.Sprite, Progress, Raid != null, IsUpgrading);
    /// <summary>"Mine · 3/20".</summary>
    protected string LevelOf(int level, int most) => WithType(TranslationManager.Format("current_max_format", "general", level, most));
    protected string WithType(string text) => $"{TypeName} · {text}";

    // ---- card

    public void SetActivePanel(bool isActive)
    {
        if (m_Card == null)
        {
            m_Card = Container.AssetLoader.InstantiateSync<BusinessCard>(PanelKey, Container.BusinessesController.GetPanelsTransform())!;
            m_Card.Init(OpenBusinessWindow);
        }
        if (isActive) m_Card.Show(this);
        m_Card.Node.SetActive(isActive);
    }

    public virtual void SetRaidInfo(RaidInfo? raidInfo)
    {
        Raid = raidInfo;
        // A saved business hears of its raid before it starts.
        if (m_Card != null) Changed();
    }

    public virtual void SetName(string name)
    {
        Data.DisplayName = name;
        Changed();
    }

    /// <summary>Number of things that can be done now, for the marks.</summary>
    protected virtual int AvailableCount => NextUpgrade is { } next && Container.SoftCurrencyController.IsEnough(next.Price) ? 1 : 0;

    public int UpdateAvailableAlerts()
    {
        var count = AvailableCount;
        ShownWindow?.SetAvailableAlertStatus(count);
        m_Card?.SetAvailableAlertStatus(count);
        return count;
    }

    // ---- windows

    private readonly HashSet<FurtherWindow> m_FurtherWindows = [];

    /// <summary>A window that all businesses of the kind share.</summary>
    protected T Shared<T>(string key, Action<T>? init = null, bool isPopup = false)
        where T : WindowView => Container.WindowCreator.GetShared(key, Container.PopupCanvas.GetTransform(), init, isPopup);
    /// <summary>The window of the kind, while it shows this business.</summary>
    protected TWindow? ShownWindow => Container.WindowCreator.FindShared<TWindow>(WindowKey) is { IsActive: true } window
        && ReferenceEquals(window.Business, this) ? window : null;
    /// <summary>The further windows, while they show this business.</summary>
    private IEnumerable<FurtherWindow> ShownFurtherWindows =>
        m_FurtherWindows.Where(window => window.Alive() && window.IsActive && ReferenceEquals(window.Business, this));

    /// <summary>Opens a further window for this business. `prepare` turns it to what was chosen; `init` wires a new one.</summary>
    protected void Open<T>(string key, Action<T>? prepare = null, Action<T>? init = null, bool isPopup = false) where T : FurtherWindow
    {
        var window = Shared(key, init, isPopup);
        window.Business = this;
        m_FurtherWindows.Add(window);
        prepare?.Invoke(window);
        window.Open(window.Show);
    }
    /// <summary>The place where the player sees what has happened here.</summary>
    private Node? SeenPlace => ShownWindow?.MainCard ?? m_Card?.Node;

    private void OpenBusinessWindow()
    {
        var window = Shared<TWindow>(WindowKey, made => made.Init(BoostForAds));
        window.SetBusiness(this);
        window.Open(() => UpdateBusinessWindow(window));
        Container.EventManager.TriggerEvent<BusinessOpenedSignal, string>(Category);
    }

    private void UpdateBusinessWindow(TWindow window)
    {
        window.ShowCommon(this);
        Show(window);
        UpdateTimers(window);
        window.SetAvailableAlertStatus(AvailableCount);
    }

    private void UpdateScreen()
    {
        m_Card?.Show(this);
        if (ShownWindow is { } window) UpdateBusinessWindow(window);
        foreach (var further in ShownFurtherWindows) further.Show();
    }

    private void UpdateTimers(TWindow? window)
    {
        UpdateUpgradeTimer(window);
        if (Boost is { } boost) window?.IncomeView?.UpdateBoostTimer(boost.EndDate - Now);
    }

    private void UpdateUpgradeTimer(TWindow? window)
    {
        if (UpgradeSecondsLeft is not { } left) return;
        m_Card?.UpdateTimer(left);
        window?.UpgradeTimer?.UpdateProgress(new(left, 1 - Math.Clamp((float)left / Math.Max(1, UpgradeSeconds), 0, 1)));
    }

    protected void ShowInterstitial(string reason) => Container.InterstitialController.ShowInterstitial(AdPlace, reason);

    // ---- what the buttons say. Every business of a kind hears it; only the one that the window shows acts.

    protected void OnMine<TSignal, T>(Action action) where TSignal : ISignal<T> where T : IBusiness =>
        On<TSignal, T>(business => { if (ReferenceEquals(business, this)) action(); });

    protected void OnMine<TSignal, T>(Action<T> action) where TSignal : ISignal<T> where T : IBusinessMessage =>
        On<TSignal, T>(message => { if (ReferenceEquals(message.Business, this)) action(message); });

    /// <summary>Hears a signal until the business is sold, or its scene ends.</summary>
    protected void On<TSignal, T>(Action<T> action) where TSignal : ISignal<T>
    {
        Container.EventManager.Subscribe<TSignal, T>(this, action);
        m_StopListening.Add(() => Container.EventManager.UnSubscribe<TSignal>(this));
    }

    private void On<TSignal>(Action action)
    {
        Container.EventManager.Subscribe<TSignal>(this, action);
        m_StopListening.Add(() => Container.EventManager.UnSubscribe<TSignal>(this));
    }
}
