using System.Numerics;
using App.Core.Businesses;
using App.Core.Clicker.Controller;
using App.Core.Investments.Estates;
using App.Core.Investments.Stocks;

namespace Driver;

/// <summary>Sums up what each kind of business, and everything else, has brought him, in cents.</summary>
public sealed class Ledger
{
    public const string Tapping = "tapping", Estates = "estates", Shares = "shares";

    private readonly Dictionary<string, (string Kind, BigInteger Total)> m_businesses = [];
    private readonly Dictionary<string, BigInteger> m_earned = [];

    public IReadOnlyDictionary<string, BigInteger> Earned => m_earned;

    public void Note(GameDriver game)
    {
        m_earned[Tapping] = game.Get<ClickerController>().TotalEarnings;
        m_earned[Estates] = game.Get<EstateController>().TotalIncome;
        m_earned[Shares] = game.Get<StocksController>().TotalDividendsIncome;
        foreach (var business in game.Businesses<IBusiness>())
        {
            var (name, kind, total) = (business.GetDisplayName(), business.GetData().GetCompanyType(), business.GetTotalIncome());
            var before = m_businesses.TryGetValue(name, out var known) && known.Kind == kind ? known.Total : 0;
            m_earned[kind] = m_earned.GetValueOrDefault(kind) + total - before;
            m_businesses[name] = (kind, total);
        }
    }
}
