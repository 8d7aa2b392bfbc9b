using App.Core.Businesses;

namespace Driver;

/// <summary>The next level or stage of each business.</summary>
public sealed class UpgradeHabit(SimulatedPlayer player) : BusinessHabit<IShownBusiness>(player)
{
    public override IEnumerable<Wish> Wishes =>
        from business in Owned
        where business.NextUpgrade != null && business is not Mining { CanUpgrade: false }
        let next = business.NextUpgrade
        select new Wish($"{business.GetData().GetCompanyType()}, {business.LevelText} done", next.Price, (double)next.Income, () => Visit(business, "Upgrade"));
}
