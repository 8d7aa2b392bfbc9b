using App.Core.Businesses;

namespace Driver;

/// Workshops, factories, coffee bars and restaurants: up the ladder.
public sealed class LevelledBusinessHabit : BusinessHabit<LevelledBusiness>
{
    private readonly (string Name, double Income)[] m_types;

    public LevelledBusinessHabit(SimulatedPlayer player) : base(player) => m_types =
    [
        .. from type in Configuration<BusinessesDto>(BusinessesController.BusinessesDtoKey).Businesses
           where type.Category is Textile.FeatureName or Catering.FeatureName
           select (type.Name, (double)Configuration<LevelledBusinessDto>(type.Name).Levels[0].Profit),
    ];

    public override IEnumerable<Wish> Wishes =>
    [
        .. m_types.SelectMany(type => ToOpen(type.Name, type.Income)),
        .. from business in Owned
           where business is { IsTopLevel: false, IsUpgrading: false }
           let levels = business.Dto.Levels
           select new Wish($"{business.GetData().GetCompanyType()} level {business.CurrentLevel + 2}", business.GetUpgradePrice(),
               (double)(levels[business.CurrentLevel + 1].Profit - levels[business.CurrentLevel].Profit), () => Visit(business, "Upgrade")),
    ];
}
