using App.Core.Businesses;

namespace Driver;

/// <summary>A film is always being made; finished ones are collected, and the crew grows with the wages it brings back.</summary>
public sealed class CinemaHabit(SimulatedPlayer player) : BusinessHabit<Cinema>(player)
{
    private const double GainOfAStudio = 380_000_00;

    public override IEnumerable<Wish> Wishes =>
    [
        .. ToOpen("film_studio", GainOfAStudio, most: Player.IsSensible ? 1 : 3),
        .. from studio in Owned
           let finished = (double)studio.GetProjectedIncome()
           where finished > 0
           select Step(studio, "collecting films", 0, finished) with { Worth = finished },
        .. from studio in Owned
           where studio.GetProjectedIncome().IsZero && studio.QuickStep != null
           let film = studio.BestFilm
           select Step(studio, $"the film {film.Name}", 0, film.Profit * 100.0 * 3600 / film.NoviceTime),
    ];
}
