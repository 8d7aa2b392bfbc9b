using System.Numerics;
using App.Core.Investments.Stocks;

namespace Driver;

/// <summary>What lies idle while he is away earns dividends, and is there again when he needs it. A rich man keeps what he has.</summary>
public sealed class ShareHabit(SimulatedPlayer player) : Habit(player)
{
    /// <summary>Sums in cents; less is not worth the way.</summary>
    private static readonly BigInteger s_idleMoney = 10_000_00, s_wealth = 500_000_000_00;

    private readonly StocksController m_stocks = player.Game.Get<StocksController>();

    /// <summary>A share is worth what it costs.</summary>
    public override BigInteger Savings => m_stocks.GetOwnedStocksValue();

    private bool IsRich => Player.Money + Savings > s_wealth;

    /// <summary>Whole companies.</summary>
    public override IEnumerable<Wish> Wishes =>
        from company in m_stocks.Companies
        where IsRich && company.Available > 0
        select new Wish($"all of {company.Name}", new BigInteger(company.Price) * company.Available, (double)company.DividendPerHour(company.Available),
            () => Trade(company.Name, "Buy"));

    /// <summary>All he can get of the company that pays best.</summary>
    public override void Leave()
    {
        if (Player.Money < s_idleMoney || IsRich) return;
        if (m_stocks.Companies.Where(company => company.Available > 0).MaxBy(Yield) is { } best) Trade(best.Name, "Buy");
    }

    public override void Return()
    {
        if (IsRich) return;
        foreach (var company in m_stocks.Companies.Where(company => company.Stock.Count > 0).ToArray()) Trade(company.Name, "Sell");
    }

    private static double Yield(StockInfo company) => (double)company.DividendPerHour(1_000) / (double)company.Price;

    private void Trade(string company, string way)
    {
        // Only among his own are there buttons that sell.
        Do("InvestmentsToggle", "StocksToggle", way == "Sell" ? "Filter 2" : "Filter 1", company, way, "Max", "Trade");
        Player.CloseWindows();
    }
}
