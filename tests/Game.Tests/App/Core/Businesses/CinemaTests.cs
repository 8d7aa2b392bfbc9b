using App.Core.Businesses;
using App.Core.SkipIt;
using Driver;
using Newtonsoft.Json;
using Xunit;

namespace Game.Tests;

public class CinemaTests
{
    private static GameDriver WithStudio()
    {
        var game = Possessions.Rich(30_000_000);
        game.BuyBusiness("film_studio", "Sunset Studio");
        return game;
    }

    private static Cinema Studio(GameDriver game) => Assert.Single(game.Businesses<Cinema>());

    [Fact]
    public void The_first_film_is_made_by_the_first_people_while_the_game_is_closed_and_paid_once()
    {
        using var game = WithStudio();
        Assert.Equal(-37_500_00, Studio(game).GetIncome());
        game.Walk("BusinessesToggle", "Sunset Studio", "CloseButton", "New film", "film/one_room_two_cups", "For me");
        game.Tap("Start");
        game.Tap("Start"); // an impatient finger
        game.Pass(1);
        Assert.Single(Studio(game).Data.Projects);
        Assert.Empty(Studio(game).Data.Employees);

        game.Restart(6 * 3600 + 60);
        game.Play();
        game.Walk("BusinessesToggle", "Sunset Studio", "movie/finished");
        var before = game.Money();
        var button = game.Find("Collect")!;
        game.Tap(button);
        game.Tap(button);
        game.Pass(0.5);
        Assert.InRange(game.Money() - before, 4_999_000_00, 5_000_000_00);
        Assert.Equal(3, Studio(game).Data.Employees.Count);
        Assert.All(Studio(game).Data.Employees, one => Assert.False(one.InProject));
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void A_film_that_has_ended_cannot_be_given_up_any_more()
    {
        using var game = WithStudio();
        var studio = Studio(game);
        studio.StartNewProject(studio.Films[0], [.. studio.Data.Employees], isBoosted: false);
        game.Away(6 * 3600 + 1);
        studio.CloseProject(studio.Data.Projects[0]);
        Assert.Equal(5_000_000_00, studio.GetProjectedIncome());
        studio.CompleteProjects([.. studio.Data.Projects]);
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
        Assert.Equal(time, film.TimeWith(crew));
    }

    [Fact]
    public void Nobody_is_hired_beyond_the_places_and_nobody_leaves_a_film()
    {
        using var game = WithStudio();
        var studio = Studio(game);
        studio.HireEmployees(typeof(NoviceActor), 100);
        Assert.Equal((5, 0), (studio.Staff.Count, studio.FreePlaces));
        Assert.Equal(30_000_000_00 - 8_000_000_00 - 2 * 40_000_00, game.Money());
        game.Away(400);
        studio.UpdateHrEmployees();
        studio.HireEmployee(studio.Data.HrEmployees[0]);
        Assert.Equal((5, 5), (studio.Staff.Count, studio.Data.HrEmployees.Count));
        studio.StartNewProject(studio.Films[0], [.. studio.Data.Employees], isBoosted: false);
        studio.FireEmployee(studio.Data.Projects[0].Employees[0]);
        Assert.Equal(5, studio.Staff.Count);
    }

    [Fact]
    public void More_places_come_when_they_are_ready_also_with_a_ticket_and_once()
    {
        using var game = WithStudio();
        game.Get<SkipItCurrencyController>().Add(5, SkipItType.Paid);
        var studio = Studio(game);
        studio.StartUpgrade(studio.Upgrades[0]);
        studio.StartUpgrade(studio.Upgrades[1]); // one at a time
        Assert.Equal(13_000_000_00, studio.GetCapitalization());
        studio.TrySkipUpgrade();
        studio.TrySkipUpgrade();
        Assert.Equal((7, 4), (studio.Data.Capacity, (int)game.Get<SkipItCurrencyController>().Value));
    }

    [Fact]
    public void The_first_of_a_kind_are_chosen_however_the_list_is_sorted()
    {
        using var game = WithStudio();
        var star = new NoviceActor();
        star.Init("Ada", "Corvo", 1, 18, "");
        Studio(game).Data.Employees.Add(star);
        game.Walk("BusinessesToggle", "Sunset Studio", "CloseButton", "New film", "film/one_room_two_cups", "Actors", "skill ↓", "Tabs/Segment 2");
        game.Tap(GameDriver.Seen(game.Find("NoviceActor")!).First(node => node.Name == "PlusButton"));
        Assert.True(game.Shows("15"));
        Assert.False(game.Shows("18"));
    }

    [Fact]
    public void Whoever_sells_a_studio_hears_which_money_he_has_not_collected()
    {
        using var game = WithStudio();
        game.Walk("BusinessesToggle", "Sunset Studio", "CloseButton", "Info", "Sell");
        Assert.False(game.Shows("not collected"));
        game.Walk("No");
        Studio(game).StartNewProject(Studio(game).Films[0], [.. Studio(game).Data.Employees], isBoosted: false);
        game.Away(6 * 3600 + 1);
        game.Walk("Sell");
        Assert.True(game.Shows("Finished work worth $ 5 000 000,00 is not collected yet"));
    }

    [Fact]
    public void A_raid_while_the_crew_is_chosen_costs_no_ticket()
    {
        using var game = WithStudio();
        game.Get<SkipItCurrencyController>().Add(1, SkipItType.Paid);
        game.Walk("BusinessesToggle", "Sunset Studio", "CloseButton", "New film", "film/one_room_two_cups", "For me", "Boost");
        var businesses = game.Get<BusinessesController>();
        game.Raid(businesses, 0, 1000_00);
        game.Pass(2);
        game.Walk("Start");
        Assert.Empty(Studio(game).Data.Projects);
        businesses.RaidLock.Unlock();
        game.Walk("Start");
        var film = Assert.Single(Studio(game).Data.Projects);
        Assert.Equal(21_600 * 65 / 100, film.EndDate - film.StartDate);
        Assert.True(game.IsReachable(game.Find("movie/filming")!)); // back in the studio
    }

    /// <summary>As a damaged file may have it.</summary>
    [Fact]
    public void The_studio_opens_whatever_somebody_earns()
    {
        using var game = WithStudio();
        for (var i = 0; i < 2; i++)
        {
            var star = new NoviceActor();
            star.Init("Ada", "Corvo", long.MaxValue, 15, "");
            Studio(game).Data.Employees.Add(star);
        }
        game.Walk("BusinessesToggle", "Sunset Studio", "CloseButton", "NoviceActor");
        Assert.True(game.Shows("Corvo"));
        Assert.Empty(game.Errors);
    }
}
