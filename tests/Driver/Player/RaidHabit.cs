using App.Core.Currency;
using App.Core.Raid;

namespace Driver;

/// <summary>Pays his fines, robs somebody while he has lawsuits, and goes to bed insured. Who ends his waits takes all that a raid can bring.</summary>
public sealed class RaidHabit(SimulatedPlayer player) : Habit(player)
{
    /// <summary>What is left to the raiders should be worth its insurance.</summary>
    private const int MoneyPerInsurance = 10;
    private const double BetweenVisits = 900;

    private readonly RaidController m_raids = player.Game.Get<RaidController>();
    private readonly RaidCoreController m_heist = player.Game.Get<RaidCoreController>();
    private readonly LawsuitCurrencyController m_lawsuits = player.Game.Get<LawsuitCurrencyController>();
    private readonly RaidData m_data = player.Game.Get<RaidData>();
    private double m_nextVisit;

    public override void Tend()
    {
        if (!m_raids.IsFeatureEnabledAndActive() || Player.Played < m_nextVisit || m_lawsuits.GetValue().Value <= 0 && !Player.Temper.EndsWaits) return;
        Return();
        m_nextVisit = Player.Played + BetweenVisits;
    }

    public override void Return() => Visit(() =>
    {
        while (m_data.Raids.Find(raid => !raid.IsSettled && raid.FineToPay <= Player.Money) is { } raid) Do($"{raid.Enemy.Name}/Row/Pay", "Pay");
        while (m_lawsuits.GetValue().Value > 0) Rob();
        if (Player.Temper.EndsWaits && GetsAnother()) Rob();
    });

    public override void Leave() => Visit(() =>
    {
        while (Player.Sees("Buy insurance") && Player.Money > MoneyPerInsurance * m_raids.InsurancePrice) Do("Buy insurance");
    });

    private void Visit(Action visit)
    {
        if (!m_raids.IsFeatureEnabledAndActive()) return;
        Do("ClickerToggle", "Raids");
        visit();
        Player.CloseWindows();
    }

    private void Rob()
    {
        Do("Attack");
        OpenSafes();
        while (Player.Temper.EndsWaits && Player.Sees("Go on"))
        {
            Player.Take("Go on");
            OpenSafes();
        }
        Do("Get");
        Player.Note("heist");
        Player.Wait(2);
    }

    private void OpenSafes()
    {
        for (var safe = 1; m_heist.GameField is { IsGameCompleted: false } field; safe++)
            if (!field.OpenedBlocks.Contains(safe - 1)) Do($"Safe {safe}");
        Player.Wait(3);
    }

    private bool GetsAnother()
    {
        Do("Attack");
        if (!Player.Sees("Claim")) return false;
        Player.Take("Claim");
        Do("Close");
        return true;
    }
}
