using App.Core.Clicker.Controller;
using App.Core.Clicker.Data;

namespace Driver;

/// <summary>The next level of the coin.</summary>
public sealed class ClickerHabit(SimulatedPlayer player) : Habit(player)
{
    private readonly ClickerController m_clicker = player.Game.Get<ClickerController>();
    private readonly ClickerData m_data = player.Game.Get<ClickerData>();

    public override IEnumerable<Wish> Wishes => m_clicker.Level + 1 < m_data.Levels.Count
        ? [new($"clicker level {m_clicker.Level + 2}", m_data.Levels[m_clicker.Level].PriceInCents, Player.GainOfTapping(m_clicker.Level + 1),
            Buy)]
        : [];

    private void Buy()
    {
        Player.GoToTheCoin();
        Do("Upgrade");
    }
}
