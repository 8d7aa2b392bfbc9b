using App.Core.Clicker;
using App.Core.Clicker.Controller;
using App.Core.Clicker.Data;
using App.Core.Clicker.Dto;
using App.Core.Offers;

namespace Driver;

/// <summary>The next level of the clicker.</summary>
public sealed class ClickerHabit(SimulatedPlayer player) : Habit(player)
{
    /// <summary>He thinks of some hours of tapping a day; businesses earn day and night.</summary>
    private const double ShareOfTheDay = 1.0 / 4;

    /// <summary>
    /// What costs him so little of his money he buys to see what it opens; up to the level that brings more places for businesses he is in a hurry.
    /// </summary>
    private const int Hardly = 20, HardlyInAHurry = 5, FewLevels = 4;
    /// <summary>A level that opens something is worth as much to him as what pays for itself in so many hours.</summary>
    private const double HoursForNews = 1.6;

    private readonly ClickerController m_clicker = player.Game.Get<ClickerController>();
    private readonly IReadOnlyList<ClickerLevelDto> m_levels = player.Game.Get<ClickerData>().Levels;
    private readonly int m_levelOfPlaces = player.Game.Get<ExpansionOfferController>().ClickerLevel;
    private readonly IReadOnlyList<IClickerPromise> m_promises = [.. player.Game.Game.Scenes.FindAll<IClickerPromise>(includeInactive: true)];

    public override IEnumerable<Wish> Wishes
    {
        get
        {
            var level = m_clicker.Level;
            if (level + 1 >= m_levels.Count) yield break;
            var price = m_levels[level].PriceInCents;
            var gain = (TapIncome(level + 1) - TapIncome(level)) * ShareOfTheDay;
            if (Opens(level + 2)) gain = Math.Max(gain, (double)price / HoursForNews);
            if (!Player.IsCurious && price * (level + 2 <= m_levelOfPlaces ? HardlyInAHurry : Hardly) <= Player.Money) gain = Math.Max(gain, (double)price);
            yield return new($"clicker level {level + 2}", price, gain, () => Buy(level + 2))
            {
                IsNew = Opens(level + 2),
                LeadsToNews = Enumerable.Range(level + 3, FewLevels - 1).Any(Opens),
            };
        }
    }

    private bool Opens(int level) => m_promises.Any(promise => promise.ClickerLevel == level);

    private void Buy(int level)
    {
        var opened = m_promises.Where(promise => promise.ClickerLevel == level).Select(promise => promise.GetType().Name).ToArray();
        Do(SimulatedPlayer.Button, "Upgrade");
        if (opened.Length > 0) Player.Deeds.Add(new(Player.Played, $"level {level} opens {string.Join(", ", opened)}", IsPurchase: false));
    }

    /// <summary>Of an hour of tapping.</summary>
    public double TapIncome() => TapIncome(m_clicker.Level);

    private double TapIncome(int level) =>
        (double)m_levels[level].Payments.At(Player.Speed / TapSpeed.MaxClicksPerSecond) * Player.Speed * 3600;
}
