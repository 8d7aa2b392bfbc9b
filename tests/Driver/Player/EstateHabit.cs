using System.Numerics;
using App.Core.Investments.Estates;

namespace Driver;

/// <summary>Houses, and all that can be built on them.</summary>
public sealed class EstateHabit(SimulatedPlayer player) : Habit(player)
{
    private readonly EstateController m_estates = player.Game.Get<EstateController>();

    public override IEnumerable<Wish> Wishes => m_estates.Estates.Select(estate =>
    {
        if (!estate.IsOwned) return new Wish($"estate in {estate.Location}", estate.Price, (double)estate.IncomePerHour, () => Visit(estate, "Buy"))
        {
            IsNew = !m_estates.Estates.Any(other => other.IsOwned && other.Country == estate.Country),
        };
        var missing = estate.Upgrades.Where(upgrade => !upgrade.IsPurchased).ToArray();
        return new Wish($"building in {estate.Location}", missing.Aggregate(BigInteger.Zero, (sum, upgrade) => sum + upgrade.Price),
            missing.Sum(upgrade => (double)upgrade.IncomePerHour), () => Visit(estate, [.. missing.Select(upgrade => upgrade.Upgrade.Id)]));
    });

    private void Visit(EstateInfo estate, params string[] purchases)
    {
        Do("InvestmentsToggle", "EstateToggle", estate.Country.Name, "Pages/Segment 2", estate.Estate.Id);
        Do(purchases);
        Player.CloseWindows();
    }
}
