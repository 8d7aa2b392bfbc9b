using App.Core.Clicker.Dto;
using App.Core.Clicker.Shortcuts;

namespace App.Core.Clicker.View;

/// <summary>The shortcuts on the income screen: the timed offer, or without offers all that do not run; and a card for each that runs.</summary>
public sealed class ClickerRewardButtonsView : Component
{
    public const float CardHeight = 230, Gap = 22;
    private const double SecondsToMove = 0.25;

    private readonly List<(ClickerShortcut Shortcut, ClickerRewardButton Button, ClickerRewardTimerPanel Timer)> m_Shortcuts = [];
    private ClickerRewardButton? m_ActiveButton;
    private ClickerLevelDto? m_Level;
    private Action m_OnHide = () => { };
    private bool m_IsHidden, m_IsFomo;
    private float m_Height;

    public ClickerRewardButtonsView()
    {
        Node.Named("Rewards").High(0);
        Node.Attach(new Line(Axis.Vertical) { Padding = new Edges(0, Gap, 0, 0), Spacing = Gap, FillsAcross = true });
    }

    public void Init(IEnumerable<ClickerShortcut> shortcuts, Action onHide)
    {
        m_OnHide = onHide;
        foreach (var shortcut in shortcuts)
        {
            var (button, timer) = (new ClickerRewardButton(shortcut), new ClickerRewardTimerPanel(shortcut));
            m_Shortcuts.Add((shortcut, button, timer));
            Node.Holding(timer.Node, button.Node);
        }
        SetFomoStatus(false);
    }

    public void UpdateLevelStatus(ClickerLevelDto level)
    {
        m_Level = level;
        UpdateStatus();
    }

    /// <summary>Refreshes the cards: each second, and whenever something begins or ends.</summary>
    public void UpdateStatus()
    {
        if (m_Level == null) return;
        foreach (var (shortcut, button, timer) in m_Shortcuts)
        {
            UpdateRewardTimer(timer, shortcut, m_Level);
            var isOffered = m_IsFomo ? button == m_ActiveButton : shortcut.Seconds > 0;
            button.SetDescription(shortcut.GetOffer(m_Level));
            button.IsAllowed = isOffered && !m_IsHidden && m_Level.Level > 1 && !shortcut.IsRunning && shortcut.CanBeShown;
        }
        MakeRoom();
    }

    private static void UpdateRewardTimer(ClickerRewardTimerPanel timer, ClickerShortcut shortcut, ClickerLevelDto level)
    {
        timer.SetVisible(shortcut.IsRunning);
        timer.SetDescription(shortcut.GetRunningText(level), isPay: shortcut.GetPayments(level) != null);
        if (shortcut.IsRunning) timer.SetTimer(shortcut.SecondsLeft, shortcut.Seconds);
    }

    /// <summary>The cards come up from behind the tabs, while what stands above them makes way.</summary>
    private void MakeRoom()
    {
        var height = Node.Children.Count(card => card.ActiveSelf) * (CardHeight + Gap);
        if (height == m_Height) return;
        m_Height = height;
        Runtime.Tweens.Kill(this);
        Tween.To(() => Node.Height, now => Node.High(now), height, SecondsToMove).Ease(Ease.OutCubic).Target(this);
    }

    /// <summary>One offer at a time, each with the time it is left.</summary>
    public void SetFomoStatus(bool status)
    {
        m_IsFomo = status;
        foreach (var (_, button, _) in m_Shortcuts) button.SetTimerVisible(status);
        UpdateStatus();
    }

    /// <summary>Chooses the offer of that key, or none.</summary>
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
        m_OnHide();
    }

    public void StartTimer(long totalSeconds) => m_ActiveButton?.StartTimer(totalSeconds);
    public void SyncTimer(long currentTime, long maxTime) => m_ActiveButton?.SyncTimer(currentTime, maxTime);
    public void UpdateTimer(long seconds) => m_ActiveButton?.SetTimer(seconds);
}
