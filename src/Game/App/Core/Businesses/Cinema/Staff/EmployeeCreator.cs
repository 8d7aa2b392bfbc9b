/*
 * Makes employees with random skill, a matching salary and names from shuffled lists. Create(kind)
 * draws the skill from the kind's configuration, derives the salary and passes both to the full
 * Create, which the other overloads reach too. Kinds are plain types: Sample builds an empty
 * instance to learn the configuration key. The name lists belong to the creator, so names are
 * shared out across all kinds.
 */
using System.Numerics;
using Common.Serialization.Json;
using Newtonsoft.Json;

namespace App.Core.Businesses;

/// <summary>Invents people. Each name is used once before any comes again, and the first name tells the face.</summary>
public sealed class EmployeeCreator(CinemaEmployeeNamesDto names, CinemaEmployeesDto employees)
{
    /// <summary>Kinds of people in the order of the studio's window.</summary>
    public static readonly Type[] Kinds =
        [typeof(NoviceActor), typeof(ExperiencedActor), typeof(ExpertActor), typeof(ProductionDesigner), typeof(Director), typeof(Screenwriter)];

    private readonly Random m_Random = Runtime.NewRandom();
    /// <summary>
    /// Names not yet used in the current round, refilled by Next when they run out.
    /// </summary>
    private readonly List<string> m_FirstNames = [], m_SecondNames = [];

    /// <summary>
    /// Makes a new, uninitialised person at each call: names are empty, salary and skill 0. The
    /// kind needs a public constructor without parameters and must implement IEmployee.
    /// </summary>
    public static IEmployee Sample(Type kind) => (IEmployee)Activator.CreateInstance(kind)!;
    public CinemaEmployeeDto this[Type kind] => employees.Employees[Sample(kind).DtoKey];

    /// <summary>
    /// Each of the six kinds is equally likely, so about half of the people are actors.
    /// </summary>
    public IEmployee CreateAny() => Create(Kinds[m_Random.Next(Kinds.Length)]);

    public IEmployee Create(Type kind)
    {
        var dto = this[kind];
        // The upper bound of Next is exclusive, hence the 1: for 10 to 20 both 10 and 20 can come
        // up.
        var skill = m_Random.Next(dto.MinSkill, dto.MaxSkill + 1);
        return Create(kind, dto.SalaryOf(skill), skill);
    }

    public IEmployee Create(Type kind, long salary, int skill)
    {
        var (employee, firstName) = (Sample(kind), GetFirstName());
        // The first name is used twice, so it is drawn once beforehand. With the icon "actor" and
        // the name "Anna" the key becomes "actor_anna".
        employee.Init(firstName, GetSecondName(), salary, skill, $"{this[kind].Icon}_{firstName.ToLowerInvariant()}");
        return employee;
    }

    public IEmployee Create<T>() where T : IEmployee => Create(typeof(T));
    public IEmployee Create<T>(long salary, int skill) where T : IEmployee => Create(typeof(T), salary, skill);

    public string GetFirstName() => Next(m_FirstNames, names.FirstNames);
    public string GetSecondName() => Next(m_SecondNames, names.SecondNames);

    /// <summary>
    /// From three names, three calls return each once and the fourth shuffles them anew, so one
    /// name may end a round and begin the next. An empty source list would make the first access
    /// throw.
    /// </summary>
    private string Next(List<string> left, string[] all)
    {
        if (left.Count == 0)
        {
            left.AddRange(all);
            m_Random.Shuffle(System.Runtime.InteropServices.CollectionsMarshal.AsSpan(left));
        }
        var name = left[0];
        left.RemoveAt(0);
        return name;
    }
}

public sealed class CinemaEmployeeNamesDto
{
    [JsonProperty("first_names")] public string[] FirstNames { get; private set; } = [];
    [JsonProperty("second_names")] public string[] SecondNames { get; private set; } = [];
}

public sealed class CinemaEmployeesDto
{
    /// <summary>
    /// Keyed by the DtoKey of each kind.
    /// </summary>
    [JsonProperty("employees")] public EmployeesDtoDictionary Employees { get; private set; } = [];
}

/// <summary>Salaries are in whole dollars.</summary>
public sealed class CinemaEmployeeDto
{
    [JsonProperty("icon")] public string Icon { get; private set; } = "";
    [JsonProperty("min_skill")] public int MinSkill { get; private set; }
    [JsonProperty("max_skill")] public int MaxSkill { get; private set; }
    /// <summary>
    /// With MaxSalary this sets the mean, not a limit. For salaries 100 to 200 and skills 10 to 30,
    /// SalaryOf gives 150 at skill 20, but 75 at 10 and 225 at 30.
    /// </summary>
    [JsonProperty("min_salary")] public int MinSalary { get; private set; }
    [JsonProperty("max_salary")] public int MaxSalary { get; private set; }
    /// <summary>
    /// Used as the converter delivers it, without the factor 100 that salaries get when shown.
    /// </summary>
    [JsonProperty("hire_price"), JsonConverter(typeof(DollarsConverter))] public BigInteger HirePrice { get; private set; }

    /// <summary>Salary that goes with a skill: the mean one for the mean skill.</summary>
    public long SalaryOf(int skill) => (long)Math.Round(new decimal((float)(MinSalary + MaxSalary) / ((float)(MinSkill + MaxSkill) / skill)));
}

public sealed class EmployeesDtoDictionary : SerializableDictionary<string, CinemaEmployeeDto>;
