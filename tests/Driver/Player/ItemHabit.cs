using App.Core.Items;

namespace Driver;

/// <summary>Now and then he treats himself to a car that he hardly feels.</summary>
public sealed class ItemHabit(SimulatedPlayer player) : Habit(player)
{
    private const int Hardly = 100;

    private readonly ItemGroupData m_cars = player.Game.Get<TransportData>().ItemGroups[ItemsConstants.CarsName];

    public override IEnumerable<Wish> Wishes =>
        from car in m_cars.Items.Where(car => !car.IsOfOffer).Take(1)
        where !car.IsPurchased
        // Later it costs him next to nothing.
        select new Wish("a car of his own", car.Price * 100, Player.IsCurious ? 0 : (double)car.Price * 100, () =>
        {
            Do("ItemsToggle", ItemsConstants.CarsName, car.ItemName, "Buy");
            Player.CloseWindows();
        })
        { IsNew = true };

    public override void Leave()
    {
        if (Player.Money < 10_000_00 * Hardly || Player.IsSensible) return;
        Do("ItemsToggle", ItemsConstants.CarsName, "Filter 3");
        var cars = Game.Shown.Select(node => node.Get<ItemPanelView>()).OfType<ItemPanelView>().Select(panel => panel.Config.Data).Where(car => !car.IsOfOffer);
        if (cars.MinBy(car => car.Price) is { } car && car.Price * 100 * Hardly <= Player.Money) Do(car.ItemName, "Buy");
        Player.CloseWindows();
    }
}
