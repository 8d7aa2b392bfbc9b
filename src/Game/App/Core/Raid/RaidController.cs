using App.Core.Alerts;
using App.Core.Clicker.Controller;
using App.Core.Clicker.View;
using App.Core.Currency;
using App.Core.Currency.External;
using App.Core.Income;
using App.Core.InfoScreen;
using App.Core.Raid.Bots;
using App.Core.Raid.Signal;
using App.Core.Raid.View;
using App.Core.SecondNotifier;
using App.Core.Shop;
using App.Core.SkipIt;
using Common.Advertisement;
using Common.Analytics;
using Common.ApplicationQuit.Signals;

namespace App.Core.Raid;

/// <summary>Raids: what they take, fines, insurance, lawsuits, and the way to strike back.</summary>
[ComponentBean, Stage(typeof(CoreSceneInitPhase), 996, typeof(ProxyWindowFeaturesController))]
public sealed partial class RaidController : Component, IControlEntity, IRaidInfoSource, IClickerAvailableAlertContainer
{
    private const string ButtonKey = "Raid Button";
    private const int UsualClickerLevel = 10;

    [Inject] private IDataManager m_DataManager = null!;
    [Inject] private IEventManager m_EventManager = null!;
    [Inject] private ConfigLoader m_ConfigLoader = null!;
    [Inject] private AssetLoader m_AssetLoader = null!;
    [Inject] private ClickerController m_ClickerController = null!;
    [Inject] private IncomeController m_IncomeController = null!;
    [Inject] private SoftCurrencyController m_SoftCurrencyController = null!;
    [Inject] private InsuranceCurrencyController m_InsuranceCurrencyController = null!;
    [Inject] private LawsuitCurrencyController m_LawsuitCurrencyController = null!;
    [Inject] private PaidShortcut m_Shortcut = null!;
    [Inject] private IAnalyticsEventsRaid m_AnalyticsEventsRaid = null!;
    [Inject] private InterstitialController m_InterstitialController = null!;
    [Inject] private ShopController m_ShopController = null!;
    [Inject] private RaidBotController m_RaidBotController = null!;
    [Inject] private RaidCoreController m_RaidCoreController = null!;
    [Inject] private List<IRaidEntity> m_Entities = null!;

    [FastWindow("RaidView")] private RaidView m_View = null!;
    [FastWindow("RaidPaidWindow")] private RaidPaidWindow m_PaidWindow = null!;
    [FastPopup("LawsuitRestoreView", closeOnFadeClick: true)] private LawsuitRestoreView m_RestoreView = null!;

    private readonly Random m_Random = Runtime.NewRandom();
    private readonly SoftCurrencyFormatter m_AnalyticsFormatter = new("");
    private RaidData m_Data = new();
    private RaidDto? m_Config;
    private EnemyNames m_Names = null!;
    private RaidButton m_Button = null!;
    private RaidAvailableAlertController? m_AlertController;

    // ---- what other features read

    public bool IsFeatureEnabled => m_Config != null && m_Data.Enabled;
    public bool TutorialEnabled => m_Data.TutorialEnabled;
    /// <summary>Level at which raids begin, counted from 1 as the player sees it.</summary>
    public int ClickerLevel => m_Config?.ClickerLevel ?? UsualClickerLevel;
    public bool WasShown => m_Data.InfoWindowWasShown;
    /// <summary>The player has opened the raids' window for the first time.</summary>
    public event Action? OnShown;
    public bool IsFeatureEnabledAndActive() => IsFeatureEnabled && m_ClickerController.Level + 1 >= ClickerLevel;

    string IRaidInfoSource.Loss => m_AnalyticsFormatter.FormatForAnalytic(m_Data.Loss);
    string IRaidInfoSource.Received => m_AnalyticsFormatter.FormatForAnalytic(m_Data.Received);
    long IRaidInfoSource.InsuranceCount => m_InsuranceCurrencyController.Value;

    public bool UpdateAvailableAlerts() => IsFeatureEnabledAndActive() && m_AlertController?.UpdateAvailableAlertStatuses(true) == true;

    // ---- start-up

    public OperationStatus PreInit()
    {
        m_AnalyticsEventsRaid.SetRaidInfoSource(this);
        m_AssetLoader.RequestToLoadAddressableAsset<Template>(ButtonKey);
        return OperationStatus.Done;
    }

    public OperationStatus Initing()
    {
        m_Data = m_DataManager.GetData<RaidData>();
        LoadConfiguration();
        m_ShopController.SetActiveRaidShop(IsFeatureEnabledAndActive());
        // A service outside has to switch raids on.
        if (!IsFeatureEnabled) return OperationStatus.Done;

        m_Button = m_AssetLoader.InstantiateSync<RaidButton>(ButtonKey, m_ClickerController.RaidButtonParent)!;
        m_Button.Init(ClickerLevel);
        m_RaidCoreController.SetEnemyInsuranceChance(m_Data.EnemyInsuranceChance);
        m_RaidCoreController.OnGetReward += reward => m_Data.Received += reward;
        m_RaidCoreController.OnBrokenOff += GiveBack;
        CheckRestore();
        ShowClaims();
        Subscribe();
        ShowInsurance();
        m_View.ShowLawsuits(m_LawsuitCurrencyController.Info);
        ShowRestoreTime();
        UpdateInsurancePrice();
        // Raids from the time away are handed over in this call.
        m_RaidBotController.Init(m_Config!, m_Names);
        foreach (var entity in m_Entities) RestoreLockOf(entity);
        m_AlertController = new RaidAvailableAlertController(m_Data, m_Button.AlertBadge, m_ShopController.LawsuitClaimPanel.AlertBadge, m_View.AlertBadge);
        m_AlertController.UpdateAvailableAlertStatuses(IsFeatureEnabledAndActive());
        return OperationStatus.Done;
    }

    private void LoadConfiguration()
    {
        if (m_ConfigLoader.LoadLiveOpsConfig<RaidDto>("Raid Config", out m_Config, out var isFromLiveOps) && isFromLiveOps)
        {
            (m_Data.Enabled, m_Data.TutorialEnabled, m_Data.EnemyInsuranceChance) = (m_Config.Enabled, m_Config.TutorialEnabled, m_Config.EnemyInsuranceChance);
            m_LawsuitCurrencyController.SetMaxValue(m_Config.MaxLawsuitValue);
            m_InsuranceCurrencyController.SetMaxValue(m_Config.MaxInsuranceValue);
        }
        m_ConfigLoader.LoadLiveOpsConfig<RaidNamesDto>("Raid Names", out var names);
        m_Names = new EnemyNames(names ?? new(), m_Random);
    }

    private void Subscribe()
    {
        var bus = m_EventManager;
        bus.Subscribe<RaidButtonClickedSignal>(this, () =>
        {
            if (IsFeatureEnabledAndActive()) OpenRaidView();
            else m_Button.ShowHint();
        });
        bus.Subscribe<SecondPassedSignal>(this, EverySecond);
        bus.Subscribe<GetFocusSignal>(this, UpdateInsurancePrice);

        bus.Subscribe<StartPlayerRaidSignal, RaidInfo>(this, OnRaid);
        bus.Subscribe<OfflinePlayerRaidsSignal, List<RaidInfo>>(this, OnMissedRaids);
        bus.Subscribe<RaidPaySignal, RaidAnalyticInfo>(this, OpenPaidWindow);
        bus.Subscribe<RaidCompletePaySignal, RaidInfo>(this, PayFine);
        bus.Subscribe<RaidDiscountSignal, RaidAnalyticInfo>(this, TakeDiscount);

        bus.Subscribe<BuyInsuranceSignal>(this, BuyInsurance);
        bus.Subscribe<AddInsuranceForAdSignal>(this, AddInsuranceForAd);
        bus.Subscribe<ChangeInsuranceCurrencySignal, CurrencyValueInfo>(this, _ => ShowInsurance());

        bus.Subscribe<StartRaidSignal>(this, Attack);
        bus.Subscribe<ChangeLawsuitCurrencySignal, CurrencyValueInfo>(this, info =>
        {
            m_View.ShowLawsuits(info);
            ShowRestoreTime();
        });
        bus.Subscribe<RaidShowInterSignal>(this, () => m_InterstitialController.ShowInterstitial(AnalyticsInfo.RaidPlace, "reward_collection"));
        bus.Subscribe<RaidRevengeSignal, RaidInfo>(this, AskForRevenge);
        bus.Subscribe<ClaimLawsuitSignal>(this, ClaimLawsuit);
        bus.Subscribe<GetLawsuitClaimCountSignal, ILawsuitClaimView>(this, view => view.SetClaimCount(m_Data.ClaimedLawsuit));
        bus.Subscribe<OpenLawsuitRestoreSignal>(this, () => m_RestoreView.Open());
        bus.Subscribe<OpenRaidShopSignal>(this, OpenRaidShop);
    }

    private void EverySecond()
    {
        if (m_View.IsActive) m_View.ShowTimes();
        if (m_PaidWindow.IsActive) m_PaidWindow.UpdateLockTimer();
        CheckRestore();
        ShowRestoreTime();
    }

    // ---- the raid window

    private void OpenRaidView()
    {
        m_View.Open(ShowRaids);
        m_View.AfterOpen();
        m_Data.MainWindowAlertShown = true;
        m_EventManager.TriggerEvent<UpdateClickerAvailableAlertSignal>();
        if (!m_Data.InfoWindowWasShown) WelcomeToRaids();
    }

    private void ShowRaids() => m_View.UpdateInterface(m_Data.Raids);

    /// <summary>The first day is safe.</summary>
    private void WelcomeToRaids()
    {
        var left = m_InsuranceCurrencyController.SecondsLeft;
        m_InsuranceCurrencyController.StartInfinity(left + TimeSpan.SecondsPerDay, canBuyInfinity: left == 0, setToMaxValue: left > 0);
        m_EventManager.TriggerEvent<ShowInfoScreenSignal, string>("RaidsMain");
        m_Data.InfoWindowWasShown = true;
        OnShown?.Invoke();
        m_ShopController.SetActiveRaidShop(true);
    }
}
