using System.Numerics;
using App.Core.Alerts;
using App.Core.Clicker.Awaiters;
using App.Core.Clicker.Data;
using App.Core.Clicker.Dto;
using App.Core.Clicker.Signal;
using App.Core.Clicker.View;
using App.Core.Currency;
using App.Core.Currency.External;
using App.Core.Offers;
using App.Core.Settings;
using App.Core.SkipIt;
using Common.Analytics;
using Common.Analytics.AttributionEvents;
using Core.Canvases;

namespace App.Core.Clicker.Controller;

/// <summary>The clicker: taps that pay at once, its levels, and the shortcuts that a break pays for.</summary>
[ComponentBean, Stage(typeof(CoreSceneInitPhase), 100)]
public sealed partial class ClickerController : Component, IControlEntity, IUpdate, IFocusListener, ISkipItShowCondition
{
    public const string FeatureName = "Clicker";
    public const string ConfigKey = "ClickerConfig";
    public const string ViewKey = "IncomeView";
    public const string ClickerLevelTrigger = "clicker_upgrade_to_level_{0}";

    [Inject] private IEventManager m_EventManager = null!;
    [Inject] private SoftCurrencyController m_SoftCurrencyController = null!;
    [Inject] private ConfigLoader m_ConfigLoader = null!;
    [Inject] private IDataManager m_DataManager = null!;
    [Inject] private MainCanvas m_MainCanvas = null!;
    [Inject] private AssetLoader m_AssetLoader = null!;
    [Inject] private IAnalyticsEventsClicker m_AnalyticsEventsClicker = null!;
    [Inject] private AttributionEventsController m_AttributionEventsController = null!;
    [Inject] private List<IClickerAvailableAlertContainer> m_AvailableAlertContainers = null!;
    [Inject] private ISettingsWindowStatus m_SettingsWindowStatus = null!;
    [Inject] private IWindowsManager m_WindowsManager = null!;

    private readonly TapSpeed m_TapSpeed = new();
    private ClickerView m_View = null!;
    private ClickerData m_Data = null!;
    private IClickerConfig m_ClickerDto = null!;
    private ClickerAvailableAlertController m_AlertController = null!;
    private BigInteger m_UpgradePrice;
    private bool m_IncomeEnabled;
    private bool m_Initialized;
    private TaskHandle? m_SecondTask;

    // ---- what other features read

    /// <summary>Index into the levels.</summary>
    public int Level => Math.Min(m_Data.Level, m_ClickerDto.Levels.Count - 1);
    public BigInteger TotalEarnings => m_Data.TotalEarnings;
    /// <summary>The balance covers the next level.</summary>
    public bool IsReadyUpgrade { get; private set; }
    public bool IsWindowActive => m_View.Alive() && m_View.Node.ActiveInHierarchy;
    public ClickerRewardButtonsView RewardButtons => m_View.RewardButtons;
    public Node NoAdsButtonParent => m_View.NoAdsButtonParent;
    public Node RaidButtonParent => m_View.RaidButtonParent;
    public Node QuestsButtonParent => m_View.QuestsButtonParent;
    public IncomeScreenAwaitersManager IncomeScreenAwaitersManager { get; private set; } = null!;

    public event Action<ISkipItShowCondition>? OnSuccess;
    /// <summary>The screen is shown, and nothing that was paid for runs on it.</summary>
    public bool Check() => !m_Shortcuts.Exists(shortcut => shortcut.IsRunning) && m_View.Node.ActiveSelf;

    private bool IsLastLevel => Level >= m_ClickerDto.Levels.Count - 1;
    private ClickerLevelDto CurrentLevel => m_ClickerDto.Levels[Level];

    // ---- start-up

    OperationStatus IControlEntity.PreInit()
    {
        m_AssetLoader.RequestToLoadAddressableAsset<Template>(ViewKey);
        return OperationStatus.Done;
    }

    OperationStatus IControlEntity.Initing()
    {
        m_Initialized = true;
        m_View = m_AssetLoader.InstantiateSync<ClickerView>(ViewKey, m_MainCanvas.GetTransform())!;
        m_View.Node.SetFirst();
        m_View.Node.SetActive(true);

        TakeData();
        Init();
        m_AlertController = new ClickerAvailableAlertController(m_AvailableAlertContainers, m_EventManager, this, m_View.AlertBadge);
        IncomeScreenAwaitersManager = new IncomeScreenAwaitersManager(m_WindowsManager, this, m_SettingsWindowStatus);
        Subscribe();
        return OperationStatus.Done;
    }

    OperationStatus IControlEntity.PostInit()
    {
        OpenScreen();
        m_AlertController.UpdateAvailableAlertStatuses();
        for (var level = 2; level <= Level + 1; level++) AddLevelTrigger(level);
        return OperationStatus.Done;
    }

    private void TakeData()
    {
        m_Data = m_DataManager.GetData<ClickerData>();
        m_Data.AfterDeserialize();

        // A saved player keeps the numbers of the first start; only the live-ops replace them.
        m_ConfigLoader.LoadLiveOpsConfig<ClickerDto>(ConfigKey, out var config, out var fromLiveOps, dto => ((IClickerConfig)dto).IsUsableAt(m_Data.Level));
        if (config != null && (fromLiveOps || m_Data.IsNew))
        {
            m_Data.SyncWithDto(config);
            m_Data.IsNew = false;
            m_ClickerDto = config;
        }
        else m_ClickerDto = m_Data;
        if (m_ClickerDto.Levels.Count == 0) throw new InvalidOperationException("the clicker has no levels");

        // A level that the numbers lack stays the player's own: they may have it again.
        if (m_Data.Level != Level) Log.Error(this, $"there is no clicker level {m_Data.Level + 1}");
        m_Data.Level = Math.Max(0, m_Data.Level);
    }

    private void Init()
    {
        m_View.RewardButtons.Init(m_Shortcuts, m_View.HidePanel);
        ShowLevel();
        m_IncomeEnabled = true;
        OnCurrencyChanged(m_SoftCurrencyController.Value);
        m_SecondTask = StartTask(EverySecond());
    }

    private void Subscribe()
    {
        m_EventManager.Subscribe<SecondPassedWithCurrencyChangedSignal>(this, m_AlertController.UpdateAvailableAlertStatuses);
        m_EventManager.Subscribe<UpdateClickerAvailableAlertSignal>(this, m_AlertController.UpdateAvailableAlertStatuses);
        m_EventManager.Subscribe<ClickSignal, Vector2>(this, OnClick);
        m_EventManager.Subscribe<ChangeSoftCurrencySignal, BigInteger>(this, OnCurrencyChanged);
        m_EventManager.Subscribe<UpgradeClickerSignal>(this, Upgrade);
        m_EventManager.Subscribe<OpenClickerScreenSignal>(this, OpenScreen);
        m_EventManager.Subscribe<CloseClickerScreenSignal>(this, CloseScreen);
        ListenToShortcuts();
    }

    protected override void OnDestroyed()
    {
        if (m_Initialized) IncomeScreenAwaitersManager.LostFocus();
    }

    public void OnFocus(bool hasFocus)
    {
        if (!m_Initialized) return;
        StopTask(m_SecondTask);
        if (hasFocus)
        {
            m_SecondTask = StartTask(EverySecond());
            IncomeScreenAwaitersManager.GetFocus();
        }
        else IncomeScreenAwaitersManager.LostFocus();
    }

    // ---- screen

    public void OpenScreen()
    {
        // Boosts went on while the screen was closed.
        ShowShortcuts();
        m_View.Node.SetActive(true);
        TellWhenIdle();
    }

    public void CloseScreen()
    {
        m_View.Node.SetActive(false);
        m_View.HidePanel();
    }

    private void TellWhenIdle()
    {
        if (Check()) OnSuccess?.Invoke(this);
    }

    // ---- taps

    public void Click() => OnClick();
    public void OnClick() => OnClick(Vector2.Zero);

    public void OnClick(Vector2 position)
    {
        var now = Runtime.RealSinceStart;
        // The pay is the one that stood on the screen when the finger went down.
        var pay = Payments.At(m_TapSpeed.Value);
        m_TapSpeed.Tap(now);
        if (m_IncomeEnabled)
        {
            m_SoftCurrencyController.Add(pay);
            m_Data.TotalEarnings += pay;
        }
        if (IsWindowActive) m_View.ManualClick(position, pay);
        m_EventManager.TriggerEvent<ClickHappenedSignal, ClickEventInfo>(new ClickEventInfo(position, now));
    }

    /// <summary>Taps pay only while this is on.</summary>
    public void SetIncomeEnabled(bool isEnabled) => m_IncomeEnabled = isEnabled;

    void IUpdate.Update()
    {
        if (!m_TapSpeed.IsStarted) return;
        m_TapSpeed.Frame(Runtime.RealSinceStart, (float)Runtime.FrameTime, m_ClickerDto.Speed);
        m_View.SetValue(m_TapSpeed.Value);
    }

    // ---- levels

    public void Upgrade()
    {
        if (IsLastLevel || !m_SoftCurrencyController.IsEnough(m_UpgradePrice)) return;
        m_Data.Level++;
        m_SoftCurrencyController.Spend(m_UpgradePrice);
        ShowLevel();
        OnCurrencyChanged(m_SoftCurrencyController.Value);

        var shown = Level + 1;
        if (shown % 5 == 0 || IsLastLevel || Level == 1) m_AnalyticsEventsClicker.SendClickUpgrade(shown);
        m_AttributionEventsController.TrySendEvent(AttributionEventsConstants.TargetClickerLevel, shown);
        m_EventManager.TriggerEvent<CompleteUpgradeClickerSignal, int>(Level);
        AddLevelTrigger(shown);
        m_AlertController.UpdateAvailableAlertStatuses();
    }

    private void ShowLevel()
    {
        m_UpgradePrice = CurrentLevel.PriceInCents;
        ShowShortcuts();
        m_View.SetLevelsConfig(CurrentLevel, IsLastLevel ? null : m_ClickerDto.Levels[Level + 1], IsLastLevel);
    }

    private void AddLevelTrigger(int level) =>
        m_EventManager.TriggerEvent<AddOfferTriggerSignal, string>(string.Format(ClickerLevelTrigger, level));

    private void OnCurrencyChanged(BigInteger value)
    {
        IsReadyUpgrade = !IsLastLevel && value >= m_UpgradePrice;
        m_View.SetProgress(IsLastLevel ? 1 : Share(value, m_UpgradePrice), IsReadyUpgrade, IsLastLevel);
        // Then the next level is what to tap.
        m_View.SetHandActive(Level <= 0 && !IsReadyUpgrade);
    }

    /// <summary>Logarithms, because neither number has an upper limit.</summary>
    private static float Share(BigInteger value, BigInteger of) =>
        value.Sign <= 0 ? 0 : of.Sign <= 0 ? 1 : (float)Math.Exp(BigInteger.Log(value) - BigInteger.Log(of));
}
