using App.Core.Currency;
using App.Core.Raid;
using App.Core.SkipIt;

namespace Driver;

/// <summary>Pays his fines, robs somebody while he has lawsuits, and goes to bed insured.</summary>
public sealed class RaidHabit(SimulatedPlayer player) : Habit(player)
{
    /// <summary>What is left to the raiders should be worth its insurance.</summary>
    private const int MoneyPerInsurance = 10;

    private readonly RaidController m_raids = player.Game.Get<RaidController>();
    private readonly RaidCoreController m_heist = player.Game.Get<RaidCoreController>();
    private readonly LawsuitCurrencyController m_lawsuits = player.Game.Get<LawsuitCurrencyController>();
    private readonly SkipItCurrencyController m_tickets = player.Game.Get<SkipItCurrencyController>();
    private readonly RaidData m_data = player.Game.Get<RaidData>();

    /// <summary>He is curious as soon as they begin.</summary>
    public override void Tend()
    {
        if (!m_data.InfoWindowWasShown) Return();
    }

    public override void Return() => Visit(() =>
    {
        while (m_data.Raids.Find(raid => !raid.IsSettled && raid.FineToPay <= Player.Money) is { } raid) Do($"{raid.Enemy.Name}/Row/Pay", "Pay");
        for (var heists = 0; m_lawsuits.GetValue().Value > 0 && (heists == 0 || !Player.IsSensible); heists++) Rob();
        while (SpendsTickets && m_data.ClaimedLawsuit < LawsuitRestoreView.MaxClaims)
        {
            Do("Add lawsuit", "Claim");
            Player.SitThrough();
            Player.Wait(1);
            Rob();
        }
    });

    public override void Leave() => Visit(() =>
    {
        while (Player.Sees("Buy insurance") && Player.Money > MoneyPerInsurance * m_raids.InsurancePrice) Do("Buy insurance");
    });

    private void Visit(Action visit)
    {
        if (!m_raids.IsFeatureEnabledAndActive()) return;
        Do(SimulatedPlayer.Button, "Raids");
        ReadExplanation();
        visit();
        Player.CloseWindows();
    }

    private void Rob()
    {
        Do("Attack");
        ReadExplanation();
        OpenSafes();
        while (SpendsTickets && Player.Sees("Go on"))
        {
            Do("Go on");
            Player.SitThrough();
            OpenSafes();
        }
        Do("Get");
        Player.Deeds.Add(new(Player.Played, "heist", IsPurchase: false));
        Game.Until(() => Player.Sees("Attack"), 10);
    }

    /// <summary>In his first hour he has nothing better to do with them.</summary>
    private bool SpendsTickets => Player.IsCurious && m_tickets.Value > 0;

    private void OpenSafes()
    {
        for (var safe = 1; m_heist.GameField is { IsGameCompleted: false } field; safe++)
            if (!field.IsOpened(safe - 1)) Do($"Safe {safe}");
        Game.Until(() => Player.Sees("Get"), 10);
        // He reads what he has won.
        Player.Wait(1);
    }

    private void ReadExplanation()
    {
        if (Player.Sees("CloseButton")) Do("CloseButton");
    }
}
