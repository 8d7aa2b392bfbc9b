using System.Numerics;
using App.Core.Clicker.Controller;
using App.Core.Clicker.Data;
using App.Core.Clicker.Dto;
using Common.Data;

namespace Driver;

/// The next level of the clicker.
public sealed class ClickerHabit(SimulatedPlayer player) : Habit(player)
{
    /// He thinks of some hours of tapping a day; businesses earn day and night.
    private const double ShareOfTheDay = 1.0 / 6;

    /// What costs him so little of his money he buys to see what it opens.
    private const int Hardly = 5;

    private readonly ClickerController m_clicker = player.Game.Get<ClickerController>();
    private readonly IReadOnlyList<ClickerLevelDto> m_levels = player.Game.Get<MainDataManager>().GetData<ClickerData>().Levels;

    public override IEnumerable<Wish> Wishes
    {
        get
        {
            var level = m_clicker.Level;
            if (level + 1 >= m_levels.Count) yield break;
            var price = new BigInteger(m_levels[level].UpgradePrice * 100f);
            var gain = (TapIncome(level + 1) - TapIncome(level)) * ShareOfTheDay;
            yield return new($"clicker level {level + 2}", price, Player.Played > 3600 && price * Hardly <= Player.Money ? Math.Max(gain, (double)price) : gain, () => Do("Upgrade"));
        }
    }

    /// Of an hour of tapping.
    public double TapIncome() => TapIncome(m_clicker.Level);

    private double TapIncome(int level) =>
        (double)m_levels[level].Payments.At(SimulatedPlayer.TapsPerSecond / TapSpeed.MaxClicksPerSecond) * SimulatedPlayer.TapsPerSecond * 3600;
}
