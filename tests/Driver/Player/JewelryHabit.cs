using System.Numerics;
using App.Core.Businesses;

namespace Driver;

/// <summary>Jewels turn idle cash into more, as often as he comes by.</summary>
public sealed class JewelryHabit(SimulatedPlayer player) : BusinessHabit<Jewelry>(player)
{
    private const int PiecesAtOnce = 5, Hardly = 20;

    /// <summary>Gems are worth what they cost until the piece is sold.</summary>
    public override BigInteger Savings => Owned.Aggregate(BigInteger.Zero, (sum, house) =>
        sum + house.GetCapitalization() - house.Type.Price
            + house.Projects.Aggregate(BigInteger.Zero, (work, piece) => work + CostOf(house, piece.ProjectName)));

    public override IEnumerable<Wish> Wishes
    {
        get
        {
            foreach (var wish in ToOpen("jewelry_house", 0.04, isOneEnough: true)) yield return wish;
            foreach (var house in Owned)
            {
                if (house.ProjectsCompleted > 0)
                    yield return new("selling jewels", 0, (double)house.GetProjectedIncome(), () => Visit(house, "Projects", "Sell"));
                if (house.Projects.Count >= PiecesAtOnce) continue;
                // The dearer the piece, the more it brings for his taps.
                if (house.Dto.Projects.LastOrDefault(jewel => CostOf(house, jewel.Name) * Hardly <= Player.Money) is { } jewel)
                    yield return new($"a {jewel.Name}", CostOf(house, jewel.Name), (double)CostOf(house, jewel.Name),
                        () => Visit(house, ["Make", jewel.Name, .. TapsForGems(house, jewel.Name), "Start"]));
            }
        }
    }

    /// <summary>What he has already he is not asked to buy.</summary>
    private static string[] TapsForGems(Jewelry house,
        string jewel) => house.Dto.Projects.First(made => made.Name == jewel).Resources.All(need => house.Data.GetResource(need.Key) >= need.Value)
        ? [] : ["Replenish/Button", "QuickBuyResourcesPopup/Frame/Buy/Button"];

    internal static BigInteger CostOf(Jewelry house, string jewel) => house.Dto.Projects.FirstOrDefault(made => made.Name == jewel)?.Resources
        .Aggregate(BigInteger.Zero, (sum, need) => sum + house.Resources.PriceOf(need.Key) * need.Value) ?? 0;
}
