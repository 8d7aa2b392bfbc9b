using App.Core.Businesses;

namespace Driver;

/// <summary>A film is always being made, the best that his people can, and finished ones are collected.</summary>
public sealed class CinemaHabit(SimulatedPlayer player) : BusinessHabit<Cinema>(player)
{
    public override void Tend()
    {
        foreach (var studio in Owned.Where(studio => studio.Raid == null))
        {
            if (studio.FinishedFilms.Any()) Visit(studio, "movie/finished", "Collect all");
            if (studio.Films.LastOrDefault(film => film.HasEnoughSpecialists(studio.Data.Employees)) is { } best)
                Visit(studio, "New film", best.Name, "For me", "Start");
        }
    }

    /// <summary>One more actor makes the film for a whole night.</summary>
    public override IEnumerable<Wish> Wishes =>
        from studio in Owned
        where studio.FreePlaces > 0 && !studio.Films[1].HasEnoughSpecialists(studio.Staff)
        let price = studio.People[typeof(NoviceActor)].HirePrice
        select new Wish("an actor", price, (double)price, () => Visit(studio, () =>
        {
            Do(nameof(NoviceActor), "Hire for money");
            Player.Write("Count", "1");
            Do("Hire");
        }));
}
