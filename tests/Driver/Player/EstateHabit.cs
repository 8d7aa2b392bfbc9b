using App.Core.Investments.Estates;

namespace Driver;

/// <summary>A flat pays for itself in two and a half days, whatever it costs, and so does all that is built on it.</summary>
public sealed class EstateHabit(SimulatedPlayer player) : Habit(player)
{
    private readonly EstateController m_estates = player.Game.Get<EstateController>();

    public override IEnumerable<Wish> Wishes
    {
        get
        {
            foreach (var estate in m_estates.Estates)
                if (!estate.IsOwned)
                    yield return new($"estate in {estate.Location}", estate.Price, (double)estate.IncomePerHour, () => Visit(estate, "Buy"));
                else
                    foreach (var upgrade in estate.Upgrades.Where(upgrade => !upgrade.IsPurchased))
                        yield return new($"{upgrade.Upgrade.Id} in {estate.Location}", upgrade.Price, (double)upgrade.IncomePerHour,
                            () => Visit(estate, upgrade.Upgrade.Id));
        }
    }

    private void Visit(EstateInfo estate, string purchase)
    {
        Do("InvestmentsToggle", "EstateToggle", estate.Country.Name, "Pages/Segment 2", estate.Estate.Id, purchase);
        Player.CloseWindows();
        Do("ClickerToggle");
    }
}
