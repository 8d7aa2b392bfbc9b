using App.Core.Clicker.Controller;
using App.Core.Clicker.Shortcuts;
using App.Core.Clicker.Signal;
using App.Core.Clicker.View;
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
    [Inject] private ClickerController m_ClickerController = null!;
    [Inject] private List<ClickerShortcut> m_Shortcuts = null!;

    private FomoRewardDto m_Dto = new();
    private FomoRewardTimer m_Timer = null!;
    /// <summary>The one that is offered, or whose effect is awaited.</summary>
    private ClickerShortcut? m_Current;
    private bool m_IsTaken;
    private ClickerRewardButtonsView m_Buttons = null!;
    private int m_CurrentRewardIndex = -1;

    public OperationStatus Initing()
    {
        if (m_ConfigLoader.LoadLiveOpsConfig<FomoRewardDto>(ConfigKey, out var dto, x => !x.Enabled || x.HasOffers)) m_Dto = dto;
        if (!m_Dto.Enabled) return OperationStatus.Done;
        m_Timer = new FomoRewardTimer(m_Dto.Interval, m_Dto.Duration, () => MoveToNextReward(), () => Rest(),
            length => m_Buttons.StartTimer(length), left => m_Buttons.UpdateTimer(left));
        foreach (var shortcut in m_Shortcuts) shortcut.Listen(this, onWatched: () => OnWatched(shortcut), onEnded: () => OnDepleted(shortcut));
        m_EventManager.Subscribe<ClickerRewardsEnabledSignal>(this, () => MoveToNextReward());
        m_EventManager.Subscribe<GetFocusSignal>(this, CatchUp);
        return OperationStatus.Done;
    }

    public OperationStatus PostInit()
    {
        m_Buttons = m_ClickerController.RewardButtons;
        m_ClickerController.SetFomoStatus(m_Dto.Enabled);
        if (m_Dto.Enabled && m_ClickerController.Level > 0) MoveToNextReward();
        return OperationStatus.Done;
    }

    protected override void OnDestroyed() => m_Timer?.Stop();

    // ---- phases

    private void MoveToNextReward(long addedTime = 0)
    {
        Advance();
        if (Find() is { CanBeShown: false }) Advance();
        (m_Current, m_IsTaken) = (Find(), false);
        if (m_Current == null)
        {
            Log.Error(null, $"No fomo reward found for key: {m_Dto.Order[m_CurrentRewardIndex]}");
            return;
        }
        m_Buttons.UpdateReward(m_Current.Key);
        m_Buttons.Show();
        m_Timer.StartDuration(addedTime);
    }

    private void Advance(long steps = 1) => m_CurrentRewardIndex = (int)((m_CurrentRewardIndex + steps) % m_Dto.Order.Count);
    private ClickerShortcut? Find() => m_Shortcuts.Find(shortcut => shortcut.Key == m_Dto.Order[m_CurrentRewardIndex]);

    /// <summary>The next offer waits until the effect has ended.</summary>
    private void OnWatched(ClickerShortcut shortcut)
    {
        // Its time may have run out during the break.
        (m_Current, m_IsTaken) = (shortcut, true);
        m_Timer.Stop();
        m_Buttons.Hide();
    }

    private void OnDepleted(ClickerShortcut shortcut)
    {
        if (shortcut == m_Current && m_IsTaken) Rest();
    }

    private void Rest(long addedTime = 0)
    {
        m_Current = null;
        m_Buttons.Hide();
        m_Timer.StartInterval(addedTime);
    }

    /// <summary>Finds the phase that would run now if the game had been there.</summary>
    private void CatchUp()
    {
        if (!m_Timer.IsRunning) return;
        var elapsed = TimeMaster.UnixNow - m_Timer.EndTime;
        if (elapsed >= 0)
        {
            var endedDuration = m_Timer.IsDurationActive;
            var due = endedDuration ? 0 : 1;
            while (elapsed > 0)
            {
                var length = endedDuration ? m_Dto.Interval : m_Dto.Duration;
                if (elapsed < length) break;
                elapsed -= length;
                if (endedDuration) due++;
                endedDuration = !endedDuration;
            }
            // A question about the offer before goes with it.
            m_Buttons.Hide();
            if (due > 1) Advance(due - 1);
            if (endedDuration) Rest(elapsed);
            else MoveToNextReward(elapsed);
        }
        m_Buttons.SyncTimer(m_Timer.CurrentTime, m_Timer.MaxTime);
    }
}
