using System.Numerics;
using App.Core.Businesses;
using App.Core.Currency;
using App.Core.SkipIt;
using Common.EventManager;
using Common.Utils;
using Driver;
using Engine;
using Newtonsoft.Json;
using TemplateEvents;
using Utils.Timer;
using Xunit;

namespace Game.Tests;

public class CinemaTests
{
    private static readonly CinemaProjectDto s_film = ShippedContent.Configuration("CinemaProjectsConfig")!["projects"]![0]!.ToObject<CinemaProjectDto>()!;
    private static readonly int s_time = (int)s_film.NoviceTime;

    /// <summary>What so many of the first film bring, in cents.</summary>
    private static BigInteger Films(int number) => number * s_film.Price;
    private static string Pay(int number) => SoftCurrencyFormatter.Money.Format(Films(number));

    private static GameDriver WithStudio()
    {
        var game = Possessions.Rich(30_000_000);
        game.BuyBusiness("film_studio", "Sundown Studio");
        return game;
    }

    private static void Open(GameDriver game) => game.Walk("BusinessesToggle", "Sundown Studio");

    private static Cinema Studio(GameDriver game) => Assert.Single(game.Businesses<Cinema>());

    private static void Tell<TSignal, T>(T info) where TSignal : ISignal<T> => EventManagerWithContextClean.Trigger<TSignal, T>(info);

    private static void StartUpgrade(Cinema studio, int upgrade = 0) =>
        Tell<TryStartCinemaUpgradeSignal, Pair<CinemaUpgradeDto, IBusiness>>(new(studio.Upgrades[upgrade], studio));

    // ---- films

    [Fact]
    public void The_first_film_is_made_by_the_first_people_while_the_game_is_closed_and_paid_once()
    {
        using var game = WithStudio();
        Open(game);
        game.Walk("New film");
        Assert.True(game.Shows($"0h {s_time / 60}min"));
        game.Walk("film/one_room_two_cups");
        Assert.True(game.Shows("--"));
        game.Walk("Start");
        Assert.Empty(Studio(game).Data.Projects);
        game.Walk("For me");
        Assert.True(game.Shows($"0h {s_time / 60}min"));
        game.Tap("Start");
        game.Tap("Start"); // an impatient finger
        game.Pass(1);
        Assert.Single(Studio(game).Data.Projects);
        Assert.Empty(Studio(game).Data.Employees);

        game.Restart(s_time + 120);
        game.Play();
        Open(game);
        game.Walk("movie/finished");
        var before = game.Money();
        game.Tap("Film");
        Assert.Equal(Films(1), game.Money() - before);
        Assert.True(game.Find("Collect all") == null && game.Shows("No film is ready yet."));
        Assert.Equal(3, Studio(game).Data.Employees.Count);
        Assert.All(Studio(game).Data.Employees, one => Assert.False(one.InProject));
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void Finished_films_are_counted_and_collected_together()
    {
        using var game = WithStudio();
        var studio = Studio(game);
        for (var i = 0; i < 3; i++)
        {
            if (i > 0) studio.Data.Employees.Add(studio.People.Create<NoviceActor>());
            studio.StartFilm();
        }
        studio.Data.Projects[2].EndDate += 3600;
        Open(game);
        Assert.True(game.Shows(Pay(3)) && game.Shows("/ $ 0,00"));
        game.Away(s_time);
        game.Pass(1);
        Assert.Equal((Films(2), 2), (studio.GetProjectedIncome(), studio.UpdateAvailableAlerts()));
        Assert.True(game.Shows("/ " + Pay(2)) && game.Shows("/ " + Pay(1)));
        var (before, total) = (game.Money(), studio.GetTotalIncome());
        game.Walk("movie/finished");
        game.Tap("Collect all");
        Assert.Equal((Films(2), Films(2)), (game.Money() - before, studio.GetTotalIncome() - total));
        Assert.Equal((0, 0, 4), (studio.GetProjectedIncome(), studio.UpdateAvailableAlerts(), studio.Data.Employees.Count));
    }

    [Fact]
    public void A_film_that_ends_right_after_another_was_collected_is_counted()
    {
        using var game = WithStudio();
        var studio = Studio(game);
        studio.StartFilm();
        studio.Data.Employees.Add(studio.People.Create<NoviceActor>());
        studio.StartFilm();
        studio.Data.Projects[1].EndDate = studio.Data.Projects[0].EndDate + 1;
        game.Tap("BusinessesToggle");
        Assert.True(game.Until(() => game.Shows("1 ready"), 3_600));
        Tell<CompleteCinemaProjectsSignal, CinemaCompleteProjectInfo>(new(studio, [studio.Data.Projects[0]]));
        game.Pass(2);
        Assert.True(game.Shows("1 ready") && game.Shows(Pay(1)));
    }

    [Fact]
    public void Who_lacks_the_crew_of_a_finished_film_is_told_to_collect_it()
    {
        using var game = WithStudio();
        Studio(game).StartFilm();
        Open(game);
        game.Walk("New film");
        // Nobody is free, but no film has ended yet.
        Assert.False(game.Shows("Collect your film first"));
        game.Away(s_time);
        Assert.True(game.Until(() => game.Shows("Collect your film first"), 5));
        game.Walk("film/one_room_two_cups");
        Assert.True(game.Shows("Collect your film first"));
        game.Walk("Header/Button", "Header/Button", "movie/finished", "Film", "Header/Button", "New film");
        Assert.False(game.Shows("Collect your film first"));
    }

    [Fact]
    public void Nobody_is_in_two_films()
    {
        using var game = WithStudio();
        var studio = Studio(game);
        var start = new StartCinemaProjectInfo(studio, studio.Films[0], s_time, [.. studio.Data.Employees]);
        Tell<StartCinemaProjectSignal, StartCinemaProjectInfo>(start);
        Tell<StartCinemaProjectSignal, StartCinemaProjectInfo>(start);
        Assert.Single(studio.Data.Projects);
    }

    [Fact]
    public void A_film_can_be_given_up_until_it_ends()
    {
        using var game = WithStudio();
        var studio = Studio(game);
        studio.StartFilm();
        Open(game);
        game.Walk("movie/filming", "Film", "Stop filming");
        Assert.Equal((0, 3), (studio.Data.Projects.Count, studio.Data.Employees.Count));
        Assert.True(game.Shows("Nothing is being filmed."));

        studio.StartFilm();
        game.Away(s_time - 6);
        game.Walk("Header/Button", "movie/filming", "Film");
        Assert.True(game.Shows("Stop filming"));
        game.Pass(10);
        Assert.False(game.Shows("Stop filming"));
        Tell<CloseCinemaProjectSignal, CloseCinemaProjectInfo>(new(studio, studio.Data.Projects[0]));
        Assert.Equal(Films(1), studio.GetProjectedIncome());
    }

    /// <summary>Numbers of actors of each kind, and the seconds that the film takes.</summary>
    [Theory]
    [InlineData(10, 7200, 3600, 1800, 2, 0, 1, 5400)]
    [InlineData(10, 7200, 3600, 1800, 1, 1, 1, 4200)]
    [InlineData(10, 7200, 3600, 1800, 0, 3, 0, 3600)]
    [InlineData(7, 1000, 700, 401, 1, 0, 2, 600)]
    public void Better_actors_work_faster(int actors, long novice, long experienced, long expert, int novices, int skilled, int stars, long time)
    {
        var film = JsonConvert.DeserializeObject<CinemaProjectDto>(
            $$"""{"actors": {{actors}}, "novice_time": {{novice}}, "experienced_time": {{experienced}}, "expert_time": {{expert}}}""")!;
        IEmployee[] crew = [
            .. Enumerable.Repeat(new NoviceActor(), novices),
            .. Enumerable.Repeat(new ExperiencedActor(), skilled),
            .. Enumerable.Repeat(new ExpertActor(), stars)
        ];
        Assert.Equal(time, film.CalculateProjectTime(crew));
    }

    [Fact]
    public void A_boost_lasts_until_its_window_is_filled_again()
    {
        using var game = WithStudio();
        game.Get<SkipItCurrencyController>().Add(2, SkipItType.Paid);
        Open(game);
        game.Walk("New film", "film/one_room_two_cups", "Boost");
        Assert.Equal(2, game.Get<SkipItCurrencyController>().Value); // nobody to film yet
        game.Walk("For me", "Boost");
        Assert.True(game.Shows($"0h {s_time * 65 / 100 / 60}min"));
        Assert.False(game.Shows("35% faster"));
        game.Press(Key.Escape);
        game.Pass(1);
        game.Walk("film/one_room_two_cups", "For me");
        Assert.True(game.Shows($"0h {s_time / 60}min"));
        game.Walk("Boost", "Start");
        Assert.Equal(0, game.Get<SkipItCurrencyController>().Value);
        var film = Assert.Single(Studio(game).Data.Projects);
        Assert.Equal(s_time * 65 / 100, film.EndDate - film.StartDate);
    }

    [Fact]
    public void A_film_that_is_too_great_for_the_staff_leads_to_new_people()
    {
        using var game = WithStudio();
        Open(game);
        game.Walk("New film", "film/the_last_tram");
        Assert.Null(game.Find("Start"));
        game.Walk("Hire");
        Assert.True(game.Shows("Who wants to join?"));
        Studio(game).Data.Employees.Add(Studio(game).People.Create<ExperiencedActor>(1, 30));
        game.Press(Key.Escape);
        game.Pass(1);
        game.Walk("For me", "Start");
        Assert.Equal("film/the_last_tram", Assert.Single(Studio(game).Data.Projects).Name);
    }

    /// <summary>Four novices: the second is not the first to be shown.</summary>
    [Fact]
    public void The_first_of_a_kind_are_chosen_however_the_list_is_sorted()
    {
        using var game = WithStudio();
        foreach (var skill in new[] { 18, 11 }) Studio(game).Data.Employees.Add(Studio(game).People.Create<NoviceActor>(1, skill));
        Open(game);
        game.Walk("New film", "film/one_room_two_cups", "Actors", "skill ↓", "Tabs/Segment 2");
        var count = game.Find("NoviceActor/Count")!.Get<TextField>()!;
        Assert.Equal("0", count.Text);
        count.Text = "9";
        Assert.Equal("4", count.Text);
        game.Walk("NoviceActor/Choose");
        Assert.Equal("59", Chosen());
        count.Text = "3";
        Assert.Equal("59", Chosen());
        game.Walk("NoviceActor/Choose");
        Assert.Equal("48", Chosen());
        game.Press(Key.Escape); // leaves the crew as it was
        game.Pass(1);
        game.Walk("Actors");
        Assert.Equal("0", Chosen());
        game.Walk("Thing", "Header/Button");
        Assert.Contains(GameDriver.Seen(game.Find("Actors")!), node => node.Get<Text>()?.Content == "11");

        string Chosen() => game.Find("Chosen")!.Get<Text>()!.Content;
    }

    // ---- people

    [Fact]
    public void People_come_to_the_door_when_they_are_asked()
    {
        using var game = WithStudio();
        Open(game);
        game.Walk("Hire");
        Assert.True(game.Shows("Nobody is at the door yet.") && game.Shows("04:"));
        game.Away(301);
        game.Pass(1);
        Assert.Empty(Studio(game).Data.HrEmployees);
        game.Walk("Update");
        Assert.Equal(5, Studio(game).Data.HrEmployees.Count);
        Assert.True(game.Shows("09:5"));
        game.Walk("Thing", "Hire");
        Assert.Equal((4, 4), (Studio(game).Staff.Count, game.Shown.Count(node => node.Name == "Thing")));
        game.Walk("Thing", "Hire", "Thing", "Hire");
        Assert.True(game.Shows("Your studio is full."));
        Assert.Equal(5, Studio(game).Staff.Count);
    }

    [Fact]
    public void Nobody_is_hired_beyond_the_places_and_nobody_leaves_a_film()
    {
        using var game = WithStudio();
        var studio = Studio(game);
        Tell<HireCinemaEmployeesSignal, HireEmployeesInfo>(new(studio, typeof(NoviceActor), 100, 4_000_000_00));
        Assert.Equal(3, studio.Staff.Count);
        var before = game.Money();
        Tell<HireCinemaEmployeesSignal, HireEmployeesInfo>(new(studio, typeof(NoviceActor), 2, 80_000_00));
        Assert.Equal((5, 80_000_00), (studio.Staff.Count, before - game.Money()));
        Tell<UpdateOfferEmployeesSignal, IBusiness>(studio);
        studio.StartFilm();
        Tell<HireCinemaEmployeeSignal, EmployeeInfo>(new(studio, studio.Data.HrEmployees[0]));
        Tell<CinemaFireEmployeeSignal, EmployeeInfo>(new(studio, studio.Data.Projects[0].Employees[0]));
        Assert.Equal((5, 5), (studio.Staff.Count, studio.Data.HrEmployees.Count));
    }

    [Fact]
    public void As_many_are_hired_at_once_as_there_are_places_and_money()
    {
        using var game = WithStudio();
        Studio(game).Data.Capacity = 8;
        Open(game);
        game.Walk("NoviceActor", "Hire for money");
        var count = game.Find("Count")!.Get<TextField>()!;
        Assert.True(count.Text == "0" && game.Shows("$ 0") && game.Shows("Each costs $ 40 000,00, skill 10 to 20"));
        count.Text = "7";
        Assert.True(count.Text == "5" && game.Shows("$ 200 000,00"));
        game.Get<SoftCurrencyController>().Spend(game.Money() - 130_000_00);
        Assert.Equal("3", count.Text);
        game.Walk("Hire");
        Assert.Equal(6, Studio(game).Staff.Count);
        Assert.Equal(5, game.Shown.Count(node => node.Name == "Thing"));
        game.Walk("Thing", "Fire");
        Assert.Equal((5, 4), (Studio(game).Staff.Count, game.Shown.Count(node => node.Name == "Thing")));
    }

    [Fact]
    public void Staff_stays_sorted_unless_the_list_is_closed_by_its_button()
    {
        using var game = WithStudio();
        Studio(game).Data.Employees.Add(Studio(game).People.Create<NoviceActor>(5000, 20));
        Open(game);
        game.Walk("NoviceActor", "skill ↓");
        Assert.Equal("20", First());
        game.Press(Key.Escape);
        game.Pass(1);
        game.Walk("NoviceActor");
        Assert.Equal("20", First());
        Assert.False(game.Find("skill ↓")!.GetInChildren<Toggle>()!.IsOn);
        game.Walk("Header/Button", "NoviceActor");
        Assert.Equal("15", First());

        string First() => GameDriver.Seen(game.Shown.First(node => node.Name == "Thing")).First(node => node.Name == "Skill").GetInChildren<Text>()!.Content;
    }

    [Fact]
    public void Everybody_has_a_face()
    {
        using var game = WithStudio();
        foreach (var kind in EmployeeCreator.Kinds)
            for (var i = 0; i < 40; i++)
                Assert.NotNull(CinemaLook.Person(Studio(game).People.Create(kind)));
    }

    // ---- places and money

    [Fact]
    public void More_places_come_when_they_are_ready_also_with_a_ticket_and_once()
    {
        using var game = WithStudio();
        game.Get<SkipItCurrencyController>().Add(5, SkipItType.Paid);
        Open(game);
        game.Walk("2 places/Price button/Button");
        var studio = Studio(game);
        StartUpgrade(studio); // one at a time
        Assert.Equal(game.PriceOf("film_studio") + studio.Upgrades[0].Price, studio.GetCapitalization());
        game.Walk("Skip");
        Tell<TrySkipCinemaUpgradeSignal, IBusiness>(studio);
        Assert.Equal((7, 4), (studio.Data.Capacity, (int)game.Get<SkipItCurrencyController>().Value));

        game.Walk("2 places/Price button/Button");
        Assert.Equal(game.PriceOf("film_studio") + 2 * studio.Upgrades[0].Price, studio.GetCapitalization());
        var end = studio.Data.UpgradeEndDate;
        studio.CatchUp(end);
        Assert.Equal((7, true), (studio.Data.Capacity, studio.IsUpgrading));
        studio.CatchUp(end + 1);
        Assert.Equal((9, false), (studio.Data.Capacity, studio.IsUpgrading));
    }

    [Fact]
    public void A_boost_pays_a_part_of_the_wages_until_it_ends()
    {
        using var game = WithStudio();
        var studio = Studio(game);
        Assert.Equal(-37_500_00, studio.GetIncome());
        var now = TimeMaster.UnixNow;
        studio.AddBoost(new BusinessBoost { StartDate = now, EndDate = now + 600, Percent = 50 });
        Open(game);
        Assert.Equal(-18_750_00, studio.GetIncome());
        Assert.True(game.Shows("$ 18 750,00 / h") && game.Shows("$ 30 000,00 / h"));
        Assert.Equal(-(18_750_00L * 600 + 37_500_00L * 1200) / 3600, studio.GetOfflineIncome(now + 1800, now));
        game.Away(601);
        game.Pass(2);
        Assert.Equal(-37_500_00, studio.GetIncome());
    }

    [Fact]
    public void Wages_that_nobody_can_pay_leave_a_debt_and_break_nothing()
    {
        using var game = Possessions.Rich(0);
        game.Get<SoftCurrencyController>().Add(game.PriceOf("film_studio"));
        game.BuyBusiness("film_studio");
        game.Pass(32);
        Assert.InRange(game.Money(), -500_00, -300_00);
        game.Restart();
        game.Play();
        game.LookAround();
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void A_film_that_has_ended_can_be_collected_whatever_the_clock_says()
    {
        using var game = WithStudio();
        Studio(game).StartFilm();
        game.Away(s_time + 1);
        Assert.Single(Studio(game).FinishedFilms);
        game.Restart(-30 * 24 * 3600);
        game.Play();
        Open(game);
        game.Walk("movie/finished", "Film");
        Assert.Empty(Studio(game).Data.Projects);
    }

    [Fact]
    public void A_raid_holds_back_new_films_and_nothing_else()
    {
        using var game = WithStudio();
        Studio(game).StartFilm();
        game.Away(s_time + 1);
        Open(game);
        game.Raid(game.Get<BusinessesController>(), 0, 1000_00);
        game.Pass(2);
        Assert.False(game.Shows("New film") || game.Shows("Your films"));
        game.Walk("movie/finished", "Film");
        Assert.Empty(Studio(game).Data.Projects);
        game.Walk("Header/Button", "Close");
        Assert.True(game.Shows("+\u00A0$ 0,00") && game.Shows("-\u00A0$ 37 500,00 expenses"));
    }

    [Fact]
    public void Whoever_sells_a_studio_hears_which_money_he_has_not_collected()
    {
        using var game = WithStudio();
        Open(game);
        Studio(game).StartFilm();
        game.Walk("CloseButton", "Info", "Sell");
        Assert.False(game.Shows("You still have"));
        game.Walk("No");
        game.Pass(s_time + 1);
        game.Walk("Sell");
        Assert.True(game.Shows($"You still have {Pay(1)} to collect here"));
    }
}
