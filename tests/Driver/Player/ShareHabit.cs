using System.Numerics;
using App.Core.Investments.Stocks;
using Engine;

namespace Driver;

/// What lies idle while he is away earns dividends, and is there again when he needs it.
public sealed class ShareHabit(SimulatedPlayer player) : Habit(player)
{
    /// In cents; less is not worth the way.
    private static readonly BigInteger s_idleMoney = 10_000_00;

    private readonly StocksController m_stocks = player.Game.Get<StocksController>();

    /// A share is worth what it costs.
    public override BigInteger Savings => m_stocks.GetOwnedStocksValue();

    /// All he can get of the company that pays best.
    public override void Leave()
    {
        if (Player.Money < s_idleMoney) return;
        Do("InvestmentsToggle");
        Scroll("Sorts", -3);
        Do("sort/dividend down");
        Do(Game.Find("Panels")!.Children.First(panel => panel.ActiveSelf).Name);
        if (Player.Sees("Buy")) Trade("Buy");
        Player.CloseWindows();
        Do("ClickerToggle");
    }

    public override void Return()
    {
        if (Savings.IsZero) return;
        Do("InvestmentsToggle", "Filter 2");
        while (Game.Find("Panels")!.Children.FirstOrDefault(panel => panel.ActiveSelf) is { } company)
        {
            Do(company.Name);
            Trade("Sell");
            Player.CloseWindows();
        }
        Do("ClickerToggle");
    }

    private void Trade(string way) => Do(way, "Max", "Trade");

    private void Scroll(string name, float steps)
    {
        Game.Roll(Game.Find(name)!, new Vector2(0, steps));
        Player.Wait(1);
    }
}
