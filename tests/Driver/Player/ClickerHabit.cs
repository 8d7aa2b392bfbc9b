using System.Numerics;
using App.Core.Businesses;
using App.Core.Clicker.Controller;
using App.Core.Clicker.Data;
using App.Core.Raid;

namespace Driver;

/// <summary>
/// The next level of the coin, at once when it costs next to nothing. One opens raids; when all places are taken he wants those that bring more.
/// </summary>
public sealed class ClickerHabit(SimulatedPlayer player) : Habit(player)
{
    private const int LastPlaces = 27, Trifle = 100;

    private readonly ClickerController m_clicker = player.Game.Get<ClickerController>();
    private readonly BusinessesController m_businesses = player.Game.Get<BusinessesController>();
    private readonly RaidController m_raids = player.Game.Get<RaidController>();
    private readonly ClickerData m_data = player.Game.Get<ClickerData>();

    public override IEnumerable<Wish> Wishes => m_clicker.Level + 1 < m_data.Levels.Count
        ? [new($"clicker level {m_clicker.Level + 2}", Price, Price * Trifle <= Player.Money ? (double)Price : Player.GainOfTapping(m_clicker.Level + 1),
            Buy) { IsNew = m_businesses.IsMaxCount ? m_clicker.Level + 2 <= LastPlaces : m_clicker.Level + 2 == m_raids.ClickerLevel }]
        : [];

    private BigInteger Price => m_data.Levels[m_clicker.Level].PriceInCents;

    private void Buy()
    {
        Player.GoToTheCoin();
        Do("Upgrade");
    }
}
