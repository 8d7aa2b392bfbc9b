using App.Core.Businesses;

namespace Driver;

/// <summary>Cars and ships: no place stays empty, and the dearest he can pay brings most for it.</summary>
public sealed class FleetHabit(SimulatedPlayer player) : BusinessHabit<Fleet>(player)
{
    private const int Hardly = 50;

    /// <summary>What the mergers want of each type.</summary>
    private static readonly int[] s_mixed = [1, 1, 1, 2, 3];

    public override IEnumerable<Wish> Wishes =>
    [
        // The first cars cost more than the business.
        .. ToOpen("car_hire", 0.8),
        .. ToOpen("shipping_line", 1.0 / 40, isOneEnough: true),
        .. Owned.SelectMany(WishesFor),
    ];

    private IEnumerable<Wish> WishesFor(Fleet fleet)
    {
        // For a rich man a mixed fleet is nothing.
        var missing = fleet is Boating
            ? fleet.Models.Where((model, i) => fleet.Vehicles.Count(vehicle => vehicle.Type == model.Type) < s_mixed[i]).FirstOrDefault()
            : null;
        if (missing != null && missing.Price * Hardly > Player.Money) missing = null;
        var model = missing ?? fleet.Models.LastOrDefault(model => model.Price <= Player.Money) ?? fleet.Models[0];
        var gain = ((double)model.Income * Player.Boosted - (double)model.Price * 3600 / model.Lifetime);
        if (missing != null) gain = Math.Max(gain, (double)model.Price);
        if (fleet.FreePlaces > 0)
            yield return new($"{model.Name} for the {fleet.Category}", model.Price, gain, () => Visit(fleet, "Buy", model.Name, "Bar/Buy"));
        else if (!fleet.IsUpgrading)
            yield return new($"place {fleet.Capacity + 1} for the {fleet.Category}", fleet.Upgrades[0].Price, gain, () => Visit(fleet, "Upgrade"));
    }
}
