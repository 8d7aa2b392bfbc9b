using System.Numerics;
using App.Core.CheatPanel.Runtime.ReferralSystem;
using App.Core.CheatPanel.Runtime.UserId;
using App.Core.Currency;
using App.Core.Offers;
using App.Core.SkipIt;
using Common.Advertisement;
using Common.Analytics;
using Common.Platform;
using Common.ReferralSystem;
using Meta.AssetBundles.External;

namespace App.Core.CheatPanel.Runtime;

/// <summary>Changes a running game for developers.</summary>
[ComponentBean, Unplaced]
public sealed partial class CheatPanel : Component
{
    private const string Billion = "1000000000", AdDebugKey = "ad_debug_mode";

    [Inject] private SoftCurrencyController m_Money = null!;
    [Inject] private SkipItCurrencyController m_Tickets = null!;
    [Inject] private IEventManager m_EventManager = null!;
    [Inject] private IDataManager m_DataManager = null!;
    [Inject] private ICheatDataManager m_CheatDataManager = null!;
    [Inject] private ICheatTutorial m_Tutorial = null!;
    [Inject] private ICheatAssetBundlesFacade m_Bundles = null!;
    [Inject] private AdsController m_Ads = null!;
    [Inject] private AnalyticsController m_Analytics = null!;
    [Inject] private TestingController m_Testing = null!;

    private FakeUserIdData UserIdData => m_DataManager.GetData<FakeUserIdData>();

    protected override void OnCreated()
    {
        m_UserId.OnChanged.Add(_ => CheckUserId());
        m_UserId.SetSilently(UserIdData.FakeUserId);
        CheckUserId();
        // Shows the saved choice, which holds from the next start on.
        var environment = Runtime.Preferences.GetString(AnalyticsController.AttributionEnvironmentKey, $"{m_Analytics.AttributionEnvironment}");
        m_Environment.SetSilently(Array.IndexOf(Enum.GetNames<AttributionEnvironment>(), environment));
        m_Environment.OnChanged.Add(_ => SetEnvironment());
        m_Ads.IsDebug = Runtime.Preferences.GetInt(AdDebugKey) == 1;
        m_TestBreaks.FastChange(m_Ads.IsDebug);
        m_TestBreaks.AddOnToggle(SetAdDebug);
        m_TestContent.FastChange(m_Bundles.IsTestModeEnabled());
        m_TestContent.AddOnToggle(m_Bundles.SetAssetBundleMode);
    }

    protected override void OnEnabled() => Runtime.Keyboard.OnBack.Add(Node.Destroy);
    protected override void OnDisabled() => Runtime.Keyboard.OnBack.Remove(Node.Destroy);

    // ---- money and tickets

    private void AddMoney(string dollars)
    {
        if (BigInteger.TryParse(dollars, out var sum)) m_Money.Add(sum * 100);
    }

    private void AddBillion() => AddMoney(Billion);
    private void SpendBillion() => m_Money.Spend(BigInteger.Parse(Billion) * 100);
    private void SpendMoney() => m_Money.Spend(m_Money.Value);
    /// <summary>Takes all money without the signal that something was bought.</summary>
    private void ZeroCurrency() => m_Money.Add(-m_Money.Value);

    private void AddTickets(string count)
    {
        if (BigInteger.TryParse(count, out var tickets)) m_Tickets.Add(tickets, SkipItType.Free);
    }

    private void SpendTickets() => m_Tickets.Spend(m_Tickets.Value, (_, _) => { });

    // ---- what the player waits for

    private static T? Find<T>() where T : class => ApplicationContext.GetContext()!.GetBeansByInterface<T>()?.FirstOrDefault();

    private static void RestoreOffer(string key) => Find<ICheatOfferSystemFacade>()?.ForceRestore(key);

    /// <summary>The merged business comes without those that would have to go into it.</summary>
    private void CreateBusiness<TSignal>()
    {
        Node.Destroy();
        m_EventManager.TriggerEvent<TSignal>();
    }

    private static void AddReferral() => Find<IReferralOfferCheatFacade>()?.FakeSuccessfulInvitation();

    private static void ReachGoal()
    {
        Find<IReferralOfferCheatFacade>()?.FakeReachGoal();
        Log.Info(null, "Referral goal reached");
    }

    private static void ForgetReferrals()
    {
        Find<IReferralControllerCheatFacade>()?.ResetData();
        Log.Info(null, "Referral data reset");
    }

    // ---- services

    /// <summary>An id is as long as the field allows.</summary>
    private void CheckUserId() => m_SetUserId.Interactable = m_UserId.Text.Length >= m_UserId.Limit;
    private void SetUserId() => UserIdData.FakeUserId = m_UserId.Text;
    private void ResetUserId() => UserIdData.FakeUserId = m_UserId.Text = "";

    private void UnloadBundles() => m_Bundles.UnloadAll();
    private void ClearBundles() => m_Bundles.ClearAll();

    private void ReportCrash() => Log.Exception(this, new InvalidOperationException("Fake Exception from TestPanel"));
    private static void Crash() => throw new InvalidOperationException("Real Exception from TestPanel");

    private void SetEnvironment()
    {
        Runtime.Preferences.SetString(AnalyticsController.AttributionEnvironmentKey, m_Environment.Chosen);
        Runtime.Preferences.Save();
    }

    private void SetAdDebug(bool isOn)
    {
        m_Ads.IsDebug = isOn;
        Runtime.Preferences.SetInt(AdDebugKey, isOn ? 1 : 0);
        Runtime.Preferences.Save();
        Log.Info(null, $"Ads Debug {(isOn ? "Enable" : "Disable")}");
    }

    /// <summary>Nothing goes on that could write the old game back.</summary>
    private void ResetAndQuit()
    {
        GlobalCoroutineProvider.StopAll();
        m_Tutorial.ResetStepsData();
        m_CheatDataManager.FullReset();
        Runtime.Quit();
    }
}
