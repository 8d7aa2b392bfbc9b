using System.Numerics;
using App.Core.Investments.Stocks;

namespace Driver;

/// <summary>What lies idle while he is away earns dividends, and is there again when he needs it. A rich man keeps what he has.</summary>
public sealed class ShareHabit(SimulatedPlayer player) : Habit(player)
{
    /// <summary>In cents; less is not worth the way.</summary>
    private static readonly BigInteger s_idleMoney = 10_000_00, s_wealth = 500_000_000_00;
    private const int Hardly = 10;

    private readonly StocksController m_stocks = player.Game.Get<StocksController>();

    /// <summary>A share is worth what it costs.</summary>
    public override BigInteger Savings => m_stocks.GetOwnedStocksValue();

    private bool IsRich => Player.Money + Savings > s_wealth;

    /// <summary>Whole companies.</summary>
    public override IEnumerable<Wish> Wishes =>
        from company in m_stocks.Companies
        where IsRich && company.Available > 0
        let price = new BigInteger(company.Price) * company.Available
        // Nobody becomes a venture investor without shares.
        let gain = price * Hardly < Player.Money ? (double)price / 10 : (double)company.DividendPerHour(company.Available)
        select new Wish($"all of {company.Name}", price, gain, () =>
        {
            Do("InvestmentsToggle", "StocksToggle", company.Name);
            Trade("Buy");
            Player.CloseWindows();
        });

    /// <summary>All he can get of the company that pays best.</summary>
    public override void Leave()
    {
        if (Player.Money < s_idleMoney || IsRich || Player.IsSensible) return;
        Do("InvestmentsToggle", "StocksToggle", "Filter 1");
        Scroll("Sorts", -3);
        Do("dividend ↓");
        Do(Game.Find("Panels")!.Children.First(panel => panel.ActiveSelf).Name);
        if (Player.Sees("Buy")) Trade("Buy");
        Player.CloseWindows();
    }

    public override void Return()
    {
        if (Savings.IsZero || IsRich || Player.IsSensible) return;
        Do("InvestmentsToggle", "StocksToggle", "Filter 2");
        while (Game.Find("Panels")!.Children.FirstOrDefault(panel => panel.ActiveSelf) is { } company)
        {
            Do(company.Name);
            Trade("Sell");
            Player.CloseWindows();
        }
    }

    private void Trade(string way) => Do(way, "Max", "Trade");

    private void Scroll(string name, float steps)
    {
        Game.Roll(Game.Find(name)!, new Vector2(0, steps));
        Player.Wait(1);
    }
}
