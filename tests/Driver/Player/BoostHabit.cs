using App.Core.Businesses;

namespace Driver;

/// <summary>Boosts for some hours, of a business or of all at once.</summary>
public sealed class BoostHabit(SimulatedPlayer player) : BusinessHabit<IShownBusiness>(player)
{
    public override IEnumerable<Shortcut> Shortcuts =>
    [
        .. Player.Game.Get<BusinessesData>().GetTotalBoost(0) != null ? [] : new[]
        {
            new Shortcut("boost of all", Worth(Businesses.BoostOfAll, Owned.Sum(IncomeOf)), () =>
            {
                Do("BusinessesToggle");
                Player.Take("Head/Column/Boost");
            }),
        },
        .. from business in Owned
           where business is { Boost: null, Raid: null } && business.GetData() is IBoostedData
           select new Shortcut("boost", Worth(Businesses.BoostForAds, IncomeOf(business)), () => Visit(business, () => Player.Take("Boost"))),
    ];

    private static double Worth(IncomeBoostDto boost, double income) => income * boost.Percent / 100 * boost.TimeInSeconds / 3600;

    /// <summary>A boost makes wages smaller, too.</summary>
    private static double IncomeOf(IShownBusiness business) => Math.Abs((double)business.GetIncome());
}
