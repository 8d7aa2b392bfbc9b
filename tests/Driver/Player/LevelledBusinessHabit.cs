using App.Core.Businesses;

namespace Driver;

/// <summary>Workshops, factories, coffee bars and restaurants: up the ladder.</summary>
public sealed class LevelledBusinessHabit : BusinessHabit<LevelledBusiness>
{
    /// <summary>So many upgrades are done by then.</summary>
    private const int TwoDays = 8;

    private readonly (string Name, (double Gain, double Paid)[] Stages)[] m_types;

    public LevelledBusinessHabit(SimulatedPlayer player) : base(player) => m_types =
    [
        .. from type in Configuration<BusinessesDto>(BusinessesController.BusinessesDtoKey).Businesses
           where type.Category is Textile.FeatureName or Catering.FeatureName
           let levels = Configuration<LevelledBusinessDto>(type.Name).Levels.Take(TwoDays)
           select (type.Name, levels.Select(level => ((double)level.Profit, (double)(level.Capitalization - type.FirstPrice))).ToArray()),
    ];

    public override IEnumerable<Wish> Wishes =>
    [
        .. m_types.SelectMany(type => ToOpen(type.Name, GainOfPrice(type.Name, type.Stages))),
        .. from business in Owned
           where business is { IsTopLevel: false, IsUpgrading: false }
           select Step(business, $"{business.GetData().GetCompanyType()} level {business.CurrentLevel + 2}", business.GetUpgradePrice(),
               GainOf(business) * Player.Boosted),
    ];

    public override IEnumerable<Shortcut> Shortcuts => Owned.Where(business => business.IsUpgrading).SelectMany(business => ToSkip(business, GainOf(business)));

    private static double GainOf(LevelledBusiness business) =>
        (double)(business.Dto.Levels[business.CurrentLevel + 1].Profit - business.Dto.Levels[business.CurrentLevel].Profit);
}
