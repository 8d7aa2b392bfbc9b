using App.Core.Businesses;

namespace Driver;

/// <summary>Cars and ships: no place stays empty, and the dearest he can pay brings most for it.</summary>
public sealed class FleetHabit(SimulatedPlayer player) : BusinessHabit<Fleet>(player)
{
    private const int Hardly = 50, Places = 5;

    /// <summary>What the mergers want of each type.</summary>
    private static readonly int[] s_mixed = [1, 1, 1, 2, 3];

    public override IEnumerable<Wish> Wishes =>
    [
        .. ToOpen("car_hire", GainOfAFleet("car_hire", Configuration<RentalCarsDto>("RentalCarsDto").Cars)),
        .. ToOpen("shipping_line", GainOfAFleet("shipping_line", Configuration<BoatsDto>("BoatsDto").Boats), most: 3),
        .. Owned.SelectMany(WishesFor),
    ];

    /// <summary>With all places full of the best model, half of whose lives are over.</summary>
    private double GainOfAFleet(string companyType, VehicleDto[] models) =>
        GainOfPrice(companyType, models.Select(model => (Places * NetOf(model, 1), Places * (double)model.Price / 2)));

    /// <summary>An hour, without what wears out in it.</summary>
    private static double NetOf(VehicleDto model, double boosted) => (double)model.Income * boosted - (double)model.Price * 3600 / model.Lifetime;

    private IEnumerable<Wish> WishesFor(Fleet fleet)
    {
        var model = fleet.BestModel ?? fleet.Models[0];
        var count = fleet.GetUsualCount(model);
        // An empty house earns nothing.
        var gain = Math.Max(NetOf(model, Player.Boosted), fleet.Vehicles.Count == 0 ? 10 * (double)model.Price : 0);
        if (fleet.FreePlaces > 0 && Missing(fleet) is { } missing)
            yield return new($"1 {missing.Name} for the {fleet.Category}", missing.Price, (double)missing.Price, () => Visit(fleet, () =>
            {
                Do("Buy");
                if (missing != model) Do(missing.Name);
                DoAndConfirm("Bar/Buy");
            }));
        else if (fleet.FreePlaces > 0)
            yield return Step(fleet, $"{count} {model.Name} for the {fleet.Category}", model.Price * count, gain * (double)count);
        else if (!fleet.IsUpgrading)
            yield return new($"place {fleet.Capacity + 1} for the {fleet.Category}", fleet.Upgrades[0].GetPrice(fleet.Capacity), gain, () => Visit(fleet, "Upgrade"));
    }

    /// <summary>For a merger. To a rich man a mixed fleet is nothing.</summary>
    private VehicleDto? Missing(Fleet fleet) => fleet is Boating
        && fleet.Models.Where((model, i) => fleet.Vehicles.Count(vehicle => vehicle.Type == model.Type) < s_mixed[i]).FirstOrDefault() is { } missing
        && missing.Price * Hardly <= Player.Money
            ? missing
            : null;
}
