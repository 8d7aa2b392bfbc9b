using App.Core.Businesses;
using Common.Config;

namespace Driver;

/// <summary>New businesses: one of each kind, and one more of a kind only where it would be felt.</summary>
public sealed class OpeningHabit(SimulatedPlayer player) : BusinessHabit<IBusiness>(player)
{
    /// <summary>The first levels of one more have to bring that part of all he earns.</summary>
    private const double Felt = 0.1;
    private const int FirstLevels = 8, Places = 5, Trifle = 100, Helpers = 2;
    private const double SecondsInHour = 3600;

    private readonly ConfigLoader m_config = player.Game.Get<ConfigLoader>();
    private readonly Dictionary<string, double> m_gains = [];

    public override IEnumerable<Wish> Wishes
    {
        get
        {
            if (Businesses.IsMaxCount || Businesses.RaidLock.IsIncomeLocked) yield break;
            var types = Config<BusinessesDto>(BusinessesController.BusinessesDtoKey).Businesses
                .Where(type => !Businesses.GetCategoryDto(type.Category).Object!.IsHidden).ToArray();
            if (HastyChoice(types) is { } hasty)
            {
                if (hasty.Price <= Player.Money) yield return new($"business {hasty.Name}", hasty.Price, double.MaxValue, () => Open(hasty)) { IsNew = IsNew(hasty) };
                yield break;
            }
            // Places are few: of those that cost him next to nothing the dearest comes first.
            var dearest = types.Where(type => IsNew(type) && type.Price * Trifle <= Player.Money).MaxBy(type => type.Price);
            foreach (var type in types)
            {
                if (!m_gains.TryGetValue(type.Name, out var gain)) m_gains[type.Name] = gain = GainOf(type);
                var isNew = IsNew(type);
                if (isNew ? type.Price < dearest?.Price : gain < Felt * Player.Pace) continue;
                yield return new($"business {type.Name}", type.Price, gain, () => Open(type)) { IsNew = isNew };
            }
        }
    }

    /// <summary>What he opens who does not weigh it against other things: his favorite when two others have paid for it, or whatever he can pay.</summary>
    private BusinessDto? HastyChoice(BusinessDto[] types)
    {
        if (Player.Temper.FillsPlaces) return types.Where(type => type.Price <= Player.Money).MaxBy(type => type.Price) ?? types.MinBy(type => type.Price);
        if (Player.Temper.Favorite is not { } favorite) return null;
        return Businesses.Count < Helpers ? types.FirstOrDefault(type => IsNew(type) && type.Name != favorite) : types.First(type => type.Name == favorite);
    }

    private bool IsNew(BusinessDto type) => Owned.All(business => business.GetData().GetCompanyType() != type.Name);

    private void Open(BusinessDto type)
    {
        Do("BusinessesToggle", "Create", $"Tiers/Segment {Businesses.GetCategoryDto(type.Category).Object!.Tier + 1}", type.Category);
        if (Player.Sees(type.Name)) Do(type.Name);
        Do("Buy");
        Player.CloseWindows();
    }

    private T Config<T>(string key) => m_config.LoadConfig<T>(key, out var found) ? found : throw new InvalidOperationException(key);

    /// <summary>What its price brings in an hour when the business is set going.</summary>
    private double GainOf(BusinessDto type) => type.Category switch
    {
        Textile.FeatureName or Catering.FeatureName =>
            Config<LevelledBusinessDto>(type.Name).Levels.Take(FirstLevels).Max(level => GainOfPrice(type, (double)level.Profit, (double)level.Capitalization)),
        CarRentalBusiness.FeatureName => GainOf(type, Config<RentalCarsDto>("RentalCarsDto").Cars),
        Boating.FeatureName => GainOf(type, Config<BoatsDto>("BoatsDto").Boats),
        Mining.FeatureName => (double)Config<MiningDto>("MiningConfig").StartProfit,
        // It wants his hands, and the first piece is a small one.
        Jewelry.FeatureName => GainOf(Config<JewelryDto>(type.Name).Projects[1], Config<JewelryResourcesDto>("JewelryResources")) / 4,
        // Collected twice a day, and half of it goes to the crew.
        Cinema.FeatureName => (double)Config<CinemaProjectsDto>("CinemaProjectsConfig").Projects[1].Price / 24,
        // Vaults and sponsors pay for the house within two days.
        _ => (double)type.Price / 48,
    };

    private static double GainOf(BusinessDto type, VehicleDto[] models) => models.Max(model => GainOfPrice(
        type,
        Places * ((double)model.Income - (double)model.Price * SecondsInHour / model.Lifetime),
        (double)type.Price + Places * (double)model.Price));

    private static double GainOf(ProjectDto piece, JewelryResourcesDto gems) =>
        ((double)piece.Price - piece.Resources.Sum(need => (double)gems.PriceOf(need.Key) * need.Value)) * SecondsInHour / piece.Time;

    private static double GainOfPrice(BusinessDto type, double gain, double paid) => gain * (double)type.Price / paid;
}
