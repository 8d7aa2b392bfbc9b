using App.Core.Items;

namespace Driver;

/// Now and then he treats himself to a car that he hardly feels.
public sealed class ItemHabit(SimulatedPlayer player) : Habit(player)
{
    private const int Hardly = 100;

    public override void Leave()
    {
        if (Player.Money < 10_000_00 * Hardly) return;
        Do("ItemsToggle", ItemsConstants.CarsName, "Filter 3");
        if (Game.Shown.Select(node => node.Get<ItemPanelView>()).FirstOrDefault(panel => panel != null) is { } car && car.Config.Data.Price * 100 * Hardly <= Player.Money) Do(car.Config.ItemName, "Buy");
        Player.CloseWindows();
        Do("ClickerToggle");
    }
}
