using App.Core.Clicker.Signal;
using App.Core.InstantIncome.Runtime.Signals;

namespace App.Core.Clicker.View;

/// <summary>The shortcuts on the income screen: all at once, or one at a time while offers come and go.</summary>
public sealed partial class ClickerRewardButtonsView : Component
{
    private ClickerRewardButton? m_ActiveButton;
    private ClickerRewardTimerPanel? m_ActiveTimerPanel;
    private Action? m_OnHide;
    private Action<bool>? m_OnChanged;
    private bool m_IsHidden, m_IsFomo;
    private bool m_IsRewardReady, m_IsBoostActive, m_IsAutoClickActive, m_LevelCondition;

    private ClickerRewardButton[] Buttons => [m_Income, m_AutoClick, m_InstantIncome];
    private ClickerRewardTimerPanel[] Timers => [m_IncomeTimer, m_AutoClickTimer];

    public ClickerRewardButton IncomeButton => m_Income;
    public ClickerRewardButton AutoClickButton => m_AutoClick;
    public ClickerRewardButton InstantIncomeButton => m_InstantIncome;
    public ClickerRewardTimerPanel IncomeTimer => m_IncomeTimer;
    public ClickerRewardTimerPanel AutoClickTimer => m_AutoClickTimer;

    /// <summary>`onChanged` hears whether there is nothing to see here.</summary>
    public void Init(Action onHide, Action<bool>? onChanged = null)
    {
        (m_OnHide, m_OnChanged) = (onHide, onChanged);
        m_Income.Init(EventManagerWithContextClean.Trigger<ClickerStartRewardAdSignal>);
        m_AutoClick.Init(EventManagerWithContextClean.Trigger<StartAutoClickSignal>);
        m_InstantIncome.Init(EventManagerWithContextClean.Trigger<InstantIncomeClickedSignal>);
        foreach (var button in Buttons) button.SetTimerVisible(m_IsFomo);
    }

    public void UpdateStatus(bool isRewardReady, bool incomeBoostActive, bool autoClickActive, bool levelCondition)
    {
        (m_IsRewardReady, m_IsBoostActive, m_IsAutoClickActive, m_LevelCondition) = (isRewardReady, incomeBoostActive, autoClickActive, levelCondition);
        UpdateStatus();
    }

    public void UpdateLevelStatus(bool levelCondition)
    {
        m_LevelCondition = levelCondition;
        UpdateStatus();
    }

    public void UpdateStatus()
    {
        ShowWhatIsDue();
        ShareRoom();
        m_OnChanged?.Invoke(!Node.ActiveSelf || !Node.Children.Any(child => child.ActiveSelf));
    }

    /// <summary>What runs stands in one line, each offer in its own.</summary>
    private void ShareRoom()
    {
        m_Running.SetActive(Timers.Any(timer => timer.IsVisible));
        var isLow = Node.Children.Count(line => line.ActiveSelf) > 1;
        foreach (var button in Buttons) button.SetLow(isLow);
        foreach (var timer in Timers) timer.SetLow(isLow);
    }

    private void ShowWhatIsDue()
    {
        m_IncomeTimer.SetVisible(m_IsBoostActive);
        m_AutoClickTimer.SetVisible(m_IsAutoClickActive);
        SetVisible(m_LevelCondition && (m_IsRewardReady || m_IsBoostActive || m_IsAutoClickActive));
        if (m_IsFomo)
        {
            m_ActiveButton?.SetVisible(m_LevelCondition && m_IsRewardReady && !m_IsHidden && m_ActiveTimerPanel is not { IsVisible: true });
            return;
        }
        m_Income.SetVisible(m_IsRewardReady && !m_IsBoostActive && !m_IsHidden);
        m_AutoClick.SetVisible(m_IsRewardReady && !m_IsAutoClickActive && !m_IsHidden);
        m_InstantIncome.SetVisible(false);
    }

    /// <summary>One offer at a time, each with the time it is left.</summary>
    public void SetFomoStatus(bool status)
    {
        m_IsFomo = status;
        if (!status) return;
        foreach (var button in Buttons)
        {
            button.SetVisible(false);
            button.SetTimerVisible(true);
        }
    }

    /// <summary>Shows the offer of that key, or none.</summary>
    public void UpdateReward(string key)
    {
        if (!m_IsFomo) return;
        m_ActiveButton?.SetVisible(false);
        m_ActiveTimerPanel?.SetVisible(false);
        m_ActiveButton = Array.Find(Buttons, button => button.Key == key);
        m_ActiveTimerPanel = Array.Find(Timers, timer => timer.Key == key);
        UpdateStatus();
    }

    public void Show()
    {
        m_IsHidden = false;
        UpdateStatus();
    }

    public void Hide()
    {
        m_IsHidden = true;
        UpdateStatus();
        m_OnHide?.Invoke();
    }

    public void StartTimer(long totalSeconds) => m_ActiveButton?.StartTimer(totalSeconds);
    public void SyncTimer(long currentTime, long maxTime) => m_ActiveButton?.SyncTimer(currentTime, maxTime);
    public void UpdateTimer(long seconds) => m_ActiveButton?.SetTimer(seconds);
    public void SetVisible(bool isVisible) => Node.SetActive(isVisible);

    public void SetSkipItStatus(bool hasSkipIt)
    {
        foreach (var button in Buttons) button.SetSkipItStatus(hasSkipIt);
    }
}
