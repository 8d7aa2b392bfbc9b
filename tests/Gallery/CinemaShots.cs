using App.Core.Businesses;
using App.Core.Currency;
using Driver;

namespace Gallery;

/// The film studio: its films and its people.
public static class CinemaShots
{
    public static IEnumerable<Shot> All =>
    [
        Shot.Played("studio", game => { Live(game); Open(game); }),
        Shot.Played("studio-new", game => Open(game)),
        Shot.Played("studio-raided", game => { Live(game); Open(game); BusinessShots.Raid(game, -5); game.Pass(1); }),
        Shot.Played("studio-sell", game => { Live(game); Open(game); game.Walk("Info", "Sell"); }),
        Shot.Played("film-choose", game => { Live(game); Open(game); game.Walk("New film"); }),
        Shot.Played("film-crew", game => { Live(game); Open(game); game.Walk("New film", "film/midnight_harbour", "For me"); }),
        Shot.Played("film-crew-none", game => { Open(game); game.Walk("New film", "film/empire_of_paper"); }),
        Shot.Played("film-actors", game => { Live(game); Open(game); game.Walk("New film", "film/midnight_harbour", "For me", "Actors"); }),
        Shot.Played("film-actors-many", game => { Live(game); Open(game); game.Walk("New film", "film/midnight_harbour", "Actors", "Tabs/Segment 2"); }),
        Shot.Played("films-running", game => { Live(game); Open(game); game.Walk("movie/filming"); }),
        Shot.Played("film-stop", game => { Live(game); Open(game); game.Walk("movie/filming", "Stop"); }),
        Shot.Played("films-finished", game => { Live(game); Open(game); game.Walk("movie/finished"); }),
        Shot.Played("films-none", game => { Open(game); game.Walk("movie/finished"); }),
        Shot.Played("film-staff", game => { Live(game); Open(game); game.Walk("NoviceActor"); }),
        Shot.Played("film-person", game => { Live(game); Open(game); game.Walk("Director", "Thing"); }),
        Shot.Played("film-offers", game => { Open(game); game.Away(400); game.Walk("Hire", "Update"); }),
        Shot.Played("film-hire-many", game => { Live(game); Open(game); game.Walk("ExpertActor", "Hire several"); }),
    ];

    private static Cinema Studio(GameDriver game)
    {
        if (game.Businesses<Cinema>() is [var studio, ..]) return studio;
        game.Get<SoftCurrencyController>().Add(40_000_000_00);
        game.BuyBusiness("film_studio", "Sunset Studio");
        game.Pass(6);
        return game.Businesses<Cinema>()[0];
    }

    private static void Live(GameDriver game)
    {
        var studio = Studio(game);
        studio.Data.Capacity = 30;
        foreach (var (kind, skill, count) in new[] { (typeof(NoviceActor), 15, 6), (typeof(ExperiencedActor), 33, 4), (typeof(ExpertActor), 68, 1), (typeof(ProductionDesigner), 28, 3), (typeof(Director), 45, 2), (typeof(Screenwriter), 41, 2) })
            for (var i = 0; i < count; i++) studio.Data.Employees.Add(studio.People.Create(kind, studio.People[kind].SalaryOf(skill - i), skill - i));
        var now = Utils.Timer.TimeMaster.UnixNow;
        foreach (var (film, from, to) in new[] { (0, -30_000, -10), (1, -20_000, 22_000), (0, -3_000, 18_000) })
            studio.Data.Projects.Add(new CinemaProject { Name = studio.Films[film].Name, Icon = studio.Films[film].Icon, StartDate = now + from, EndDate = now + to, Payment = studio.Films[film].Profit });
        game.Pass(2);
    }

    private static void Open(GameDriver game)
    {
        Studio(game);
        game.Walk("BusinessesToggle");
        BusinessShots.OpenOne(game, "Sunset Studio");
    }
}
