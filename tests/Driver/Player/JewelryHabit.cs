using System.Numerics;
using App.Core.Businesses;

namespace Driver;

/// <summary>A piece is always being made, the dearest that costs him little, and finished ones are sold.</summary>
public sealed class JewelryHabit(SimulatedPlayer player) : BusinessHabit<Jewelry>(player)
{
    private const int Share = 2;

    /// <summary>Gems are worth what they cost until the piece is sold.</summary>
    public override BigInteger Savings => Owned.Aggregate(BigInteger.Zero, (sum, house) =>
        sum + house.GetCapitalization() + house.Projects.Aggregate(BigInteger.Zero, (work, piece) => work + CostOf(house, piece.ProjectName)));

    public override void Tend()
    {
        foreach (var house in Owned.Where(house => house.ProjectsCompleted > 0))
            Visit(house, () =>
            {
                Do("Projects");
                while (house.ProjectsCompleted > 0) Do("Sell");
            });
    }

    public override IEnumerable<Wish> Wishes =>
        from house in Owned
        where house.Projects.Count == 0 && house.Raid == null
        let piece = house.Dto.Projects.LastOrDefault(piece => CostOf(house, piece.Name) * Share <= Player.Money)
        where piece != null
        select new Wish($"a {piece.Name}", CostOf(house, piece.Name), (double)CostOf(house, piece.Name), () => Visit(house, () =>
        {
            Do("Make", piece.Name);
            if (!house.CanBuildProject(piece)) Do("Replenish/Button", "QuickBuyResourcesPopup/Frame/Buy/Button");
            Do("Start");
        }));

    private static BigInteger CostOf(Jewelry house, string piece) => house.Dto.Projects.FirstOrDefault(made => made.Name == piece)?.Resources
        .Aggregate(BigInteger.Zero, (sum, need) => sum + house.Resources.PriceOf(need.Key) * need.Value) ?? 0;
}
