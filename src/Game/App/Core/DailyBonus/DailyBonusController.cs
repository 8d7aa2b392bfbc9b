using App.Core.Currency;
using App.Core.UI.Utility;
using Common.Analytics;
using Common.ApplicationQuit.Signals;
using Core.Canvases;
using Core.DailyBonus.Runtime.Signals;
using Core.SceneManagers.MetaScene.Phases;
using Utils.Timer;

namespace App.Core.DailyBonus;

/// <summary>A reward for every day that the player comes back. It belongs to a scene that the game does not load yet.</summary>
[Unplaced, ComponentBean, Stage(typeof(MetaSceneInitPhase), 300)]
public sealed class DailyBonusController : Component, IControlEntity
{
    private const string DailyBonusWindowKey = "DailyBonusPopup";
    private const string DailyBonusJsonKey = "DailyBonusJson";
    private const float SecondsBetweenTexts = 0.5f;

    [Inject] private IDataManager m_DataManager = null!;
    [Inject] private IEventManager m_EventManager = null!;
    [Inject] private AssetLoader m_AssetLoader = null!;
    [Inject] private ConfigLoader m_ConfigLoader = null!;
    [Inject] private IWindowsManager m_WindowsManager = null!;
    [Inject] private PopupCanvas m_PopupCanvas = null!;
    [Inject] private IconController m_IconController = null!;
    [Inject] private GoldCurrencyController m_Gold = null!;
    [Inject] private DiamondCurrencyController m_Diamonds = null!;

    private DailyBonusData m_Data = null!;
    private DailyBonusCalendar m_Calendar = null!;
    private DailyBonusWindow? m_Window;
    private TweenTimer? m_Countdown;

    public OperationStatus PreInit()
    {
        m_AssetLoader.RequestToLoadAddressableAsset<Template>(DailyBonusWindowKey);
        return OperationStatus.Done;
    }

    public OperationStatus Initing()
    {
        m_Data = m_DataManager.GetData<DailyBonusData>();
        if (m_Data.IsUnlocked) StartCalendar();
        else m_EventManager.Subscribe<SetDailyBonusRewardActiveSignal>(this, Unlock);
        return OperationStatus.Done;
    }

    private void Unlock()
    {
        m_Data.IsUnlocked = true;
        m_EventManager.UnSubscribe<SetDailyBonusRewardActiveSignal>(this);
        StartCalendar();
    }

    private void StartCalendar()
    {
        if (!m_AssetLoader.LoadSync<Template>(DailyBonusWindowKey).IsExist)
        {
            Log.Error(null, "[DailyBonusController] error in loading DailyBonusWindow");
            return;
        }
        if (!m_ConfigLoader.LoadConfig<WeeksBonusDto>(DailyBonusJsonKey, out var config))
        {
            Log.Error(null, "[DailyBonusController] DailyBonusJson not loaded");
            return;
        }
        m_Calendar = new DailyBonusCalendar(m_Data, config);
        if (m_Data.WasCreatedJustNow) m_Calendar.StartCycle();

        m_EventManager.Subscribe<OpenDailyRewardsWindowSignal>(this, OpenPopup);
        m_EventManager.Subscribe<AddDailyRewardSignal>(this, TakeReward);
        m_EventManager.Subscribe<GetFocusSignal>(this, CountDown);
        CountDown();
        m_EventManager.TriggerEvent<SetDailyBonusButtonActiveSignal>();
        if (m_Data.IsShown) m_AssetLoader.UnloadAsset(DailyBonusWindowKey);
        else BeginNextDay();
    }

    protected override void OnDestroyed() => m_Countdown?.Kill();

    private void BeginNextDay()
    {
        m_Calendar.BeginNextDay();
        if (m_Window.Alive()) ShowDays(m_Window);
        else OpenPopup();
        CountDown();
    }

    private void CountDown()
    {
        m_Countdown?.Kill();
        var seconds = Math.Max(0, (long)(m_Data.DateToUpdate - TimeMaster.Now).TotalSeconds + 1);
        m_Countdown = new TweenTimer(new RefTimer(seconds), BeginNextDay, _ => TellTime(), SecondsBetweenTexts);
    }

    private void TellTime()
    {
        var left = m_Data.DateToUpdate - TimeMaster.Now;
        var (hours, minutes) = (TranslationManager.TranslateRaw("hours", "daily_bonus"), TranslationManager.TranslateRaw("minutes", "daily_bonus"));
        m_EventManager.TriggerEvent<UpdateDailyButtonSignal, string>($"{(long)left.TotalHours}{hours}{left.Minutes}{minutes}");
    }

    private void OpenPopup()
    {
        if (m_Window.Alive()) return;
        var window = m_AssetLoader.InstantiateSync<DailyBonusWindow>(DailyBonusWindowKey, m_PopupCanvas.GetTransform())!;
        m_Window = window;
        window.Init(m_EventManager.TriggerEvent<AddDailyRewardSignal>);
        m_WindowsManager.Unregister(DailyBonusWindowKey);
        m_WindowsManager.Declare(DailyBonusWindowKey).SetIsPopup(true)
            .AddStatementObserver(WindowsHelper.BuildStatesObserver().AddOnClosed(() => m_AssetLoader.UnloadInstance(DailyBonusWindowKey, window)).Submit())
            .Submit(window);
        ShowDays(window);
        m_WindowsManager.Open(DailyBonusWindowKey);
    }

    private void ShowDays(DailyBonusWindow window)
    {
        window.ShowDays(m_Calendar.Week?.DailyRewards ?? [], m_Data.Day, m_Data.IsCollected, m_IconController.LoadSprite);
        m_Data.IsShown = true;
    }

    private void TakeReward()
    {
        if (m_Data.IsCollected || m_Calendar.Reward is not { } reward) return;
        switch (reward.RewardCategory)
        {
            case "Soft": m_Gold.Add(reward.RewardValue); break;
            case "Hard": m_Diamonds.Add(reward.RewardValue); break;
            default:
                Log.Error(null, "[DailyBonusController] Wrong reward type, check json");
                return;
        }
        m_Data.IsCollected = true;
        AnalyticMaster.Event("dailyreward/complete")
            .Where("dayN", m_Data.Day)
            .Where("item", reward.RewardCategory)
            .Where("total7days", m_Data.CompletedWeeks)
            .Submit();
    }
}
