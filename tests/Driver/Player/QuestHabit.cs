using App.Core.Quests;

namespace Driver;

/// <summary>The beginner's tasks: he does each when it costs him little, and takes the tickets.</summary>
public sealed class QuestHabit(SimulatedPlayer player) : Habit(player)
{
    private readonly QuestsController m_quests = player.Game.Get<QuestsController>();
    private readonly QuestsData m_data = player.Game.Get<QuestsData>();

    public override void Tend()
    {
        if (!m_quests.IsActive || m_quests.RewardReceived) return;
        if (IsOpen("stock") && Player.Money > 300_00) Trade("StocksToggle", "Peat & Pine", "10", "first shares");
        if (IsOpen("cryptocurrency") && Player.Money > 1_000_00) Trade("CryptoToggle", "Driftel", "5", "first coins");
    }

    private bool IsOpen(string type) => m_data.Quests.Values.Any(quest => quest.Type == type && !quest.IsComplete);

    private void Trade(string market, string what, string count, string deed)
    {
        Do("InvestmentsToggle", market, what, "Buy");
        Player.Write("Count", count);
        Do("Trade");
        Player.CloseWindows();
        Player.Note(deed);
    }
}
