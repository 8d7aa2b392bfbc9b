using App.Core.Clicker.Controller;
using App.Core.Clicker.Data;
using App.Core.Clicker.Dto;

namespace Driver;

/// <summary>The next level of the clicker.</summary>
public sealed class ClickerHabit(SimulatedPlayer player) : Habit(player)
{
    /// <summary>He thinks of some hours of tapping a day; businesses earn day and night.</summary>
    private const double ShareOfTheDay = 1.0 / 4;

    /// <summary>
    /// What costs him so little of his money he buys to see what it opens; up to the level that brings more places for businesses he is in a hurry.
    /// </summary>
    private const int Hardly = 20, HardlyInAHurry = 5, LevelOfPlaces = 26;
    /// <summary>The one that opens the raids is worth as much to him as something that pays for itself in so many hours.</summary>
    private const int LevelOfRaids = 12;
    private const double HoursForRaids = 1.6;

    private readonly ClickerController m_clicker = player.Game.Get<ClickerController>();
    private readonly IReadOnlyList<ClickerLevelDto> m_levels = player.Game.Get<ClickerData>().Levels;

    public override IEnumerable<Wish> Wishes
    {
        get
        {
            var level = m_clicker.Level;
            if (level + 1 >= m_levels.Count) yield break;
            var price = m_levels[level].PriceInCents;
            var gain = (TapIncome(level + 1) - TapIncome(level)) * ShareOfTheDay;
            if (level + 2 == LevelOfRaids) gain = Math.Max(gain, (double)price / HoursForRaids);
            if (Player.Played > 3600 && price * (level + 2 <= LevelOfPlaces ? HardlyInAHurry : Hardly) <= Player.Money) gain = Math.Max(gain, (double)price);
            yield return new($"clicker level {level + 2}", price, gain, () => Do(SimulatedPlayer.Button, "Upgrade"));
        }
    }

    /// <summary>Of an hour of tapping.</summary>
    public double TapIncome() => TapIncome(m_clicker.Level);

    private double TapIncome(int level) =>
        (double)m_levels[level].Payments.At(SimulatedPlayer.TapsPerSecond / TapSpeed.MaxClicksPerSecond) * SimulatedPlayer.TapsPerSecond * 3600;
}
