using App.Core.Businesses;

namespace Driver;

/// Cars and ships: no place stays empty, and the dearest he can pay brings most for it.
public sealed class FleetHabit(SimulatedPlayer player) : BusinessHabit<Fleet>(player)
{
    private const int Hardly = 50;

    public override IEnumerable<Wish> Wishes =>
    [
        // The first cars cost more than the business.
        .. ToOpen("car_hire", 3_200_00),
        // He wants the ships for the great mergers, too.
        .. ToOpen("shipping_line", 180_000_00),
        .. Owned.SelectMany(WishesFor),
    ];

    private IEnumerable<Wish> WishesFor(Fleet fleet)
    {
        var missing = fleet.Models.FirstOrDefault(model => !fleet.Vehicles.Any(vehicle => vehicle.Type == model.Type));
        // The mergers want a ship of each type; for a rich man that is nothing.
        var model = missing != null && missing.Price * Hardly <= Player.Money ? missing : fleet.Models.LastOrDefault(model => model.Price <= Player.Money) ?? fleet.Models[0];
        var gain = (double)model.Income - (double)model.Price * 3600 / model.Lifetime;
        if (fleet.FreePlaces > 0) yield return new($"{model.Name} for the {fleet.Category}", model.Price, gain, () => Visit(fleet, "Buy", model.Name, "Bar/Buy"));
        else if (!fleet.IsUpgrading) yield return new($"place {fleet.Capacity + 1} for the {fleet.Category}", fleet.Upgrades[0].Price, gain, () => Visit(fleet, "Upgrade"));
    }
}
