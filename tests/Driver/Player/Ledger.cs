using System.Numerics;
using App.Core.Businesses;
using App.Core.Clicker.Controller;
using App.Core.Investments.Estates;
using App.Core.Investments.Stocks;

namespace Driver;

/// <summary>What each kind of business, and everything else, has brought him so far, in cents.</summary>
public sealed class Ledger
{
    public const string Tapping = "tapping", Estates = "estates", Shares = "shares";

    private readonly Dictionary<string, (string Kind, BigInteger Total)> m_businesses = [];
    private readonly Dictionary<(string House, int Piece, long Start), BigInteger> m_pieces = [];
    private readonly Dictionary<string, BigInteger> m_earned = [];

    public IReadOnlyDictionary<string, BigInteger> Earned => m_earned;

    public void Note(GameDriver game)
    {
        m_earned[Tapping] = game.Get<ClickerController>().TotalEarnings;
        m_earned[Estates] = game.Get<EstateController>().TotalIncome;
        m_earned[Shares] = game.Get<StocksController>().TotalDividendsIncome;
        var before = new Dictionary<string, (string Kind, BigInteger Total)>(m_businesses);
        m_businesses.Clear();
        foreach (var business in game.Businesses<IBusiness>())
        {
            var (name, kind, total) = (business.GetDisplayName(), business.GetData().GetCompanyType(), business.GetTotalIncome());
            Add(kind, total - (before.TryGetValue(name, out var known) && known.Kind == kind ? known.Total : 0));
            m_businesses[name] = (kind, total);
            if (business is Jewelry house) Add(kind, -GemsOfSold(house));
        }
    }

    private void Add(string kind, BigInteger sum) => m_earned[kind] = m_earned.GetValueOrDefault(kind) + sum;

    /// <summary>A sold piece has earned no more than it gained.</summary>
    private BigInteger GemsOfSold(Jewelry house)
    {
        var pieces = house.Projects.ToDictionary(
            piece => (house.GetDisplayName(), piece.ProjectIndex, piece.StartDate),
            piece => JewelryHabit.CostOf(house, piece.ProjectName));
        var sold = m_pieces.Where(piece => piece.Key.House == house.GetDisplayName() && !pieces.ContainsKey(piece.Key)).ToArray();
        foreach (var piece in sold) m_pieces.Remove(piece.Key);
        foreach (var piece in pieces) m_pieces[piece.Key] = piece.Value;
        return sold.Aggregate(BigInteger.Zero, (sum, piece) => sum + piece.Value);
    }
}
