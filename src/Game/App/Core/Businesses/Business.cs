using System.Collections;
using System.Numerics;
using App.Core.Alerts;
using App.Core.Raid;
using App.Core.RateUs.Scripts.Signals;
using App.Core.UI.Utility;
using Common.ApplicationQuit.Signals;
using SkiaSharp;
using Utils.Timer;

namespace App.Core.Businesses;

/// What all kinds do alike: one upgrade at a time, boosts, a panel in the list, a window that the businesses of a kind share.
/// A ticket or a video ends an upgrade at once or raises the income for a while.
public abstract class Business<TData, TWindow> : IBusiness, IBusinessNotificationController, IBusinessAvailableAlertHandler
    where TData : BusinessData where TWindow : BusinessWindow
{
    private readonly List<Action> m_StopListening = [];
    private BusinessPanel? m_Panel;
    private TaskHandle? m_SecondTask;
    private bool m_AdStatus;

    // ---- what the kinds differ in

    public abstract string Category { get; }
    protected abstract string PanelKey { get; }
    protected abstract string WindowKey { get; }
    protected abstract string AdPlace { get; }
    /// The table with the kind's name, for notifications.
    protected abstract string TextTable { get; }
    public abstract SKColor GetColor();
    public abstract GradientColor GetGradientColor();
    public abstract BigInteger GetCapitalization();
    /// An hour, without boosts.
    protected abstract BigInteger BaseIncome { get; }
    protected abstract long UpgradeSeconds { get; }
    public abstract bool CanUpgrade { get; }
    public abstract string LevelText { get; }
    public abstract float Progress { get; }
    protected abstract TData MakeData(string companyType, string displayName);
    /// Reads its configuration and mends its record.
    protected abstract void Load();
    protected abstract void Listen();
    /// An upgrade has ended.
    protected abstract void RaiseLevel();
    protected abstract void Show(TWindow window);

    // ---- what others read

    protected ControllersContainer Container { get; private set; } = null!;
    public TData Data { get; private set; } = null!;
    public BoostList Boosts { get; private set; } = null!;
    public BusinessDto? Type { get; private set; }
    public BigInteger Income { get; private set; }
    public RaidInfo? Raid { get; private set; }
    public Sprite? Picture => Houses.Of(Type?.Sprite, Progress, Raid != null);
    public Result<string> Size => new(Type?.Size, Type?.Size != null);
    public BigInteger GetIncome() => Income;
    public BigInteger GetTotalIncome() => Data.TotalIncome;
    public string GetDisplayName() => Data.DisplayName;
    public IBusinessData GetData() => Data;
    protected static long Now => TimeMaster.UnixNow;

    // ---- life

    public void SetData(IBusinessData data)
    {
        if (data is TData own && own.GetCategory() == Category) Data = own;
    }

    public IBusinessData CreateData(string companyType, string displayName) => Data = MakeData(companyType, displayName);

    public void Init(ControllersContainer container)
    {
        Container = container;
        Type = container.BusinessesController.GetBusinessDto(Data.GetCompanyType());
        Load();
        Boosts = new BoostList(Data.Boosts);
        UpdateIncome();
        Listen();
        On<BusinessBoostClickSignal, IBusiness>(business => { if (business == this) BuyBoost(); });
        On<LostFocusSignal>(() => GlobalCoroutineProvider.Stop(m_SecondTask));
        On<GetFocusSignal>(StartSeconds);
        StartSeconds();
    }

    public void Dispose()
    {
        m_StopListening.ForEach(stop => stop());
        m_SecondTask?.Stop();
        if (Data.IsUpgrading) Container.NotificationsScheduler.DeactivateUpgradeNotification(Data.UpgradeEndDate);
    }

    /// Until the business is sold, or its scene ends.
    protected void On<TSignal, T>(Action<T> action) where TSignal : ISignal<T>
    {
        Container.EventManager.Subscribe<TSignal, T>(this, action);
        m_StopListening.Add(() => Container.EventManager.UnSubscribe<TSignal>(this));
    }

    protected void On<TSignal>(Action action)
    {
        Container.EventManager.Subscribe<TSignal>(this, action);
        m_StopListening.Add(() => Container.EventManager.UnSubscribe<TSignal>(this));
    }

    private void StartSeconds()
    {
        m_SecondTask?.Stop();
        m_SecondTask = GlobalCoroutineProvider.DoCoroutine(EverySecond());
    }

    /// Waits before its first look: what was missed is paid before upgrades and boosts end.
    private IEnumerator EverySecond()
    {
        while (true)
        {
            yield return Wait.RealSeconds(1);
            var now = Now;
            if (Data.IsUpgrading && now >= Data.UpgradeEndDate)
            {
                Upgrade();
                continue;
            }
            if (Data.IsUpgrading) ShowTimer(now);
            if (Container.AdsController.IsRewardReady != m_AdStatus) ShowAdStatus();
            if (Boosts.DropEnded(now)) OnBoostsChanged();
            else if (Boosts.Own is { } boost) ShownWindow?.UpdateBoostTimer(boost.EndDate - now);
        }
    }

    // ---- income

    public void AddTotalIncome(BigInteger amount) => Data.TotalIncome += amount;
    public virtual BigInteger GetOfflineIncome(long now, long last) => Boosts.GetOfflineIncome(BaseIncome, last, now);

    private void UpdateIncome()
    {
        Income = Boosts.Raise(BaseIncome, Now);
        Container.EventManager.TriggerEvent<BusinessUpdateIncomeSignal>();
    }

    // ---- upgrades

    protected void StartUpgrade()
    {
        Data.IsUpgrading = true;
        Data.UpgradeEndDate = Now + UpgradeSeconds;
        ScheduleUpgradeNotifications();
        Refresh();
        ShowTimer(Now);
        ShowAdStatus();
    }

    protected void SkipUpgrade()
    {
        if (Data.IsUpgrading) Container.Shortcut.Take(AdPlace, "skip_time", Upgrade);
    }

    /// The time is over, or was skipped; a video may end after the upgrade did.
    private void Upgrade()
    {
        if (!Data.IsUpgrading) return;
        Data.IsUpgrading = false;
        RaiseLevel();
        UpdateIncome();
        Container.NotificationsScheduler.DeactivateUpgradeNotification(Data.UpgradeEndDate);
        Refresh();
        UpdateAlert();
    }

    protected void UpdateAlert() => Container.EventManager.TriggerEvent<UpdateBusinessAvailableAlertSignal, IBusinessAvailableAlertHandler>(this);

    public void ScheduleUpgradeNotifications()
    {
        if (!Data.IsUpgrading || Container.BusinessesController.GetCategoryDto(Category) is not { IsExist: true } category) return;
        Container.NotificationsScheduler.ActivateUpgradeNotification(TranslationManager.TranslateRaw(category.Object.DisplayName, TextTable), Data.UpgradeEndDate);
    }

    public int UpdateAvailableAlerts()
    {
        var count = CanUpgrade ? 1 : 0;
        ShownWindow?.SetAvailableAlertStatus(count);
        m_Panel?.SetAvailableAlertStatus(count);
        return count;
    }

    // ---- boosts

    private void BuyBoost() => Container.Shortcut.Take(AdPlace, "business_boost", () =>
    {
        var dto = Container.BusinessesController.BoostForAds;
        AddBoost(new BusinessBoost { StartDate = Now, EndDate = Now + dto.TimeInSeconds, Percent = dto.Percent });
    });

    public void AddBoost(IBusinessBoost boost)
    {
        if (Boosts.TryAdd(boost, Now)) OnBoostsChanged();
    }

    private void OnBoostsChanged()
    {
        UpdateIncome();
        Refresh();
    }

    // ---- screen

    protected TWindow Window => Container.WindowCreator.GetShared<TWindow>(WindowKey, Container.PopupCanvas.GetTransform(), window => window.Init(Container.EventManager));
    /// While it shows this business.
    private TWindow? ShownWindow => Container.WindowCreator.FindShared<TWindow>(WindowKey) is { IsActive: true } window && window.Business == this ? window : null;

    public void SetActivePanel(bool isActive)
    {
        if (m_Panel == null)
        {
            m_Panel = Container.AssetLoader.InstantiateSync<BusinessPanel>(PanelKey, Container.BusinessesController.GetPanelsTransform())!;
            m_Panel.Button.OnClick.Set(Open);
        }
        if (isActive) RefreshPanel();
        m_Panel.Node.SetActive(isActive);
        if (isActive && Runtime.Current.IsPlayable) m_Panel.Node.Appear();
    }

    public void SetRaidInfo(RaidInfo? raidInfo)
    {
        Raid = raidInfo;
        if (m_Panel != null) Refresh();
    }

    public void SetName(string name)
    {
        Data.DisplayName = name;
        Refresh();
    }

    private void Open()
    {
        ShowAll(Window);
        if (Data.IsUpgrading) ShowTimer(Now, Window);
        m_AdStatus = Container.AdsController.IsRewardReady;
        Window.SetAdStatus(m_AdStatus);
        Container.WindowsManager.Open(WindowKey);
        UpdateAvailableAlerts();
        Container.EventManager.TriggerEvent<BusinessOpenedSignal, string>(Category);
    }

    protected void Refresh()
    {
        if (m_Panel != null) RefreshPanel();
        if (ShownWindow is { } window) ShowAll(window);
    }

    private void RefreshPanel() =>
        m_Panel!.Show(Picture, GetDisplayName(), LevelText, Income, Progress, Raid != null, Data.IsUpgrading ? Data.UpgradeEndDate - Now : null);

    private void ShowAll(TWindow window)
    {
        window.Show(this, Picture, LevelText, Progress, Raid, Boosts.Own, Data.IsUpgrading, Container.SkipItCurrencyController.Value > 0);
        Show(window);
    }

    private void ShowTimer(long now, TWindow? window = null)
    {
        var left = Data.UpgradeEndDate - now;
        m_Panel?.UpdateTimer(left);
        (window ?? ShownWindow)?.UpdateTimer(left, 1 - Math.Clamp((float)left / Math.Max(1, UpgradeSeconds), 0, 1));
    }

    private void ShowAdStatus()
    {
        m_AdStatus = Container.AdsController.IsRewardReady;
        // Readiness is the same for all: the window takes it whatever business it shows.
        Container.WindowCreator.FindShared<TWindow>(WindowKey)?.SetAdStatus(m_AdStatus);
    }
}
