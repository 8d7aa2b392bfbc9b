using App.Core.Items;
using App.Core.Quests;

namespace Driver;

/// <summary>The first steps that ask for something small: he does each when it costs him little.</summary>
public sealed class QuestHabit(SimulatedPlayer player) : Habit(player)
{
    private readonly QuestsController m_quests = player.Game.Get<QuestsController>();
    private readonly QuestsData m_data = player.Game.Get<QuestsData>();
    private readonly ItemGroupData m_cars = player.Game.Get<TransportData>().ItemGroups[ItemsConstants.CarsName];

    public override void Tend()
    {
        if (!m_quests.IsActive || m_quests.RewardReceived) return;
        if (Wants("stock", 300_00)) Trade("StocksToggle", "Peat & Pine", "10");
        if (Wants("cryptocurrency", 2_000_00)) Trade("CryptoToggle", "Driftel", "5");
        if (Wants("car", 20_000_00))
        {
            Do("ItemsToggle", ItemsConstants.CarsName, m_cars.Items.Where(car => !car.IsHidden && !car.IsPurchased).MinBy(car => car.Price)!.ItemName, "Buy");
            Player.CloseWindows();
            Player.Note("first car of his own");
        }
    }

    private bool Wants(string type, int money) => Player.Money > money && m_data.Quests.Values.Any(quest => quest.Type == type && !quest.IsComplete);

    private void Trade(string market, string what, string count)
    {
        Do("InvestmentsToggle", market, what, "Buy");
        Player.Write("Count", count);
        Do("Trade");
        Player.CloseWindows();
        Player.Note($"first {what}");
    }
}
