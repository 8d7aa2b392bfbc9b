using App.Core.Businesses;
using App.Core.Currency;
using Common.EventManager;
using Driver;

namespace Gallery;

/// <summary>The film studio: its films and its people.</summary>
public static class CinemaShots
{
    public static IEnumerable<Shot> All =>
    [
        Shot.Played("studio", game => { Live(game); Open(game); }),
        Shot.Played("studio-boosted", game =>
        {
            Live(game);
            game.BuyBusiness("textile", "Linen Loom");
            game.Walk("BusinessesToggle", "Head/Column/Boost");
            game.Pass(8);
            Open(game);
        }),
        Shot.Played("studio-new", game => Open(game)),
        Shot.Played("studio-raided", game => { Live(game); Open(game); BusinessShots.Raid(game, -5); game.Pass(1); }),
        Shot.Played("studio-upgrading", game => { Live(game); Open(game); game.Walk("2 places/Price button/Button"); }),
        Shot.Played("studio-list", game => { Live(game); game.Walk("BusinessesToggle"); }),
        Shot.Played("film-choose", game => { Live(game); Open(game); game.Walk("New film"); }),
        Shot.Played("film-crew", game => { Live(game); Open(game); game.Walk("New film", "film/midnight_harbour", "For me"); }),
        Shot.Played("film-crew-empty", game => { Open(game); game.Walk("New film", "film/one_room_two_cups"); }),
        Shot.Played("film-crew-none", game => { Open(game); game.Walk("New film", "film/empire_of_paper"); }),
        Shot.Played("film-choose-waiting", game => { HaveFinished(game); game.Walk("New film"); }),
        Shot.Played("film-crew-waiting", game => { HaveFinished(game); game.Walk("New film", "film/one_room_two_cups"); }),
        Shot.Played("film-actors", game => { Live(game); Open(game); game.Walk("New film", "film/midnight_harbour", "For me", "Actors", "skill ↓"); }),
        Shot.Played("film-actors-many", game => { Live(game); Open(game); game.Walk("New film", "film/midnight_harbour", "Actors", "Tabs/Segment 2"); }),
        Shot.Played("film-actors-none", game =>
        {
            Open(game);
            game.Walk("New film", "film/one_room_two_cups", "For me", "Start", "New film", "film/the_last_tram", "Actors");
        }),
        Shot.Played("films-running", game => { Live(game); Open(game); game.Walk("movie/filming"); }),
        Shot.Played("film-stop", game => { Live(game); Open(game); game.Walk("movie/filming", "Film"); }),
        Shot.Played("films-finished", game => { Live(game); Open(game); game.Walk("movie/finished"); }),
        Shot.Played("films-collected", game => { Live(game); Open(game); game.Walk("movie/finished", "Film"); }),
        Shot.Played("films-none", game => { Open(game); game.Walk("movie/finished"); }),
        Shot.Played("film-staff", game => { Live(game); Open(game); game.Walk("NoviceActor"); }),
        Shot.Played("film-staff-none", game => { Open(game); game.Walk("Director"); }),
        Shot.Played("film-person", game => { Live(game); Open(game); game.Walk("Director", "Thing"); }),
        Shot.Played("film-offers", game => { Open(game); game.Away(400); game.Walk("Hire", "Update"); }),
        Shot.Played("film-offers-none", game => { Open(game); game.Walk("Hire"); }),
        Shot.Played("film-offer", game => { Open(game); game.Away(400); game.Walk("Hire", "Update", "Thing"); }),
        Shot.Played("film-offer-full", game =>
        {
            Open(game);
            game.Away(400);
            game.Walk("Hire", "Update", "Thing", "Hire", "Thing", "Hire", "Thing");
        }),
        Shot.Played("film-hire-many", game =>
        {
            Live(game);
            Open(game);
            game.Walk("ExpertActor", "Hire for money");
            game.Find("Count")!.Get<Engine.TextField>()!.Text = "2";
        }),
    ];

    private static Cinema Studio(GameDriver game)
    {
        if (game.Businesses<Cinema>() is [var studio, ..]) return studio;
        game.Get<SoftCurrencyController>().Add(40_000_000_00);
        game.BuyBusiness("film_studio", "Sundown Studio");
        game.Pass(6);
        return game.Businesses<Cinema>()[0];
    }

    /// <summary>One film waits to be collected, two are being made, and there are enough free people for a large one.</summary>
    private static void Live(GameDriver game)
    {
        var studio = Studio(game);
        var beginners = studio.Data.Employees.ToArray();
        studio.Data.Capacity = 25;
        Film(0, -30_000, -10, (typeof(NoviceActor), 16), (typeof(NoviceActor), 15), (typeof(ProductionDesigner), 24));
        Film(1, -600, 13_800, (typeof(ExperiencedActor), 33), (typeof(ExperiencedActor), 29), (typeof(ProductionDesigner), 30), (typeof(Director), 28));
        Film(0, -3_000, 18_000, (typeof(ExperiencedActor), 30), (typeof(ProductionDesigner), 22));
        var free =
            Hire((typeof(NoviceActor), 12), (typeof(ExpertActor), 68), (typeof(ExperiencedActor), 38), (typeof(NoviceActor), 15),
            (typeof(ExperiencedActor), 31), (typeof(ExperiencedActor), 26),
            (typeof(NoviceActor), 18), (typeof(NoviceActor), 11), (typeof(NoviceActor), 10), (typeof(ProductionDesigner), 26),
            (typeof(ProductionDesigner), 22), (typeof(ProductionDesigner), 16), (typeof(Director), 45), (typeof(Screenwriter), 41));
        // The actors are the same ones in each picture.
        foreach (var (one, name) in free.Zip(
            ["Zora Lind", "Xenia Orsini", "Hugo Lombard", "Emil Tamm", "Kira Nyberg", "Karim Vidal", "Nico Kestler", "Lena Faro", "Flora Quast"]))
            one.Init(name.Split(' ')[0], name.Split(' ')[1], one.Salary, one.Skill, $"icon_staff_{one.DtoKey}_{name.Split(' ')[0].ToLowerInvariant()}");
        studio.Data.Employees.AddRange(free);
        foreach (var one in beginners) EventManagerWithContextClean.Trigger<CinemaFireEmployeeSignal, EmployeeInfo>(new(studio, one));
        Purse.Hold(game, 18_420_350_75);
        game.Pass(2);

        IEmployee[] Hire(params (Type Kind, int Skill)[] people) =>
            [.. people.Select(one => studio.People.Create(one.Kind, studio.People[one.Kind].SalaryOf(one.Skill), one.Skill))];

        void Film(int film, int from, int to, params (Type Kind, int Skill)[] people)
        {
            var (now, crew) = (Utils.Timer.TimeMaster.UnixNow, Hire(people));
            foreach (var one in crew) one.InProject = true;
            studio.Data.Projects.Add(new CinemaProject
            {
                Name = studio.Films[film].Name,
                Icon = studio.Films[film].Icon,
                StartDate = now + from,
                EndDate = now + to,
                Payment = studio.Films[film].Profit,
                Employees = [.. crew]
            });
        }
    }

    /// <summary>The whole crew waits beside a finished film.</summary>
    private static void HaveFinished(GameDriver game)
    {
        Open(game);
        game.Walk("New film", "film/one_room_two_cups", "For me", "Start");
        game.Away(86_400);
    }

    private static void Open(GameDriver game)
    {
        Studio(game);
        game.Walk("BusinessesToggle");
        BusinessShots.OpenOne(game, "Sundown Studio");
    }
}
