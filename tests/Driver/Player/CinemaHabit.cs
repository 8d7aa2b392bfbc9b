using App.Core.Businesses;

namespace Driver;

/// <summary>A film is always being made; finished ones are collected, and the crew grows with the wages it brings back.</summary>
public sealed class CinemaHabit(SimulatedPlayer player) : BusinessHabit<Cinema>(player)
{
    public override IEnumerable<Wish> Wishes
    {
        get
        {
            foreach (var wish in ToOpen("film_studio", 1.0 / 38, isOneEnough: true)) yield return wish;
            foreach (var studio in Owned)
            {
                if (studio.FinishedFilms.Any())
                    yield return new("collecting films", 0, (double)studio.GetProjectedIncome(), () => Visit(studio, "movie/finished", "Collect all"));
                if (studio.Films.LastOrDefault(film => film.HasEnoughSpecialists(studio.Data.Employees)) is { } film)
                    yield return new($"the film {film.Name}", 0, film.Profit * 100.0 * 3600 / film.NoviceTime,
                        () => Visit(studio, "New film", film.Name, "For me", "Start"));
            }
        }
    }
}
