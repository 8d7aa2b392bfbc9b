using System.Collections;
using System.Numerics;
using App.Core.Alerts;
using App.Core.Raid;
using App.Core.RateUs.Scripts.Signals;
using App.Core.UI;
using App.Core.UI.Utility;
using Common.Advertisement;
using Common.Analytics;
using Common.ApplicationQuit.Signals;
using SkiaSharp;
using Utils.Timer;

namespace App.Core.Businesses;

/// <summary>
/// What all kinds do alike: a record, a card in the list, a window that the businesses of a kind share, one look at the clock a second.
/// A record that is `IBoostedData` brings boosts, one that is `IUpgradedData` upgrades that take time.
/// </summary>
public abstract class Business<TData, TWindow> : IShownBusiness, IBusinessNotificationController, IBusinessAvailableAlertHandler
    where TData : BusinessData where TWindow : BusinessWindow
{
    private readonly List<Action> m_StopListening = [];
    private BusinessCard? m_Card;
    private TaskHandle? m_SecondTask;
    private BigInteger m_Income;

    // ---- what every kind says of itself

    public abstract string Category { get; }
    /// <summary>The addresses of its card and of its window.</summary>
    protected virtual string PanelKey => Category + "Panel";
    protected virtual string WindowKey => Category + "View";
    public abstract SKColor GetColor();
    public abstract GradientColor GetGradientColor();
    public abstract BigInteger GetCapitalization();
    public abstract string LevelText { get; }
    public abstract float Progress { get; }
    protected abstract TData MakeData(string companyType, string displayName);
    /// <summary>Reads its configuration and mends its record. An error here keeps the business out of the game, and its record in the file.</summary>
    protected abstract void Load();
    /// <summary>Shows what is the kind's own; the rest is there.</summary>
    protected abstract void Show(TWindow window);

    // ---- what it may add

    protected virtual void Listen() { }
    /// <summary>The income of an hour, without boosts.</summary>
    protected virtual BigInteger BaseIncome => 0;
    /// <summary>How much can be done now, for its mark.</summary>
    protected virtual int AvailableCount => 0;
    protected virtual void OnSecond(long now) { }
    /// <summary>The seconds that the running upgrade takes in all.</summary>
    protected virtual long UpgradeSeconds => 0;
    protected virtual BigInteger BaseIncomeAfterUpgrade => BaseIncome;
    /// <summary>The next one; none at the top.</summary>
    protected virtual UpgradeOffer? Upgrade => null;
    /// <summary>For the statistics.</summary>
    protected virtual string SkipReason => AnalyticsInfo.SkipTime;
    /// <summary>Takes over what an upgrade has brought.</summary>
    protected virtual void CompleteUpgrade() { }
    protected virtual BusinessBoostController MakeBoosts(List<IBusinessBoost> saved) => new(saved);
    /// <summary>The boost that can be had for this business alone.</summary>
    protected virtual IncomeBoostDto BoostForAds => Container.BusinessesController.BoostForAds;

    // ---- what others read

    protected ControllersContainer Container { get; private set; } = null!;
    public TData Data { get; private set; } = null!;
    public BusinessBoostController Boosts { get; private set; } = null!;
    public BusinessDto Type { get; private set; } = null!;
    public string TypeName => LocalizeStub.Localize(Type.DisplayName);
    public BusinessBoost? Boost => Boosts.Boost;
    public RaidInfo? Raid { get; private set; }
    public virtual Sprite? Picture => Houses.Of(Type.Sprite, Progress, Raid != null, IsUpgrading);
    public Result<string> Size => new(Type.Size, Type.Size != null);
    public BigInteger GetIncome() => m_Income;
    public BigInteger GetTotalIncome() => Data.TotalIncome;
    public string GetDisplayName() => Data.DisplayName;
    public IBusinessData GetData() => Data;
    protected string AdPlace => AnalyticsInfo.GetPlace(Category);
    protected static long Now => TimeMaster.UnixNow;
    /// <summary>"Mine · 3/20".</summary>
    protected string LevelOf(int level, int most) => WithType(TranslationManager.Format("current_max_format", "general", level, most));
    protected string WithType(string text) => $"{TypeName} · {text}";

    // ---- life

    public void SetData(IBusinessData data)
    {
        if (data is TData own && own.GetCategory() == Category) Data = own;
    }

    public IBusinessData CreateData(string companyType, string displayName) => Data = MakeData(companyType, displayName);

    public void Init(ControllersContainer container)
    {
        Container = container;
        Type = container.BusinessesController.GetBusinessDto(Data.GetCompanyType())
            ?? throw new InvalidDataException($"there is no company type {Data.GetCompanyType()}");
        Boosts = MakeBoosts(Data is IBoostedData boosted ? boosted.Boosts : []);
        Load();
        Changed();
        On<BusinessBoostClickSignal, IBusiness>(business => { if (business == this) BuyBoost(); });
        On<LostFocusSignal>(() => m_SecondTask?.Stop());
        On<GetFocusSignal>(StartSeconds);
        Listen();
        StartSeconds();
    }

    public virtual void Dispose()
    {
        m_StopListening.ForEach(stop => stop());
        m_StopListening.Clear();
        m_SecondTask?.Stop();
        StopUpgradeNotification();
    }

    /// <summary>Until the business is sold, or its scene ends. A kind may listen to what all businesses listen to.</summary>
    protected void On<TSignal, T>(Action<T> action) where TSignal : ISignal<T> => Container.EventManager.Subscribe<TSignal, T>(Listener<TSignal>(), action);

    protected void On<TSignal>(Action action) => Container.EventManager.Subscribe<TSignal>(Listener<TSignal>(), action);

    /// <summary>The bus calls each listener once for a signal.</summary>
    private object Listener<TSignal>()
    {
        var listener = new object();
        m_StopListening.Add(() => Container.EventManager.UnSubscribe<TSignal>(listener));
        return listener;
    }

    /// <summary>Every business of a kind hears the buttons of their window; only the one that it shows acts.</summary>
    protected void OnMine<TSignal, T>(Action action) where TSignal : ISignal<T> where T : IBusiness =>
        On<TSignal, T>(business => { if (ReferenceEquals(business, this)) action(); });

    /// <summary>A message, too, is for the business that it names.</summary>
    protected void OnMine<TSignal, T>(Action<T> action) where TSignal : ISignal<T> where T : IBusinessMessage => On<TSignal, T>(message =>
    {
        if (ReferenceEquals(message.Business, this)) action(message);
    });

    // ---- time

    private void StartSeconds()
    {
        m_SecondTask?.Stop();
        m_SecondTask = GlobalCoroutineProvider.DoCoroutine(EverySecond());
    }

    /// <summary>Waits before its first look: what was missed is paid before upgrades and boosts end.</summary>
    private IEnumerator EverySecond()
    {
        for (string? fault = null; ;)
        {
            yield return Wait.RealSeconds(1);
            try
            {
                CatchUp(Now);
                ShowTimers();
            }
            catch (Exception e)
            {
                // The clock goes on, and what fails each second is told once.
                if (e.Message != fault) Log.Exception(this, e, GetDisplayName());
                fault = e.Message;
            }
        }
    }

    public void CatchUp(long now)
    {
        EndUpgradeBy(now);
        if (Boosts.CheckBoosts(now)) Changed();
        OnSecond(now);
    }

    protected void EndUpgradeBy(long now)
    {
        if (RunningUpgrade is { } upgrade && IsOver(upgrade.UpgradeEndDate, now)) EndUpgrade();
    }

    /// <summary>Some kinds still work on an upgrade in the second of its end.</summary>
    protected virtual bool IsOver(long upgradeEnd, long now) => now >= upgradeEnd;

    // ---- income

    public virtual void AddTotalIncome(BigInteger amount) => Data.TotalIncome += amount;

    /// <summary>The income between two moments. An upgrade that has ended meanwhile counts from its end on.</summary>
    public virtual BigInteger GetOfflineIncome(long now, long last)
    {
        if (RunningUpgrade is not { } upgrade) return Boosts.GetOfflineIncome(BaseIncome, last, now);
        var end = Math.Clamp(upgrade.UpgradeEndDate, last, now);
        return Boosts.GetOfflineIncome(BaseIncome, last, end) + Boosts.GetOfflineIncome(BaseIncomeAfterUpgrade, end, now);
    }

    // ---- upgrades

    private IUpgradedData? RunningUpgrade => Data is IUpgradedData { IsUpgrading: true } upgrade ? upgrade : null;
    public bool IsUpgrading => RunningUpgrade != null;
    public UpgradeOffer? NextUpgrade => IsUpgrading ? null : Upgrade;
    public long? UpgradeSecondsLeft => RunningUpgrade is { } upgrade ? Math.Max(0, upgrade.UpgradeEndDate - Now) : null;

    protected UpgradeOffer OfferFor(BigInteger price) => new(price, BaseIncomeAfterUpgrade - BaseIncome, UpgradeSeconds);
    /// <summary>By how much the next upgrade raises the income of an hour, with the boosts that run now.</summary>
    public BigInteger UpgradeGain => Boosts.GetIncome(BaseIncomeAfterUpgrade, Now) - Boosts.GetIncome(BaseIncome, Now);

    /// <summary>The caller has made sure that none runs, and has taken the price.</summary>
    protected void StartUpgrade()
    {
        var upgrade = (IUpgradedData)Data;
        (upgrade.IsUpgrading, upgrade.UpgradeEndDate) = (true, Now + UpgradeSeconds);
        ScheduleUpgradeNotifications();
        Changed();
    }

    protected void SkipUpgrade()
    {
        if (RunningUpgrade is not { } upgrade) return;
        var end = upgrade.UpgradeEndDate;
        // The upgrade may end during the break, and the next one begin.
        Container.Shortcut.Take(AdPlace, SkipReason, new(Picture, GetDisplayName()), () => { if (RunningUpgrade?.UpgradeEndDate == end) EndUpgrade(); });
    }

    private void EndUpgrade()
    {
        StopUpgradeNotification();
        RunningUpgrade!.IsUpgrading = false;
        CompleteUpgrade();
        if (SeenPlace is { } card) Celebration.Middle(card);
        Changed();
    }

    public void ScheduleUpgradeNotifications()
    {
        if (RunningUpgrade is { } upgrade && Container.BusinessesController.GetCategoryDto(Category) is { IsExist: true } category)
            Container.NotificationsScheduler.ActivateUpgradeNotification(LocalizeStub.Localize(category.Object.DisplayName), upgrade.UpgradeEndDate);
    }

    protected void StopUpgradeNotification()
    {
        if (RunningUpgrade is { } upgrade) Container.NotificationsScheduler.DeactivateUpgradeNotification(upgrade.UpgradeEndDate);
    }

    // ---- boosts

    private void BuyBoost()
    {
        if (Boost != null) return;
        var dto = BoostForAds;
        var prize = new Prize(Picture, $"{GetDisplayName()} {BoostTextUtility.GetBoostText(dto.TimeInSeconds, dto.Percent)}");
        Container.Shortcut.Take(AdPlace, AnalyticsInfo.BusinessBoost, prize, () =>
        {
            if (Boost == null) AddDefaultBoost(dto);
        });
    }

    private void AddDefaultBoost(IncomeBoostDto dto) =>
        AddBoost(new BusinessBoost { StartDate = Now, EndDate = Now + dto.TimeInSeconds, Percent = dto.Percent });

    public virtual void AddBoost(IBusinessBoost boost)
    {
        if (Data is IBoostedData && Boosts.AddBoost(boost, Now)) Changed();
    }

    // ---- marks

    public int UpdateAvailableAlerts()
    {
        var count = AvailableCount;
        ShownWindow?.SetAvailableAlertStatus(count);
        m_Card?.SetAvailableAlertStatus(count);
        return count;
    }

    // ---- screen

    private TWindow Window => Shared<TWindow>(WindowKey, window => window.Init(BoostForAds));
    /// <summary>The window of the kind, while it shows this business.</summary>
    protected TWindow? ShownWindow => FindOpen<TWindow>(WindowKey) is { } window && ReferenceEquals(window.Business, this) ? window : null;

    /// <summary>The place where the player sees what has happened here.</summary>
    protected Node? SeenPlace => ShownWindow?.MainCard ?? m_Card?.Node;

    /// <summary>A window that all businesses of the kind share.</summary>
    protected T Shared<T>(string key, Action<T>? init = null, bool isPopup = false)
        where T : WindowView => Container.WindowCreator.GetShared(key, Container.PopupCanvas.GetTransform(), init, isPopup);
    /// <summary>A shared window, while it can be seen.</summary>
    protected T? FindOpen<T>(string key) where T : WindowView => Container.WindowCreator.FindShared<T>(key) is { IsActive: true } window ? window : null;

    public void SetActivePanel(bool isActive)
    {
        if (m_Card == null)
        {
            m_Card = Container.AssetLoader.InstantiateSync<BusinessCard>(PanelKey, Container.BusinessesController.GetPanelsTransform())!;
            m_Card.Init(Open);
        }
        if (isActive) m_Card.Show(this);
        m_Card.Node.SetActive(isActive);
    }

    public void SetRaidInfo(RaidInfo? raidInfo)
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

    private void Open()
    {
        var window = Window;
        window.SetBusiness(this);
        window.Open(() => ShowAll(window));
        Container.EventManager.TriggerEvent<BusinessOpenedSignal, string>(Category);
    }

    /// <summary>Brings income, card, window and mark up to date. Whatever has changed here, this tells it.</summary>
    protected virtual void Changed()
    {
        m_Income = Boosts.GetIncome(BaseIncome, Now);
        m_Card?.Show(this);
        if (ShownWindow is { } window) ShowAll(window);
        Container.EventManager.TriggerEvent<BusinessUpdateIncomeSignal>();
        Container.EventManager.TriggerEvent<UpdateBusinessAvailableAlertSignal, IBusinessAvailableAlertHandler>(this);
    }

    private void ShowAll(TWindow window)
    {
        window.ShowCommon(this);
        Show(window);
        ShowTimers(window);
        window.SetAvailableAlertStatus(AvailableCount);
    }

    private void ShowTimers() => ShowTimers(ShownWindow);

    private void ShowTimers(TWindow? window)
    {
        if (UpgradeSecondsLeft is { } left)
        {
            m_Card?.UpdateTimer(left);
            window?.UpgradeTimer?.UpdateProgress(new(left, 1 - Math.Clamp((float)left / Math.Max(1, UpgradeSeconds), 0, 1)));
        }
        if (Boost is { } boost) window?.IncomeView?.UpdateBoostTimer(boost.EndDate - Now);
    }

    protected void ShowInterstitial(string reason) =>
        Container.InterstitialController.ShowInterstitial(AdPlace, reason);
}
