using System.Numerics;
using App.Core.Businesses;
using Common.Config;

namespace Driver;

/// <summary>No place for a car or a ship stays empty, and more places come when they pay. His ships are those that the great mergers want.</summary>
public sealed class FleetHabit(SimulatedPlayer player) : BusinessHabit<Fleet>(player)
{
    /// <summary>All of them together may cost half of his money.</summary>
    private const int Share = 2;

    /// <summary>How many of each type of ship.</summary>
    private readonly int[] m_ships =
        player.Game.Get<ConfigLoader>().LoadConfig<MergeMarsColonizationDto>("MergeMarsColonizationConfig", out var merger) ? merger.Ships : [];

    public override IEnumerable<Wish> Wishes => Owned.Where(fleet => fleet.Raid == null).Select(fleet =>
    {
        var places = BigInteger.Max(1, fleet.FreePlaces);
        // The dearer a vehicle, the longer it earns while he is away.
        var model = fleet.Models.LastOrDefault(model => model.Price * places * Share <= Player.Money) ?? fleet.Models[0];
        var gain = (double)model.Income - (double)model.Price * 3600 / model.Lifetime;
        if (fleet.FreePlaces == 0) return new Wish($"a place for {fleet.Category}", fleet.Upgrades[0].Price, fleet.IsUpgrading ? 0 : gain, () => Visit(fleet, "Upgrade"));
        return fleet is Boating && model.Type == fleet.Models[^1].Type && Missing(fleet) is { } ship
            ? new Wish($"{ship.Name} for {fleet.Category}", ship.Price, gain, () => Visit(fleet, "Buy", ship.Name, "Bar/Row/Buy"))
            : new Wish($"{model.Name} for {fleet.Category}", model.Price, gain, () => Visit(fleet, "Buy", model.Name, "Max", "Bar/Row/Buy")) { IsNew = fleet.Vehicles.Count == 0 };
    });

    private VehicleDto? Missing(Fleet fleet)
    {
        int Count(VehicleDto model) => fleet.Vehicles.Count(ship => ship.Model == model);
        return fleet.Models.Where((model, i) => Count(model) < m_ships.ElementAtOrDefault(i)).Reverse().MinBy(Count);
    }
}
