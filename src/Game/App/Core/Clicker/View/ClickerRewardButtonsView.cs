using App.Core.Clicker.Dto;
using App.Core.Clicker.Shortcuts;

namespace App.Core.Clicker.View;

/// <summary>
/// The shortcuts on the income screen. One at a time has a card: the offered one, or without offers the first that does not run. A running one has a line.
/// </summary>
public sealed class ClickerRewardButtonsView(Node running) : Component
{
    private const double SecondsToClose = 0.35;

    /// <summary>Closes the place of an offer that goes, so that nothing beside it jumps.</summary>
    private readonly Node m_Gap = new Node("Gap").Hidden();
    private readonly List<(ClickerShortcut Shortcut, ClickerRewardButton Button, ClickerRewardTimerPanel Timer)> m_Shortcuts = [];
    private ClickerRewardButton? m_ActiveButton;
    private ClickerLevelDto? m_Level;
    private bool m_IsHidden, m_IsFomo;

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
        Node.Add(m_Gap).SiblingIndex = 1;
        SetFomoStatus(false);
    }

    private void CloseGap(float height)
    {
        var spacing = Node.Get<Line>()!.Spacing;
        Runtime.Tweens.Kill(m_Gap);
        m_Gap.High(height).Apart(0).SetActive(true);
        Tween.Virtual(1, 0, SecondsToClose, part => m_Gap.High((float)part * height).Apart(((float)part - 1) * spacing))
            .Ease(Ease.InOutSine)
            .Target(m_Gap)
            .OnComplete(() => m_Gap.SetActive(false));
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
        var shown = m_Shortcuts.Find(one => one.Button.Node.ActiveSelf).Button;
        var due = m_IsFomo ? m_ActiveButton : m_Shortcuts.Find(one => one.Shortcut is { Seconds: > 0, IsRunning: false }).Button;
        foreach (var (shortcut, button, timer) in m_Shortcuts)
        {
            timer.SetVisible(shortcut.IsRunning);
            if (shortcut.IsRunning) timer.SetTimer(shortcut.SecondsLeft, shortcut.Seconds);
            button.IsAllowed = button == due && m_Level.Level > 1 && !m_IsHidden && !shortcut.IsRunning && shortcut.CanBeShown;
            if (button == due) button.SetDescription(shortcut.GetOffer(m_Level));
        }
        if (m_Shortcuts.Exists(one => one.Button.Node.ActiveSelf)) m_Gap.SetActive(false);
        else if (shown != null && Node.ActiveInHierarchy) CloseGap(shown.Node.Height);
    }

    /// <summary>Offers come and go, each with the time it is left.</summary>
    public void SetFomoStatus(bool status)
    {
        m_IsFomo = status;
        foreach (var (_, button, _) in m_Shortcuts) button.SetTimerVisible(status);
        UpdateStatus();
    }

    /// <summary>Shows the offer of that key, or none.</summary>
    public void UpdateReward(string key)
    {
        if (!m_IsFomo) return;
        m_ActiveButton = m_Shortcuts.Find(one => one.Shortcut.Key == key).Button;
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
    }

    public void StartTimer(long totalSeconds) => m_ActiveButton?.StartTimer(totalSeconds);
    public void SyncTimer(long currentTime, long maxTime) => m_ActiveButton?.SyncTimer(currentTime, maxTime);
    public void UpdateTimer(long seconds) => m_ActiveButton?.SetTimer(seconds);
}
