using System.Collections;
using System.Numerics;
using App.Core.Alerts;
using App.Core.Raid;
using App.Core.RateUs.Scripts.Signals;
using App.Core.UI.Utility;
using Common.ApplicationQuit.Signals;
using SkiaSharp;
using Utils.Timer;

namespace App.Core.Businesses.Levelled;

/// A business that climbs a ladder of levels. Each upgrade costs money and time; a ticket or a video ends it at once or doubles the income for a while.
public abstract class LevelledBusiness : IBusiness, IBusinessNotificationController, IBusinessAvailableAlertHandler
{
    private const int BoostSeconds = 21600;
    private const int BoostPercent = 100;

    private LevelledBusinessData m_Data = null!;
    private LevelledBusinessDto m_Dto = null!;
    private BoostList m_Boosts = null!;
    private LevelledBusinessPanel? m_Panel;
    private RaidInfo? m_RaidInfo;
    private TaskHandle? m_SecondTask;
    private bool m_AdStatus;

    // ---- what the kinds differ in

    public abstract string Category { get; }
    protected abstract string PanelKey { get; }
    protected abstract string ViewKey { get; }
    protected abstract string AdPlace { get; }
    /// The table with the kind's name, for notifications.
    protected abstract string TextTag { get; }
    public abstract SKColor GetColor();
    public abstract GradientColor GetGradientColor();
    protected abstract LevelledBusinessData MakeData(string companyType, string displayName);
    protected abstract void SendUpgrade(int level, string size);
    protected abstract void ListenToWindow();
    protected abstract void StopListeningToWindow();

    // ---- what others read

    public Result<string> Size { get; private set; }
    public LevelledBusinessData Data => m_Data;
    public LevelledBusinessDto Dto => m_Dto;
    public BigInteger Income { get; private set; }
    public BigInteger Capitalization { get; private set; }
    public int CurrentLevel => m_Data.Level;
    public Sprite? Picture { get; private set; }
    public string Subtype { get; private set; } = "";
    public event Action? LevelChanged;

    public BigInteger GetIncome() => Income;
    public BigInteger GetCapitalization() => Capitalization;
    public BigInteger GetTotalIncome() => m_Data.TotalIncome;
    public string GetDisplayName() => m_Data.DisplayName;
    public BigInteger GetUpgradePrice() => Level.UpgradePrice;
    public IBusinessData GetData() => m_Data;
    public bool IsTopLevel => CurrentLevel >= m_Dto.Levels.Count - 1;

    protected ControllersContainer Container { get; private set; } = null!;
    private BusinessLevelDto Level => m_Dto.Levels[CurrentLevel];
    private static long Now => TimeMaster.UnixNow;

    // ---- life

    public void SetData(IBusinessData data)
    {
        if (data is LevelledBusinessData own && own.GetCategory() == Category) m_Data = own;
    }

    public IBusinessData CreateData(string companyType, string displayName) => m_Data = MakeData(companyType, displayName);

    public void Init(ControllersContainer container)
    {
        Container = container;
        container.ConfigLoader.LoadConfig<LevelledBusinessDto>(m_Data.GetCompanyType(), out var dto);
        m_Dto = dto ?? throw new InvalidOperationException($"{m_Data.GetCompanyType()} has no levels");
        if (m_Data.Level >= m_Dto.Levels.Count || m_Data.Level < 0)
        {
            Log.Error(this, $"{m_Data.GetCompanyType()} has no level {m_Data.Level + 1}");
            m_Data.Level = Math.Clamp(m_Data.Level, 0, m_Dto.Levels.Count - 1);
        }
        if (IsTopLevel) m_Data.UpgradeIsProgress = false;
        if (container.BusinessesController.GetBusinessDto(m_Data.GetCompanyType()) is { } type)
        {
            Subtype = LocalizeStub.Localize(type.DisplayName);
            Size = new Result<string>(type.Size, type.Size != null);
            Picture = type.Sprite;
        }
        m_Boosts = new BoostList(m_Data.Boosts);
        UpdateIncome();
        UpdateCapitalization(m_Data.UpgradeIsProgress ? CurrentLevel + 1 : CurrentLevel);

        var bus = container.EventManager;
        ListenToWindow();
        bus.Subscribe<BusinessBoostClickSignal, IBusiness>(this, BuyBoost);
        bus.Subscribe<LostFocusSignal>(this, () => GlobalCoroutineProvider.Stop(m_SecondTask));
        bus.Subscribe<GetFocusSignal>(this, StartSeconds);
        StartSeconds();
    }

    public void Dispose()
    {
        var bus = Container.EventManager;
        StopListeningToWindow();
        bus.UnSubscribe<BusinessBoostClickSignal>(this);
        bus.UnSubscribe<LostFocusSignal>(this);
        bus.UnSubscribe<GetFocusSignal>(this);
        m_SecondTask?.Stop();
        if (m_Data.UpgradeIsProgress) Container.NotificationsScheduler.DeactivateUpgradeNotification(m_Data.UpgradeEndDate);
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
            if (m_Data.UpgradeIsProgress && now >= m_Data.UpgradeEndDate)
            {
                Upgrade();
                continue;
            }
            if (m_Data.UpgradeIsProgress) ShowTimer(now);
            if (Container.AdsController.IsRewardReady != m_AdStatus) ShowAdStatus();
            if (m_Boosts.DropEnded(now)) OnBoostsChanged();
            else if (m_Boosts.Own is { } boost) ShownView?.UpdateBoostTimer(boost.EndDate - now);
        }
    }

    // ---- income

    public void AddTotalIncome(BigInteger amount) => m_Data.TotalIncome += amount;

    public BigInteger GetOfflineIncome(long now, long last)
    {
        var end = m_Data.UpgradeEndDate;
        if (m_Data.UpgradeIsProgress && last < end && end < now && !IsTopLevel)
            return m_Boosts.GetOfflineIncome(Level.Profit, last, end) + m_Boosts.GetOfflineIncome(m_Dto.Levels[CurrentLevel + 1].Profit, end, now);
        return m_Boosts.GetOfflineIncome(Level.Profit, last, now);
    }

    private void UpdateIncome()
    {
        Income = m_Boosts.Raise(Level.Profit, Now);
        Container.EventManager.TriggerEvent<BusinessUpdateIncomeSignal>();
    }

    private void UpdateCapitalization(int level)
    {
        if (level >= 0 && level < m_Dto.Levels.Count) Capitalization = m_Dto.Levels[level].Capitalization;
        else Log.Error(null, $"Level out of range: {level}");
    }

    // ---- upgrades

    protected void StartUpgrade(LevelledBusiness business)
    {
        if (business != this || m_Data.UpgradeIsProgress || IsTopLevel || !Container.SoftCurrencyController.Spend(GetUpgradePrice())) return;
        m_Data.UpgradeIsProgress = true;
        m_Data.UpgradeEndDate = Now + Level.UpgradeTime;
        UpdateCapitalization(CurrentLevel + 1);
        ScheduleUpgradeNotifications();
        Refresh();
        ShowTimer(Now);
        ShowAdStatus();
    }

    protected void SkipUpgrade(LevelledBusiness business)
    {
        if (business == this && m_Data.UpgradeIsProgress) Container.Shortcut.Take(AdPlace, "skip_time", Upgrade);
    }

    /// The time is over, or was skipped; a video may end after the upgrade did.
    private void Upgrade()
    {
        if (!m_Data.UpgradeIsProgress) return;
        m_Data.UpgradeIsProgress = false;
        m_Data.Level++;
        UpdateIncome();
        Container.NotificationsScheduler.DeactivateUpgradeNotification(m_Data.UpgradeEndDate);
        Refresh();
        Container.EventManager.TriggerEvent<UpdateBusinessAvailableAlertSignal, IBusinessAvailableAlertHandler>(this);
        LevelChanged?.Invoke();
        var shown = CurrentLevel + 1;
        if (shown % 5 == 0 || CurrentLevel == 1 || IsTopLevel) SendUpgrade(shown, Size.Object ?? "");
    }

    public void ScheduleUpgradeNotifications()
    {
        if (!m_Data.UpgradeIsProgress || Container.BusinessesController.GetCategoryDto(Category) is not { IsExist: true } category) return;
        Container.NotificationsScheduler.ActivateUpgradeNotification(TranslationManager.TranslateRaw(category.Object.DisplayName, TextTag), m_Data.UpgradeEndDate);
    }

    public int UpdateAvailableAlerts()
    {
        var count = !m_Data.UpgradeIsProgress && !IsTopLevel && Container.SoftCurrencyController.IsEnough(GetUpgradePrice()) ? 1 : 0;
        ShownView?.SetAvailableAlertStatus(count);
        m_Panel?.SetAvailableAlertStatus(count);
        return count;
    }

    // ---- boosts

    private void BuyBoost(IBusiness business)
    {
        if (business == this) Container.Shortcut.Take(AdPlace, "business_boost", () =>
            AddBoost(new BusinessBoost { StartDate = Now, EndDate = Now + BoostSeconds, Percent = BoostPercent }));
    }

    public void AddBoost(IBusinessBoost boost)
    {
        if (m_Boosts.TryAdd(boost, Now)) OnBoostsChanged();
    }

    private void OnBoostsChanged()
    {
        UpdateIncome();
        Refresh();
    }

    // ---- screen

    /// One window serves all businesses of a kind; it is made anew when its scene is gone.
    private LevelledBusinessView View
    {
        get
        {
            var views = Runtime.Current.State<SharedViews>();
            if (views.Find(ViewKey) is { } existing) return existing;
            if (!Container.WindowCreator.CreateWindow<LevelledBusinessView>(ViewKey, Container.PopupCanvas.GetTransform(), out var view))
                throw new InvalidOperationException($"there is no window {ViewKey}");
            view.Init(Container.EventManager);
            return views.Keep(ViewKey, view);
        }
    }

    /// The window, while it shows this business.
    private LevelledBusinessView? ShownView =>
        Runtime.Current.State<SharedViews>().Find(ViewKey) is { IsActive: true } view && view.Business == this ? view : null;

    public void SetActivePanel(bool isActive)
    {
        if (m_Panel == null)
        {
            m_Panel = Container.AssetLoader.InstantiateSync<LevelledBusinessPanel>(PanelKey, Container.BusinessesController.GetPanelsTransform())!;
            m_Panel.Button.OnClick.Set(Open);
        }
        if (isActive) RefreshPanel();
        m_Panel.Node.SetActive(isActive);
        if (isActive && Runtime.Current.IsPlayable) m_Panel.Node.Appear();
    }

    public void SetRaidInfo(RaidInfo? raidInfo)
    {
        m_RaidInfo = raidInfo;
        if (m_Panel != null) RefreshPanel();
        if (ShownView is { } view) Show(view);
    }

    public void SetName(string name)
    {
        m_Data.DisplayName = name;
        Refresh();
    }

    private void Open()
    {
        var view = View;
        Show(view);
        if (m_Data.UpgradeIsProgress) ShowTimerOn(view, Now);
        m_AdStatus = Container.AdsController.IsRewardReady;
        view.SetAdStatus(m_AdStatus);
        Container.WindowsManager.Open(ViewKey);
        UpdateAvailableAlerts();
        Container.EventManager.TriggerEvent<BusinessOpenedSignal, string>(Category);
    }

    private void Refresh()
    {
        if (m_Panel != null) RefreshPanel();
        if (ShownView is { } view) Show(view);
    }

    private void RefreshPanel()
    {
        m_Panel!.SetRaidInfo(m_RaidInfo);
        m_Panel.UpdateInterface(this, m_Boosts.All.Count > 0);
        m_Panel.UpdateTimer(m_Data.UpgradeEndDate - Now);
    }

    private void Show(LevelledBusinessView view)
    {
        view.SetRaidInfo(m_RaidInfo);
        view.UpdateInterface(this, Subtype, m_Boosts, Container.SkipItCurrencyController.Value > 0);
        view.UpdateBoostStatus(m_Boosts.Own);
    }

    private void ShowTimer(long now)
    {
        m_Panel?.UpdateTimer(m_Data.UpgradeEndDate - now);
        if (ShownView is { } view) ShowTimerOn(view, now);
    }

    private void ShowTimerOn(LevelledBusinessView view, long now)
    {
        var left = m_Data.UpgradeEndDate - now;
        view.UpdateTimer(left, 1 - Math.Clamp((float)left / Math.Max(1, Level.UpgradeTime), 0, 1));
    }

    private void ShowAdStatus()
    {
        m_AdStatus = Container.AdsController.IsRewardReady;
        // Readiness is the same for all: the window takes it whatever business it shows.
        Runtime.Current.State<SharedViews>().Find(ViewKey)?.SetAdStatus(m_AdStatus);
    }

    private sealed class SharedViews
    {
        private readonly Dictionary<string, LevelledBusinessView> m_Views = [];

        public LevelledBusinessView? Find(string key) => m_Views.TryGetValue(key, out var view) && view.Alive() ? view : null;
        public LevelledBusinessView Keep(string key, LevelledBusinessView view) => m_Views[key] = view;
    }
}
