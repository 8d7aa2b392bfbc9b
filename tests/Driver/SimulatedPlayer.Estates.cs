using App.Core.Investments.Estates;
using Engine;

namespace Driver;

// A flat pays for itself in two and a half days, whatever it costs, and so does all that is built on it.
public sealed partial class SimulatedPlayer
{
    private EstateController m_estates = null!;

    private IEnumerable<Wish> EstateWishes()
    {
        foreach (var estate in m_estates.Estates)
            if (!estate.IsOwned)
                yield return new($"estate in {estate.Location}", estate.Price, (double)estate.IncomePerHour, () => Visit(estate, "Buy"));
            else
                foreach (var upgrade in estate.Upgrades.Where(upgrade => !upgrade.IsPurchased))
                    yield return new($"{upgrade.Upgrade.Id} in {estate.Location}", upgrade.Price, (double)upgrade.IncomePerHour, () => Visit(estate, upgrade.Upgrade.Id));
    }

    private void Visit(EstateInfo estate, string purchase)
    {
        Do("InvestmentsToggle");
        Do("EstateToggle");
        Do(estate.Country.Name);
        Do("Pages/Segment 2");
        Do(estate.Estate.Id);
        Do(purchase);
        while (m_game.Find("EstatesWindow") != null)
        {
            m_game.Press(Key.Escape);
            Wait(1);
        }
        Do("ClickerToggle");
    }
}
