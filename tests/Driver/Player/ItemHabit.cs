using App.Core.Items;

namespace Driver;

/// <summary>Now and then he treats himself to a car that he hardly feels.</summary>
public sealed class ItemHabit(SimulatedPlayer player) : Habit(player)
{
    private const int Hardly = 100;

    public override void Leave()
    {
        if (Player.Money < 10_000_00 * Hardly || Player.IsSensible) return;
        Do("ItemsToggle", ItemsConstants.CarsName, "Filter 3");
        var cars = Game.Shown.Select(node => node.Get<ItemPanelView>()).OfType<ItemPanelView>().Select(panel => panel.Config.Data).Where(car => !car.IsOfOffer);
        if (cars.MinBy(car => car.Price) is { } car && car.Price * 100 * Hardly <= Player.Money) Do(car.ItemName, "Buy");
        Player.CloseWindows();
    }
}
