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
        .. from business in WithoutBoost
           select new Shortcut("boost", Worth(Businesses.BoostForAds, IncomeOf(business)), () => Boost(business)),
    ];

    public override void Tend()
    {
        if (!Player.Temper.EndsWaits) return;
        foreach (var business in WithoutBoost.Where(business => IncomeOf(business) > 0).ToArray()) Boost(business);
    }

    private IEnumerable<IShownBusiness> WithoutBoost =>
        Owned.Where(business => business is { Boost: null, Raid: null } and not Cinema && business.GetData() is IBoostedData);

    private void Boost(IShownBusiness business) => Visit(business, () => Player.Take("Boost"));

    private static double Worth(IncomeBoostDto boost, double income) => income * boost.Percent / 100 * boost.TimeInSeconds / 3600;

    /// <summary>A boost makes wages smaller, too.</summary>
    private static double IncomeOf(IShownBusiness business) => Math.Abs((double)business.GetIncome());
}
