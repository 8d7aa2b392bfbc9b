using System.Numerics;
using Newtonsoft.Json;

namespace App.Core.Businesses;

public sealed class CinemaProjectsDto
{
    [JsonProperty("projects")] public CinemaProjectDto[] Projects { get; private set; } = [];
}

/// <summary>Film that can be made: the skill it wants in each category, and how long it takes with each kind of actors.</summary>
public sealed class CinemaProjectDto
{
    /// <summary>Name of the film, and the key of its title.</summary>
    [JsonProperty("name")] public string Name { get; private set; } = "";
    [JsonProperty("icon")] public string Icon { get; private set; } = "";
    [JsonProperty("actors")] public int Actors { get; private set; }
    [JsonProperty("production_designers")] public int ProductionDesigners { get; private set; }
    [JsonProperty("directors")] public int Directors { get; private set; }
    [JsonProperty("screenwriters")] public int Screenwriters { get; private set; }
    [JsonProperty("novice_time")] public long NoviceTime { get; private set; }
    [JsonProperty("experienced_time")] public long ExperiencedTime { get; private set; }
    [JsonProperty("expert_time")] public long ExpertTime { get; private set; }
    /// <summary>Payment in whole dollars.</summary>
    [JsonProperty("profit")] public long Profit { get; private set; }

    /// <summary>Payment in cents.</summary>
    public BigInteger Price => new BigInteger(Profit) * 100;

    public int Need(CinemaEmployeeCategory category) => category switch
    {
        CinemaEmployeeCategory.Actors => Actors,
        CinemaEmployeeCategory.ProductionDesigners => ProductionDesigners,
        CinemaEmployeeCategory.Directors => Directors,
        _ => Screenwriters,
    };

    public bool HasEnoughSpecialists(IEnumerable<IEmployee> crew)
    {
        var skills = new CinemaResourcesInfo(crew);
        return Enum.GetValues<CinemaEmployeeCategory>().All(category => skills[category] >= Need(category));
    }

    /// <summary>Adds the first free people to those who were chosen, until the film has what it wants.</summary>
    public List<IEmployee> ChooseCrew(IReadOnlyList<IEmployee> free, params IReadOnlyList<IEmployee> chosen)
    {
        List<IEmployee> crew = [.. chosen];
        foreach (var category in Enum.GetValues<CinemaEmployeeCategory>())
        {
            var skill = new CinemaResourcesInfo(crew)[category];
            foreach (var one in free.Where(one => one.Category == category && !chosen.Contains(one)))
            {
                if (skill >= Need(category)) break;
                crew.Add(one);
                skill += one.Skill;
            }
        }
        return crew;
    }

    /// <summary>Seconds that the film takes: the mean of the times of all actors in the crew.</summary>
    public long CalculateProjectTime(IEnumerable<IEmployee> crew)
    {
        var (novices, experienced, experts) =
            (crew.Count(one => one is NoviceActor), crew.Count(one => one is ExperiencedActor), crew.Count(one => one is ExpertActor));
        var least = experts > 0 ? ExpertTime : experienced > 0 ? ExperiencedTime : NoviceTime;
        var most = novices > 0 ? NoviceTime : experienced > 0 ? ExperiencedTime : ExpertTime;
        if (least >= most || novices + experienced + experts == 0) return least;
        var sum = NoviceTime * 100 / (double)Actors * novices
            + ExperiencedTime * 100 / (double)Actors * experienced + ExpertTime * 100 / (double)Actors * experts;
        return Math.Clamp((long)(Math.Round(sum) / (novices + experienced + experts) * Actors / 100.0), least, most);
    }
}

/// <summary>Skill that people have together in each category.</summary>
public sealed class CinemaResourcesInfo(IEnumerable<IEmployee> people)
{
    private readonly ILookup<CinemaEmployeeCategory, long> m_Skills = people.ToLookup(one => one.Category, one => (long)one.Skill);

    public long this[CinemaEmployeeCategory category] => m_Skills[category].Sum();
}

/// <summary>Film that is being made, or waits to be collected.</summary>
[JsonObject(MemberSerialization.Fields)]
public sealed class CinemaProject
{
    public string Name { get; init; } = "";
    public string Icon { get; init; } = "";
    public long StartDate { get; set; }
    public long EndDate { get; set; }
    /// <summary>Payment in whole dollars, as it was when the filming began.</summary>
    public long Payment { get; init; }
    public List<IEmployee> Employees { get; init; } = [];
    public bool IsCompleted { get; set; }

    public BigInteger Price => new BigInteger(Payment) * 100;
    public static BigInteger PriceOf(IEnumerable<CinemaProject> films) => films.Aggregate(BigInteger.Zero, (sum, film) => sum + film.Price);
    /// <summary>Part of the filming that is done, from 0 to 1.</summary>
    public float ProgressAt(long now) => (float)(now - StartDate) / Math.Max(1, EndDate - StartDate);
    /// <summary>Tells whether the film has ended. Once it has, it stays so, whatever the clock says.</summary>
    public bool CheckCompletion(long now) => IsCompleted |= now >= EndDate;
}
