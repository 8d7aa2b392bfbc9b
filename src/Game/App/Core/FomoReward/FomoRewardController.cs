using App.Core.Clicker.Controller;
using App.Core.Clicker.Shortcuts;
using App.Core.Clicker.Signal;
using App.Core.Clicker.View;
using App.Core.SecondNotifier;
using Common.Advertisement;
using Common.ApplicationQuit.Signals;
using Utils.Timer;

namespace App.Core.FomoReward;

/// <summary>Offers the clicker's shortcuts one after another, each for a limited time.</summary>
[ComponentBean, Stage(typeof(CoreSceneInitPhase), 100)]
public sealed class FomoRewardController : Component, IControlEntity
{
    private const string ConfigKey = "FomoRewardConfig";

    [Inject] private IEventManager m_EventManager = null!;
    [Inject] private ConfigLoader m_ConfigLoader = null!;
    [Inject] private IDataManager m_DataManager = null!;
    [Inject] private AdsController m_AdsController = null!;
    [Inject] private ClickerController m_ClickerController = null!;
    [Inject] private IWindowsManager m_WindowsManager = null!;
    [Inject] private List<ClickerShortcut> m_Shortcuts = null!;

    private FomoRewardDto m_Dto = new();
    private FomoRewardData m_Data = null!;
    private FomoRewardTimer m_Timer = null!;
    private ClickerShortcut[] m_Order = [];
    /// <summary>The one that is offered, or whose effect is awaited.</summary>
    private ClickerShortcut? m_Current;
    private ClickerRewardButtonsView m_Buttons = null!;
    private int m_CurrentRewardIndex = -1;
    /// <summary>The one that the player already sees coming.</summary>
    private int? m_Announced;
    private bool m_IsTaken, m_Initialized;

    public OperationStatus Initing()
    {
        if (m_ConfigLoader.LoadLiveOpsConfig<FomoRewardDto>(ConfigKey, out var dto, x => !x.Enabled || x.HasOffers)) m_Dto = dto;
        if (!m_Dto.Enabled) return OperationStatus.Done;
        m_Data = m_DataManager.GetData<FomoRewardData>();
        m_Order = [.. m_Dto.Order.Select(Find).OfType<ClickerShortcut>()];
        if (!m_Dto.HasOffers || m_Order.Length == 0)
        {
            Log.Error(this, "offers without an order or a length stay away");
            return OperationStatus.Done;
        }
        m_Timer = new FomoRewardTimer(m_Dto.Interval, m_Dto.Duration, () => MoveToNextReward(0), () => Rest(),
            length => m_Buttons.StartTimer(length), left => m_Buttons.UpdateTimer(left))
        {
            IsHeld = () => m_AdsController.IsShowing,
            IsSeen = () => m_ClickerController.IsWindowActive && m_WindowsManager.WindowsInStackCount == 0,
        };
        m_EventManager.Subscribe<ClickerRewardsEnabledSignal>(this, () => MoveToNextReward(0));
        m_EventManager.Subscribe<GetFocusSignal>(this, CatchUp);
        m_EventManager.Subscribe<SecondPassedSignal>(this, ReplaceEmpty);
        m_Initialized = true;
        return OperationStatus.Done;
    }

    /// <summary>A server may know some that this version does not have.</summary>
    private ClickerShortcut? Find(string key)
    {
        var found = m_Shortcuts.Find(shortcut => shortcut.Key == key);
        if (found == null) Log.Error(null, $"No fomo reward found for key: {key}");
        return found;
    }

    public OperationStatus PostInit()
    {
        m_Buttons = m_ClickerController.RewardButtons;
        m_Buttons.SetFomoStatus(m_Initialized);
        if (!m_Initialized) return OperationStatus.Done;
        foreach (var shortcut in m_Order.Distinct()) shortcut.ListenToEffect(this, () => OnWatched(shortcut), () => OnDepleted(shortcut));
        // What ran when the game was closed goes on, and nothing beside it.
        if (Array.Find(m_Order, shortcut => shortcut.IsRunning) is { } running) OnWatched(running);
        else if (m_ClickerController.Level > 0) GoOn();
        return OperationStatus.Done;
    }

    private void GoOn()
    {
        m_CurrentRewardIndex = Math.Clamp(m_Data.Last, -1, m_Order.Length - 1);
        if (m_Data.RestsUntil - TimeMaster.UnixNow is var left && left > 0) Rest(m_Dto.Interval - left);
        else MoveToNextReward(0);
    }

    protected override void OnDestroyed()
    {
        if (m_Initialized) m_Timer.Stop();
    }

    // ---- phases

    private void MoveToNextReward(long addedTime)
    {
        (m_CurrentRewardIndex, m_Announced) = (Coming, null);
        (m_Current, m_IsTaken) = (m_Order[m_CurrentRewardIndex], false);
        m_Buttons.UpdateReward(m_Current.Key, isComing: false);
        m_Timer.StartDuration(addedTime);
    }

    /// <summary>The first that would bring something now.</summary>
    private int Next => Enumerable.Range(1, m_Order.Length)
        .Select(steps => IndexAfter(steps))
        .FirstOrDefault(index => m_Order[index].IsWorthOffering, IndexAfter(1));
    private int IndexAfter(long steps) => (int)((m_CurrentRewardIndex + steps) % m_Order.Length);

    private void ShowNext()
    {
        m_Announced = Coming;
        m_Buttons.UpdateReward(m_Order[Coming].Key, isComing: true);
    }

    /// <summary>Whatever has become worth a turn since.</summary>
    private int Coming => m_Announced is { } announced && m_Order[announced].CanBeShown ? announced : Next;

    /// <summary>A raid may have stopped what it would bring, or the player has got it elsewhere: the next one takes its place.</summary>
    private void ReplaceEmpty()
    {
        if (m_Timer is { IsRunning: true, IsDurationActive: true } && m_Current is { CanBeShown: false }) MoveToNextReward(0);
        else if (m_Announced is { } announced && announced != Coming) ShowNext();
    }

    /// <summary>The next offer waits until the effect has ended.</summary>
    private void OnWatched(ClickerShortcut shortcut)
    {
        if (shortcut != m_Current)
        {
            if (!shortcut.IsRunning) return;
            (m_Current, m_CurrentRewardIndex) = (shortcut, Array.IndexOf(m_Order, shortcut));
        }
        m_IsTaken = true;
        m_Timer.Stop();
        ShowNext();
    }

    private void OnDepleted(ClickerShortcut shortcut)
    {
        if (shortcut == m_Current && m_IsTaken) Rest();
    }

    private void Rest(long addedTime = 0)
    {
        m_Current = null;
        ShowNext();
        m_Timer.StartInterval(addedTime);
        (m_Data.Last, m_Data.RestsUntil) = (m_CurrentRewardIndex, m_Timer.EndTime);
    }

    /// <summary>Goes on where the phases would be if the game had been there.</summary>
    private void CatchUp()
    {
        if (!m_Timer.IsRunning || m_AdsController.IsShowing) return;
        var elapsed = TimeMaster.UnixNow - m_Timer.EndTime;
        if (elapsed >= 0)
        {
            var endedDuration = m_Timer.IsDurationActive;
            long due = endedDuration ? 0 : 1;
            // Whole rounds change nothing but the count.
            var round = m_Dto.Interval + m_Dto.Duration;
            due += elapsed / round;
            elapsed %= round;
            while (elapsed > 0)
            {
                var length = endedDuration ? m_Dto.Interval : m_Dto.Duration;
                if (elapsed < length) break;
                elapsed -= length;
                if (endedDuration) due++;
                endedDuration = !endedDuration;
            }
            m_Timer.Stop();
            if (due > 1) (m_CurrentRewardIndex, m_Announced) = (IndexAfter(due - 1), null);
            if (endedDuration) Rest(elapsed);
            else MoveToNextReward(elapsed);
        }
        m_Buttons.SyncTimer(m_Timer.CurrentTime, m_Timer.MaxTime);
    }
}
