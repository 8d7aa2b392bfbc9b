using System.Collections;
using App.Core.Clicker.Dto;
using App.Core.Clicker.Shortcuts;
using App.Core.SkipIt;

namespace App.Core.Clicker.Controller;

/// <summary>The shortcuts, each for a break.</summary>
public sealed partial class ClickerController
{
    [Inject] private PaidShortcut m_PaidShortcut = null!;
    [Inject] private List<ClickerShortcut> m_Shortcuts = null!;
    [Inject] private ClickerBoost m_Boost = null!;

    public bool IsClickerBoostActive => m_Boost.IsRunning;
    public AutoClickerDto AutoClickerSettings => m_ClickerDto.AutoClicker;
    /// <summary>What taps pay now.</summary>
    private ClickerPaymentsDto Payments => m_Shortcuts.Where(shortcut => shortcut.IsRunning)
        .Select(shortcut => shortcut.GetPayments(CurrentLevel))
        .FirstOrDefault(payments => payments != null) ?? CurrentLevel.Payments;

    public void Boost() => m_Boost.Begin();

    private void ListenToShortcuts()
    {
        foreach (var shortcut in m_Shortcuts)
        {
            shortcut.ListenToClick(this, () => Take(shortcut));
            shortcut.ListenToEffect(this, ShowShortcuts, () =>
            {
                ShowShortcuts();
                TellWhenIdle();
            });
        }
    }

    private void Take(ClickerShortcut shortcut) => m_PaidShortcut.Take(shortcut.Place, shortcut.Reason, shortcut.GetPrize(CurrentLevel), () =>
    {
        // The scene may have been left behind during the break.
        if (this.Alive()) shortcut.Begin();
    });

    /// <summary>Nobody loses what was paid for by closing the game.</summary>
    private void ResumeShortcuts()
    {
        foreach (var shortcut in m_Shortcuts)
            if (m_Data.Running.TryGetValue(shortcut.Key, out var seconds) && seconds > 0) shortcut.Begin(Math.Min(seconds, shortcut.Seconds));
    }

    private void ShowShortcuts()
    {
        m_View.SetPayments(Payments, isBoosted: Payments != CurrentLevel.Payments);
        m_View.RewardButtons.UpdateStatus();
    }

    private IEnumerator EverySecond()
    {
        while (true)
        {
            yield return Wait.RealSeconds(1);
            if (IsWindowActive) ShowShortcuts();
            foreach (var shortcut in m_Shortcuts)
            {
                shortcut.CountSecond();
                if (shortcut.IsRunning) m_Data.Running[shortcut.Key] = shortcut.SecondsLeft;
                else m_Data.Running.Remove(shortcut.Key);
            }
        }
    }
}
