using System.Numerics;
using App.Core.Income;

namespace App.Core.Businesses;

/// <summary>What to save for: another film, with the people and the places that it lacks.</summary>
public sealed partial class Cinema : IGoalSource
{
    /// <summary>In seconds. Nobody collects more often all day, and a crew that is free so soon can be counted on.</summary>
    private const int Soon = 3600;

    /// <summary>None while nobody can be hired because the places are still being built.</summary>
    public IEnumerable<Goal> Goals => FreePlaces == 0 && IsUpgrading ? [] : Wishes.Take(1).Select(wish => wish.Goal);
    /// <summary>To hire for: the same film and price that the goal leads to. `IsForPlaces`: they come first, and the price is theirs.</summary>
    public (CinemaProjectDto Film, BigInteger Price, bool IsForPlaces) Wanted => Wishes
        .Select(wish => (wish.Film, wish.Goal.Price, wish.IsForPlaces))
        .FirstOrDefault((NextFilm, 0, FreePlaces == 0 && !IsUpgrading));
    /// <summary>While others film for long, the next people are a crew of their own.</summary>
    public bool WantsAnotherCrew => FreeSoon.Count < Staff.Count;
    public IReadOnlyList<IEmployee> FreeSoon => FreeWithin(Soon);
    private IReadOnlyList<IEmployee> FreeWithin(long seconds) =>
        [.. Data.Employees, .. Data.Projects.Where(film => film.IsCompleted || film.EndDate <= Now + seconds).SelectMany(film => film.Employees)];
    /// <summary>In seconds. None while enough people for it are free, or could be as soon as their films are collected.</summary>
    public long TimeToCrewFor(CinemaProjectDto film) => RunningFilms.Select(running => running.EndDate - Now)
        .Order()
        .Prepend(0)
        .FirstOrDefault(seconds => film.HasEnoughSpecialists(FreeWithin(seconds)));

    private IEnumerable<(CinemaProjectDto Film, Goal Goal, bool IsForPlaces)> Wishes
    {
        get
        {
            var free = FreeSoon;
            // What they can make already is nothing to save for.
            var best = Array.FindLastIndex(Films, film => film.HasEnoughSpecialists(free));
            var running = RunningFilms.Select(film => film.Price).DefaultIfEmpty().Max();
            return from film in Films.Skip(best + 1)
                   // Beside a great film nobody hires for a trifle.
                   where Container.BusinessesController.IsWorthATap(film.Price) && film.Price >= running / 10
                   let wish = GoalOf(film, free)
                   where wish != null
                   let goal = wish.Value.Goal
                   // Whoever hardly feels the price wants the greatest.
                   orderby Container.SoftCurrencyController.IsEnough(100 * goal.Price) ? 0 : goal.HoursToEarnBack, film.Price descending
                   select (film, goal, wish.Value.IsForPlaces);
        }
    }

    /// <summary>None, if a single purchase does not bring enough places.</summary>
    private (Goal Goal, bool IsForPlaces)? GoalOf(CinemaProjectDto film, IReadOnlyList<IEmployee> free)
    {
        var own = film.ChooseCrew(free);
        // Who stands at the door costs nothing.
        var crew = film.ChooseCrew(Data.HrEmployees, own);
        var (people, price, skills) = (crew.Count - own.Count, BigInteger.Zero, new CinemaResourcesInfo(crew));
        var ofAPlace = Upgrades.Select(upgrade => upgrade.Price / upgrade.Count).DefaultIfEmpty().Min();
        foreach (var category in Enum.GetValues<CinemaEmployeeCategory>())
        {
            var lacking = film.Need(category) - skills[category];
            if (lacking <= 0) continue;
            var (kind, count, wanted) = EmployeeCreator.Kinds.Where(one => EmployeeCreator.Sample(one).Category == category)
                .Select(one => (Kind: one, Dto: People[one]))
                .Select(one => (one.Kind, Count: (int)Math.Ceiling(2.0 * lacking / (one.Dto.MinSkill + one.Dto.MaxSkill)), one.Dto.HirePrice))
                .MinBy(one => one.Count * (one.HirePrice + ofAPlace));
            people += count;
            price += count * wanted;
            crew.AddRange(Enumerable.Repeat(EmployeeCreator.Sample(kind), count));
        }
        var (places, first) = (people - FreePlaces - (IsUpgrading ? Data.UpgradeEmployeeCount : 0), price);
        if (places > 0)
        {
            if (IsUpgrading || Upgrades.Where(upgrade => upgrade.Count >= places).MinBy(upgrade => upgrade.Price) is not { } more) return null;
            // The places come first: their price is the one that the player finds in the studio.
            first = more.Price;
            price += first;
        }
        var time = TimeOf(film, crew);
        var name = RunningFilms.Any(one => one.Name == film.Name) ? TranslationManager.TranslateRaw("movie/another", Texts) : LocalizeStub.Localize(film.Name);
        return (new(Picture, name, $"+ {Money.FormatWithStrip(film.Price)} · {TimeText.Brief(time)}", first, OpenNeeds)
        {
            HoursToEarnBack = (double)price / (double)film.Price * Math.Max(time, Soon) / 3600,
            State = price > 0 ? "" : TranslationManager.TranslateRaw("movie/hire", Texts),
        }, places > 0);
    }
}
