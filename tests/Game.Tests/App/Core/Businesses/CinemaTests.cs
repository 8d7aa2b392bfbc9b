using App.Core.Businesses;
using App.Core.Currency;
using App.Core.SkipIt;
using Common.EventManager;
using Common.Utils;
using Driver;
using Engine;
using Newtonsoft.Json;
using TemplateEvents;
using Xunit;

namespace Game.Tests;

public class CinemaTests
{
    private static GameDriver WithStudio()
    {
        var game = Possessions.Rich(30_000_000);
        game.BuyBusiness("film_studio", "Sundown Studio");
        return game;
    }

    private static Cinema Studio(GameDriver game) => Assert.Single(game.Businesses<Cinema>());

    private static void Tell<TSignal, T>(T info) where TSignal : ISignal<T> => EventManagerWithContextClean.Trigger<TSignal, T>(info);

    /// <summary>The first of the list, with everybody who is free.</summary>
    internal static void StartFilm(Cinema studio) => Tell<StartCinemaProjectSignal, StartCinemaProjectInfo>(
        new(studio, studio.Films[0], studio.Films[0].CalculateProjectTime(studio.Data.Employees), [.. studio.Data.Employees]));

    internal static void StartUpgrade(Cinema studio, int upgrade = 0) =>
        Tell<TryStartCinemaUpgradeSignal, Pair<CinemaUpgradeDto, IBusiness>>(new(studio.Upgrades[upgrade], studio));

    [Fact]
    public void The_first_film_is_made_by_the_first_people_while_the_game_is_closed_and_paid_once()
    {
        using var game = WithStudio();
        Assert.Equal(-37_500_00, Studio(game).GetIncome());
        game.Walk("BusinessesToggle", "Sundown Studio", "CloseButton", "New film", "film/one_room_two_cups");
        game.Tap("Start");
        game.Tap("Start"); // an impatient finger
        game.Pass(1);
        Assert.Single(Studio(game).Data.Projects);
        Assert.Empty(Studio(game).Data.Employees);

        game.Restart(600);
        game.Play();
        game.Walk("BusinessesToggle", "Sundown Studio", "movie/finished");
        var before = game.Money();
        var button = game.Find("Collect all")!;
        game.Tap(button);
        game.Tap(button);
        game.Pass(0.5);
        Assert.InRange(game.Money() - before, 49_000_00, 50_000_00);
        Assert.Equal(3, Studio(game).Data.Employees.Count);
        Assert.All(Studio(game).Data.Employees, one => Assert.False(one.InProject));
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void A_studio_that_cannot_grow_opens_all_the_same()
    {
        using var game = WithStudio();
        Studio(game).Data.Capacity = int.MaxValue;
        game.Walk("BusinessesToggle", "Sundown Studio", "CloseButton");
        Assert.True(game.Shows("Hire more skill"));
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void While_a_boost_pays_the_wages_no_others_are_shown()
    {
        using var game = WithStudio();
        game.BuyBusiness("textile", "Linen Loom");
        game.Walk("BusinessesToggle", "Head/Column/Boost");
        game.Pass(8);
        game.Walk("Sundown Studio", "CloseButton");
        Assert.True(game.Shows("Paid by the boost"));
        Assert.False(game.Shows("$ 30 000 / h"));
        game.Away(7200);
        game.Pass(1);
        Assert.False(game.Shows("Paid by the boost"));
        Assert.True(game.Shows("$ 37 500 / h") && game.Shows("$ 30 000 / h"));
    }

    [Fact]
    public void Wages_that_nobody_can_pay_leave_a_debt_and_break_nothing()
    {
        using var game = Possessions.Rich(150_000);
        game.BuyBusiness("film_studio");
        game.Pass(32);
        Assert.InRange(game.Money(), -500_00, -300_00);
        Assert.True(game.Shows("New film"));
        game.Restart();
        game.Play();
        game.LookAround();
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void A_film_that_has_ended_cannot_be_given_up_any_more()
    {
        using var game = WithStudio();
        var studio = Studio(game);
        StartFilm(studio);
        game.Away(480 - 6);
        game.Walk("BusinessesToggle", "Sundown Studio", "CloseButton", "movie/filming", "Film");
        Assert.True(game.Shows("Stop filming"));
        game.Pass(10);
        Assert.False(game.Shows("Stop filming"));
        Tell<CloseCinemaProjectSignal, CloseCinemaProjectInfo>(new(studio, studio.Data.Projects[0]));
        Assert.Equal(50_000_00, studio.GetProjectedIncome());
        Tell<CompleteCinemaProjectsSignal, CinemaCompleteProjectInfo>(new(studio, [.. studio.Data.Projects]));
        Assert.Equal(3, studio.Data.Employees.Count);
    }

    /// <summary>With actors of each kind: how many of each, and the seconds that the film takes.</summary>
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
    public void Nobody_is_hired_beyond_the_places_and_nobody_leaves_a_film()
    {
        using var game = WithStudio();
        var studio = Studio(game);
        Tell<HireCinemaEmployeesSignal, HireEmployeesInfo>(new(studio, typeof(NoviceActor), 100, 4_000_000_00));
        Assert.Equal(3, studio.Staff.Count);
        Tell<HireCinemaEmployeesSignal, HireEmployeesInfo>(new(studio, typeof(NoviceActor), 2, 80_000_00));
        Assert.Equal((5, 0), (studio.Staff.Count, studio.FreePlaces));
        Assert.Equal(30_000_000_00 - 150_000_00 - 2 * 40_000_00, game.Money());
        game.Away(400);
        game.Pass(1);
        Tell<HireCinemaEmployeeSignal, EmployeeInfo>(new(studio, studio.Data.HrEmployees[0]));
        Assert.Equal((5, 5), (studio.Staff.Count, studio.Data.HrEmployees.Count));
        StartFilm(studio);
        Tell<CinemaFireEmployeeSignal, EmployeeInfo>(new(studio, studio.Data.Projects[0].Employees[0]));
        Assert.Equal(5, studio.Staff.Count);
    }

    [Fact]
    public void More_places_come_when_they_are_ready_also_with_a_ticket_and_once()
    {
        using var game = WithStudio();
        game.Get<SkipItCurrencyController>().Add(5, SkipItType.Paid);
        var studio = Studio(game);
        StartUpgrade(studio);
        StartUpgrade(studio, 1); // one at a time
        Assert.Equal(450_000_00, studio.GetCapitalization());
        Tell<TrySkipCinemaUpgradeSignal, IBusiness>(studio);
        Tell<TrySkipCinemaUpgradeSignal, IBusiness>(studio);
        Assert.Equal((7, 4), (studio.Data.Capacity, (int)game.Get<SkipItCurrencyController>().Value));
        // Only the first two are cheap.
        StartUpgrade(studio);
        Assert.Equal(5_450_000_00, studio.GetCapitalization());
    }

    [Fact]
    public void Quick_taps_on_more_places_cost_no_ticket_and_move_nothing()
    {
        using var game = WithStudio();
        game.Get<SkipItCurrencyController>().Add(5, SkipItType.Paid);
        game.Walk("BusinessesToggle", "Sundown Studio", "CloseButton");
        game.Tap("2 places/Price button/Button");
        var (place, height) = (game.Find("Places")!.ToWorld(game.Find("Places")!.Rect.Center), game.Find("Places")!.Height);
        for (var i = 0; i < 20; i++)
        {
            game.Tap(place - new System.Numerics.Vector2(300, 150));
            game.Pass(0.15);
            Assert.Equal(height, game.Find("Places")!.Height);
        }
        Assert.Equal((true, false), (Studio(game).IsUpgrading, game.Shows("Leave without the reward")));
        game.Walk("Skip");
        Assert.Equal((4, 7), ((int)game.Get<SkipItCurrencyController>().Value, Studio(game).Data.Capacity));
    }

    [Fact]
    public void The_first_of_a_kind_are_chosen_however_the_list_is_sorted()
    {
        using var game = WithStudio();
        var star = new NoviceActor();
        star.Init("Ada", "Corvo", 1, 18, "");
        Studio(game).Data.Employees.Add(star);
        game.Walk("BusinessesToggle", "Sundown Studio", "CloseButton", "New film", "film/one_room_two_cups", "Actors", "skill ↓", "Tabs/Segment 2");
        game.Tap(GameDriver.Seen(game.Find("NoviceActor")!).First(node => node.Name == "MinusButton"));
        Assert.Equal("15", game.Find("Chosen")!.Get<Engine.Text>()!.Content);
    }

    [Fact]
    public void Whoever_sells_a_studio_hears_which_money_he_has_not_collected()
    {
        using var game = WithStudio();
        game.Walk("BusinessesToggle", "Sundown Studio", "CloseButton", "Info", "Sell");
        Assert.False(game.Shows("not collected"));
        game.Walk("No");
        StartFilm(Studio(game));
        game.Away(480 + 1);
        game.Walk("Sell");
        Assert.True(game.Shows("You still have $ 50 000,00 to collect here"));
    }

    [Fact]
    public void A_raid_while_the_crew_is_chosen_costs_no_ticket()
    {
        using var game = WithStudio();
        game.Get<SkipItCurrencyController>().Add(1, SkipItType.Paid);
        game.Walk("BusinessesToggle", "Sundown Studio", "CloseButton", "New film", "film/one_room_two_cups", "Boost");
        var businesses = game.Get<BusinessesController>();
        game.Raid(businesses, 0, 1000_00);
        game.Pass(2);
        game.Walk("Start");
        Assert.Empty(Studio(game).Data.Projects);
        businesses.RaidLock.Unlock();
        game.Walk("Start");
        var film = Assert.Single(Studio(game).Data.Projects);
        Assert.Equal(480 * 65 / 100, film.EndDate - film.StartDate);
        Assert.True(game.IsReachable(game.Find("movie/filming")!)); // back in the studio
    }

    [Fact]
    public void A_film_that_is_too_great_for_the_crew_leads_to_new_people()
    {
        using var game = WithStudio();
        game.Walk("BusinessesToggle", "Sundown Studio", "CloseButton", "New film", "film/the_last_tram");
        Assert.Null(game.Find("Start"));
        game.Walk("Hire");
        Assert.True(game.Shows("Who wants to join?"));
        Studio(game).Data.Employees.Add(Studio(game).People.Create(typeof(NoviceActor)));
        game.Press(Key.Escape);
        game.Pass(1);
        game.Tap("Start");
        Assert.Equal("film/the_last_tram", Assert.Single(Studio(game).Data.Projects).Name);
    }

    [Fact]
    public void A_boost_that_was_paid_waits_until_its_film_is_begun()
    {
        using var game = WithStudio();
        game.Get<SkipItCurrencyController>().Add(1, SkipItType.Paid);
        game.Walk("BusinessesToggle", "Sundown Studio", "CloseButton", "New film", "film/one_room_two_cups", "Boost");
        game.Restart();
        game.Play();
        game.Walk("BusinessesToggle", "Sundown Studio", "New film", "film/one_room_two_cups", "Start");
        var film = Assert.Single(Studio(game).Data.Projects);
        Assert.Equal(480 * 65 / 100, film.EndDate - film.StartDate);

        game.Away(film.EndDate - film.StartDate);
        game.Pass(1);
        game.Tap("Collect");
        Assert.True(game.Shows("Opening night!"));
        game.Walk("Accept", "Best film", "Start");
        film = Assert.Single(Studio(game).Data.Projects);
        Assert.Equal((480, 3), (film.EndDate - film.StartDate, film.Employees.Count));
    }

    [Fact]
    public void A_studio_has_one_opening_night_however_much_the_wages_take()
    {
        using var game = WithStudio();
        Assert.True(HasOpeningNight());
        game.Walk("Accept");
        game.Away(8 * 3600);
        Assert.True(Studio(game).GetTotalIncome() < 0);
        Assert.False(HasOpeningNight());

        bool HasOpeningNight()
        {
            StartFilm(Studio(game));
            game.Away(481);
            game.Pass(1);
            Studio(game).CollectAll();
            game.Pass(1);
            return game.Shows("Opening night!");
        }
    }

    [Fact]
    public void A_quick_finger_begins_a_film_and_opens_nothing_else()
    {
        using var game = WithStudio();
        game.Walk("BusinessesToggle", "Sundown Studio", "CloseButton");
        TapOn("Best film");
        Assert.Empty(Studio(game).Data.Projects);
        TapOn("Start");
        Assert.Single(Studio(game).Data.Projects);
        Assert.True(game.IsReachable(game.Find("Best film")!));
        Assert.False(Studio(game).IsUpgrading);

        void TapOn(string name)
        {
            var button = game.Find(name)!;
            for (var i = 0; i < 6; i++)
            {
                game.Tap(button);
                game.Pass(0.2);
            }
            game.Pass(1);
        }
    }

    /// <summary>As a damaged file may have it.</summary>
    [Fact]
    public void The_studio_works_whatever_somebody_earns_and_can_do()
    {
        using var game = WithStudio();
        for (var i = 0; i < 2; i++)
        {
            var star = new NoviceActor();
            star.Init("Ada", "Corvo", long.MaxValue, int.MaxValue, "");
            Studio(game).Data.Employees.Insert(0, star);
        }
        game.Walk("BusinessesToggle", "Sundown Studio", "CloseButton", "NoviceActor");
        Assert.True(game.Shows("Corvo"));
        game.Walk("EmployeesWindow/Header/Button", "New film", "film/one_room_two_cups", "Actors", "Tabs/Segment 2", "PlusButton", "PlusButton", "Take", "Start");
        Assert.Single(Studio(game).Data.Projects);
        Studio(game).SetName("Still Sunset");
        Assert.True(Studio(game).GetIncome() < 0);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void People_come_to_the_door_by_themselves_and_later_when_they_are_asked()
    {
        using var game = WithStudio();
        game.Walk("BusinessesToggle", "Sundown Studio", "CloseButton");
        Assert.Equal(5, Studio(game).Data.HrEmployees.Count);
        Studio(game).Data.HrEmployees.Clear();
        game.Walk("Hire");
        Assert.True(game.Shows("Nobody is at the door yet."));
        game.Pass(601);
        Assert.Equal(5, Studio(game).Data.HrEmployees.Count);
        Assert.Equal(5, game.Shown.Count(node => node.Name == "Thing"));
        var first = Studio(game).Data.HrEmployees[0];
        // Somebody may still be thinking about one of them.
        game.Pass(700);
        Assert.Same(first, Studio(game).Data.HrEmployees[0]);
        game.Walk("Update");
        Assert.NotSame(first, Studio(game).Data.HrEmployees[0]);
    }

    [Fact]
    public void Nobody_moves_where_somebody_was_hired()
    {
        using var game = WithStudio();
        game.Walk("BusinessesToggle", "Sundown Studio", "CloseButton", "Hire");
        var person = game.Shown.First(node => node.Name == "Thing");
        game.Tap(person);
        game.Pass(1);
        game.Walk("Hire");
        Assert.Equal(4, Studio(game).Staff.Count);
        game.Tap(person);
        game.Pass(1);
        Assert.False(game.Shows("Wages per hour"));
        game.Press(Key.Escape);
        game.Pass(1);
        game.Walk("Hire", "Thing");
        Assert.True(game.Shows("Wages per hour"));
    }

    [Fact]
    public void As_many_are_hired_at_once_as_there_are_places_and_money()
    {
        using var game = WithStudio();
        Studio(game).Data.Capacity = 20;
        game.Get<SoftCurrencyController>().Spend(game.Money() - 130_000_00);
        game.Walk("BusinessesToggle", "Sundown Studio", "CloseButton", "NoviceActor", "Hire several");
        game.Find("Count")!.Get<Engine.TextField>()!.Text = "12";
        Assert.Equal("3", game.Find("Count")!.Get<Engine.TextField>()!.Text);
        game.Walk("Hire/Button");
        Assert.Equal(6, Studio(game).Staff.Count);
        game.Walk("Hire several");
        Assert.True(game.Shows("You need"));
    }
}
