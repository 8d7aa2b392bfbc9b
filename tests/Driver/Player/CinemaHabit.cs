using App.Core.Businesses;

namespace Driver;

/// <summary>A film is always being made, and finished ones are collected. After the first evening the crew gets the people for a longer one.</summary>
public sealed class CinemaHabit(SimulatedPlayer player) : BusinessHabit<Cinema>(player)
{
    private const double GainOfAStudio = 270_000_00;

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
           select new Wish($"the film {film.Name}", 0, film.Profit * 100.0 * 3600 / film.NoviceTime, () => Visit(studio, "Best film", "Start")),
        .. from studio in Owned
           where !Player.IsCurious && studio.FreePlaces > 0 && studio.NextFilm is var film && IsShortOfActorsOnly(studio, film)
           select new Wish("an actor", studio.People[typeof(NoviceActor)].HirePrice, GainOfAStudio,
               () => Visit(studio, nameof(NoviceActor), "Hire several", "Hire/Button")),
    ];

    private static bool IsShortOfActorsOnly(Cinema studio, CinemaProjectDto film)
    {
        var skills = new CinemaResourcesInfo(studio.Staff);
        return Enum.GetValues<CinemaEmployeeCategory>().All(category => category == CinemaEmployeeCategory.Actors != skills[category] >= film.Need(category));
    }
}
