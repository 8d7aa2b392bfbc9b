using App.Core.Businesses;
using Utils.Timer;

namespace Driver;

/// <summary>More income for some hours, for a business or for all at once.</summary>
public sealed class BoostHabit(SimulatedPlayer player) : BusinessHabit<IShownBusiness>(player)
{
    private readonly BusinessesData m_data = player.Game.Get<BusinessesData>();

    private BusinessCommonDto? m_dto;

    public override IEnumerable<Shortcut> Shortcuts
    {
        get
        {
            var dto = m_dto ??= Configuration<BusinessesDto>(BusinessesController.BusinessesDtoKey).Common;
            if (m_data.GetTotalBoost(0) is not { } running || running.EndDate < TimeMaster.UnixNow)
                yield return new("boost of all", Worth(dto.TotalBoostForAds, Owned.Sum(IncomeOf)), () => InBusinesses(() => Player.Take("Head/Column/Boost")));
            foreach (var business in Owned.Where(business => business is { Boost: null, Raid: null } && business.GetData() is IBoostedData))
                yield return new("boost", Worth(dto.BusinessBoostForAds, IncomeOf(business)), () => VisitForShortcut(business, "Boost"));
        }
    }

    private static double Worth(IncomeBoostDto boost, double income) => income * boost.Percent / 100 * boost.TimeInSeconds / 3600;

    /// <summary>It makes wages smaller, too.</summary>
    private static double IncomeOf(IShownBusiness business) => Math.Abs((double)business.GetIncome());
}
