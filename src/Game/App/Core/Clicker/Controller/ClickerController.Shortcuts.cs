using System.Collections;
using App.Core.Clicker.Dto;
using App.Core.Clicker.Shortcuts;
using App.Core.SkipIt;

namespace App.Core.Clicker.Controller;

/// <summary>The shortcuts, each for a ticket or a break.</summary>
public sealed partial class ClickerController
{
    [Inject] private PaidShortcut m_PaidShortcut = null!;
    [Inject] private SkipItCurrencyController m_Tickets = null!;
    [Inject] private List<ClickerShortcut> m_Shortcuts = null!;
    [Inject] private ClickerBoost m_Boost = null!;

    public bool IsClickerBoostActive => m_Boost.IsRunning;
    public AutoClickerDto AutoClickerSettings => m_ClickerDto.AutoClicker;
    /// <summary>Pay per tap now.</summary>
    private ClickerPaymentsDto Payments => m_Shortcuts.Where(shortcut => shortcut.IsRunning)
        .Select(shortcut => shortcut.GetPayments(CurrentLevel))
        .FirstOrDefault(payments => payments != null) ?? CurrentLevel.Payments;

    public void Boost()
    {
        m_Boost.Begin();
        ShowShortcuts();
    }

    public void SetFomoStatus(bool status) => m_View.RewardButtons.SetFomoStatus(status);

    private void ListenToShortcuts()
    {
        foreach (var shortcut in m_Shortcuts)
            shortcut.Listen(this, onClick: () => OnClickReward(shortcut), onEnded: () =>
            {
                ShowShortcuts();
                TellWhenIdle();
            });
    }

    private void OnClickReward(ClickerShortcut shortcut)
    {
        if (m_Tickets.Value <= 0) Take(shortcut);
        else m_View.ShowPanel(shortcut.GetPrize(CurrentLevel), isWanted => { if (isWanted) Take(shortcut); });
    }

    private void Take(ClickerShortcut shortcut) => m_PaidShortcut.Take(shortcut.Place, shortcut.Reason, shortcut.GetPrize(CurrentLevel), () =>
    {
        // The scene may have been left behind during the break.
        if (!this.Alive()) return;
        shortcut.TellWatched();
        shortcut.Begin();
        ShowShortcuts();
    });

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
            foreach (var shortcut in m_Shortcuts) shortcut.CountSecond();
        }
    }
}
