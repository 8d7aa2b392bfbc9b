using System.Numerics;
using App.Core.Investments.Estates;

namespace Driver;

/// <summary>A house pays for itself in two and a half days, a first home in some hours, and so does all that is built on it.</summary>
public sealed class EstateHabit(SimulatedPlayer player) : Habit(player)
{
    private readonly EstateController m_estates = player.Game.Get<EstateController>();

    public override IEnumerable<Wish> Wishes
    {
        get
        {
            var known = m_estates.Estates.Where(estate => estate.IsOwned).Select(estate => estate.Country).ToHashSet();
            foreach (var estate in m_estates.Estates)
            {
                var missing = estate.Upgrades.Where(upgrade => !upgrade.IsPurchased).ToArray();
                if (!estate.IsOwned)
                    yield return new($"estate in {estate.Location}", estate.Price, (double)estate.IncomePerHour, () => Visit(estate, "Buy"))
                    {
                        IsNew = !known.Contains(estate.Country),
                    };
                else if (missing.Length > 0)
                    yield return new($"building in {estate.Location}", missing.Aggregate(BigInteger.Zero, (sum, upgrade) => sum + upgrade.Price),
                        missing.Sum(upgrade => (double)upgrade.IncomePerHour), () => Visit(estate, [.. missing.Select(upgrade => upgrade.Upgrade.Id)]));
            }
        }
    }

    private void Visit(EstateInfo estate, params string[] purchases)
    {
        Do("InvestmentsToggle", "EstateToggle", estate.Country.Name, "Pages/Segment 2", estate.Estate.Id);
        Do(purchases);
        Player.CloseWindows();
    }
}
