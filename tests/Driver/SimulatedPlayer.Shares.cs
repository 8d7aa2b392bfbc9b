using System.Numerics;
using App.Core.Investments.Stocks;
using Engine;

namespace Driver;

// What lies idle while he is away earns dividends, and is there again when he needs it.
public sealed partial class SimulatedPlayer
{
    /// In cents; less is not worth the way.
    private static readonly BigInteger s_idleMoney = 10_000_00;

    private StocksController m_stocks = null!;

    /// All he can get of the company that pays best.
    private void BuyShares()
    {
        if (Money < s_idleMoney) return;
        Do("InvestmentsToggle");
        Scroll("Sorts", -3);
        Do("sort/dividend down");
        Do(m_game.Find("Panels")!.Children.First(panel => panel.ActiveSelf).Name);
        if (Find("Buy") != null) Trade("Buy");
        m_game.Press(Key.Escape);
        Wait(1);
        Do("ClickerToggle");
    }

    private void SellShares()
    {
        if (m_stocks.GetOwnedStocksValue().IsZero) return;
        PutAwayPopups();
        Do("InvestmentsToggle");
        Do("Filter 2");
        while (m_game.Find("Panels")!.Children.FirstOrDefault(panel => panel.ActiveSelf) is { } company)
        {
            Do(company.Name);
            Trade("Sell");
            m_game.Press(Key.Escape);
            Wait(1);
        }
        Do("ClickerToggle");
    }

    private void Trade(string way)
    {
        Do(way);
        Do("Max");
        Do("Trade");
    }

    private void Scroll(string name, float steps)
    {
        var strip = Find(name)!;
        m_game.Host.Send(new HostEvent.Wheel(strip.ToWorld(strip.Rect.Center), new Vector2(0, steps)));
        Wait(1);
    }
}
