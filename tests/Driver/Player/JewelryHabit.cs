using App.Core.Businesses;

namespace Driver;

/// Jewels turn idle cash into more, as often as he comes by.
public sealed class JewelryHabit(SimulatedPlayer player) : BusinessHabit<Jewelry>(player)
{
    public override IEnumerable<Wish> Wishes
    {
        get
        {
            foreach (var wish in ToOpen("jewelry_house", 1_400_00)) yield return wish;
            foreach (var house in Owned)
            {
                if (house.ProjectsCompleted > 0) yield return new("selling jewels", 0, (double)house.GetProjectedIncome(), () => Visit(house, "Projects", "Sell"));
                if (house.Projects.Count >= 5) continue;
                foreach (var jewel in house.Dto.Projects)
                {
                    var cost = jewel.Resources.Aggregate(System.Numerics.BigInteger.Zero, (sum, need) => sum + house.Resources.PriceOf(need.Key) * need.Value);
                    yield return new($"a {jewel.Name}", cost, (jewel.Profit * 100 - (double)cost) * 3600 / jewel.Time, () => Visit(house, "Make", jewel.Name, "Replenish/Button", "QuickBuyResourcesPopup/Frame/Buy/Button", "Start"));
                }
            }
        }
    }
}
