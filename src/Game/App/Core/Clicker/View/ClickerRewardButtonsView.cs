using App.Core.Clicker.Dto;
using App.Core.Clicker.Shortcuts;

namespace App.Core.Clicker.View;

/// <summary>
/// The shortcuts on the income screen. One at a time has a card: the offered one, or without offers the first that does not run. A running one has a line.
/// </summary>
public sealed class ClickerRewardButtonsView(Node running) : Component
{
    private readonly List<(ClickerShortcut Shortcut, ClickerRewardButton Button, ClickerRewardTimerPanel Timer)> m_Shortcuts = [];
    private ClickerRewardButton? m_ActiveButton;
    private ClickerLevelDto? m_Level;
    private bool m_IsComing, m_IsFomo;

    public void Init(IEnumerable<ClickerShortcut> shortcuts)
    {
        foreach (var shortcut in shortcuts)
        {
            var (button, timer) = (new ClickerRewardButton(shortcut), new ClickerRewardTimerPanel(shortcut));
            m_Shortcuts.Add((shortcut, button, timer));
            // Below what taps pay, above what the player saves for.
            Node.Add(button.Node).SiblingIndex = m_Shortcuts.Count;
            running.Add(timer.Node);
        }
        SetFomoStatus(false);
    }

    public void UpdateLevelStatus(ClickerLevelDto level)
    {
        m_Level = level;
        UpdateStatus();
    }

    /// <summary>Each second, and whenever something begins or ends.</summary>
    public void UpdateStatus()
    {
        if (m_Level == null) return;
        var due = m_IsFomo ? m_ActiveButton : m_Shortcuts.Find(one => one.Shortcut is { Seconds: > 0, IsRunning: false }).Button;
        foreach (var (shortcut, button, timer) in m_Shortcuts)
        {
            timer.SetVisible(shortcut.IsRunning);
            if (shortcut.IsRunning) timer.SetTimer(shortcut.SecondsLeft, shortcut.Seconds);
            button.IsAllowed = button == due && m_Level.Level > 1 && !shortcut.IsRunning && shortcut.CanBeShown;
            if (button != due) continue;
            button.SetDescription(shortcut.GetOffer(m_Level));
            button.IsComing = m_IsComing;
        }
    }

    /// <summary>Offers come and go, each with the time it is left.</summary>
    public void SetFomoStatus(bool status)
    {
        m_IsFomo = status;
        foreach (var (_, button, _) in m_Shortcuts) button.SetTimerVisible(status);
        UpdateStatus();
    }

    /// <summary>Shows the offer of that key, or none. One that is only coming is pale, and keeps the place.</summary>
    public void UpdateReward(string key, bool isComing)
    {
        if (!m_IsFomo) return;
        m_ActiveButton = m_Shortcuts.Find(one => one.Shortcut.Key == key).Button;
        m_IsComing = isComing;
        UpdateStatus();
    }

    public void StartTimer(long totalSeconds) => m_ActiveButton?.StartTimer(totalSeconds);
    public void SyncTimer(long currentTime, long maxTime) => m_ActiveButton?.SyncTimer(currentTime, maxTime);
    public void UpdateTimer(long seconds) => m_ActiveButton?.SetTimer(seconds);
}
