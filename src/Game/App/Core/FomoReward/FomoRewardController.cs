using App.Core.Clicker.Controller;
using App.Core.Clicker.Signal;
using App.Core.Clicker.View;
using App.Core.InstantIncome;
using Common.ApplicationQuit.Signals;
using Utils.Timer;

namespace App.Core.FomoReward;

/// <summary>Offers the clicker's shortcuts one after another, each for a limited time.</summary>
[ComponentBean, Stage(typeof(CoreSceneInitPhase), 100)]
public sealed class FomoRewardController : Component, IControlEntity
{
    private const string ConfigKey = "FomoRewardConfig";
    private const string InstantIncomeKey = "instant_income";

    [Inject] private IEventManager m_EventManager = null!;
    [Inject] private ConfigLoader m_ConfigLoader = null!;
    [Inject] private ClickerController m_ClickerController = null!;
    [Inject] private InstantIncomeController m_InstantIncomeController = null!;

    private FomoRewardDto m_Dto = new();
    private FomoRewardTimer m_Timer = null!;
    private IFomoRewardStrategy[] m_Strategies = [];
    private IFomoRewardStrategy? m_Current;
    private ClickerRewardButtonsView m_Buttons = null!;
    private int m_CurrentRewardIndex = -1;
    private bool m_Initialized;

    public OperationStatus Initing()
    {
        if (m_ConfigLoader.LoadLiveOpsConfig<FomoRewardDto>(ConfigKey, out var dto, x => !x.Enabled || x.HasOffers)) m_Dto = dto;
        if (!m_Dto.Enabled) return OperationStatus.Done;
        if (!m_Dto.HasOffers)
        {
            Log.Error(this, "offers without an order or a length stay away");
            return OperationStatus.Done;
        }
        m_Timer = new FomoRewardTimer(m_Dto.Interval, m_Dto.Duration, () => MoveToNextReward(0), OnDurationComplete,
            length => m_Buttons.StartTimer(length), left => m_Buttons.UpdateTimer(left));
        m_Strategies = [new IncomeFomoStrategy(m_EventManager), new AutoClickerFomoStrategy(m_EventManager), new InstantIncomeFomoStrategy(m_EventManager)];
        m_EventManager.Subscribe<ClickerRewardsEnabledSignal>(this, OnRewardsEnabled);
        m_EventManager.Subscribe<GetFocusSignal>(this, CatchUp);
        m_Initialized = true;
        return OperationStatus.Done;
    }

    public OperationStatus PostInit()
    {
        m_Buttons = m_ClickerController.RewardButtons;
        m_ClickerController.SetFomoStatus(m_Initialized);
        if (m_Initialized && m_ClickerController.Level > 0) OnRewardsEnabled();
        return OperationStatus.Done;
    }

    protected override void OnDestroyed()
    {
        if (m_Initialized) m_Timer.Stop();
    }

    private void OnRewardsEnabled()
    {
        m_Buttons.Show();
        MoveToNextReward(0);
    }

    // ---- phases

    private void MoveToNextReward(long addedTime)
    {
        Advance(1);
        if (Key == InstantIncomeKey && !m_InstantIncomeController.CanBeShown) Advance(1);
        m_Current?.Disable();
        m_Current = Array.Find(m_Strategies, strategy => strategy.Key == Key);
        if (m_Current == null)
        {
            Log.Error(null, $"No fomo reward found for key: {Key}");
            return;
        }
        m_Current.Enable(OnWatched, OnDepleted);
        m_Buttons.UpdateReward(Key);
        m_Buttons.Show();
        m_Timer.StartDuration(addedTime);
    }

    private string Key => m_Dto.Order[m_CurrentRewardIndex];
    private void Advance(long steps) => m_CurrentRewardIndex = (int)((m_CurrentRewardIndex + steps) % m_Dto.Order.Count);

    /// <summary>The next offer waits until the effect has ended.</summary>
    private void OnWatched()
    {
        m_Timer.Stop();
        m_Buttons.Hide();
    }

    private void OnDepleted()
    {
        m_Current!.Disable();
        m_Timer.StartInterval();
    }

    private void OnDurationComplete()
    {
        m_Current!.Disable();
        m_Buttons.Hide();
        m_Timer.StartInterval();
    }

    /// <summary>Goes on where the phases would be if the game had been there.</summary>
    private void CatchUp()
    {
        if (!m_Timer.IsRunning) return;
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
            m_Buttons.Hide();
            if (due > 1) Advance(due - 1);
            if (endedDuration) m_Timer.StartInterval(elapsed);
            else MoveToNextReward(elapsed);
        }
        m_Buttons.SyncTimer(m_Timer.CurrentTime, m_Timer.MaxTime);
    }
}
