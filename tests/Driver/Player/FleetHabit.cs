using System.Numerics;
using App.Core.Businesses;

namespace Driver;

/// <summary>No place for a car or a ship stays empty, and more places come when they pay.</summary>
public sealed class FleetHabit(SimulatedPlayer player) : BusinessHabit<Fleet>(player)
{
    /// <summary>All of them together may cost half of his money.</summary>
    private const int Share = 2;

    public override IEnumerable<Wish> Wishes => Owned.Where(fleet => fleet.Raid == null).Select(fleet =>
    {
        var places = BigInteger.Max(1, fleet.FreePlaces);
        // The dearer a vehicle, the longer it earns while he is away.
        var model = fleet.Models.LastOrDefault(model => model.Price * places * Share <= Player.Money) ?? fleet.Models[0];
        var gain = (double)model.Income - (double)model.Price * 3600 / model.Lifetime;
        return fleet.FreePlaces > 0
            ? new Wish($"{model.Name} for {fleet.Category}", model.Price, gain, () => Visit(fleet, "Buy", model.Name, "Max", "Bar/Row/Buy"))
            : new Wish($"a place for {fleet.Category}", fleet.Upgrades[0].Price, fleet.IsUpgrading ? 0 : gain, () => Visit(fleet, "Upgrade"));
    });
}
