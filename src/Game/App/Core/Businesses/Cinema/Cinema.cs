using System.Numerics;
using App.Core.UI.Utility;
using SkiaSharp;
using Utils.Timer;

namespace App.Core.Businesses;

/// <summary>The crew costs money day and night; a finished film pays it all back, when the player collects it.</summary>
[BusinessKind(FeatureName)]
public sealed partial class Cinema : Business<CinemaData, CinemaView>, IProjectedIncomeBusiness
{
    public const string FeatureName = "Cinema", Texts = "movie";
    private const int FirstOffersAfter = 300, OffersAfter = 600;

    private long m_UpgradeTime;
    private (int All, int Finished) m_Seen;

    public override string Category => FeatureName;
    public override SKColor GetColor() => new(255, 174, 25);
    public override GradientColor GetGradientColor() => new(new(187, 208, 0), new(255, 111, 61));

    public CinemaProjectDto[] Films { get; private set; } = [];
    public CinemaUpgradeDto[] Upgrades { get; private set; } = [];
    public EmployeeCreator People { get; private set; } = null!;

    public IReadOnlyList<IEmployee> Staff => Data.GetAllEmployees();
    public int FreePlaces => Math.Max(0, Data.Capacity - Staff.Count);
    public IEnumerable<CinemaProject> FinishedFilms => Data.Projects.Where(film => film.CheckCompletion(Now));
    public IEnumerable<CinemaProject> RunningFilms => Data.Projects.Where(film => !film.CheckCompletion(Now));
    public BigInteger GetProjectedIncome() => FinishedFilms.Aggregate(BigInteger.Zero, (sum, film) => sum + film.Price);

    public override BigInteger GetCapitalization() => Data.Capitalization;
    /// <summary>From five places to forty.</summary>
    public override float Progress => Math.Clamp((Data.Capacity - 5) / 35f, 0, 1);
    public override string LevelText => WithType(TranslationManager.Format("movie/state", Texts, FinishedFilms.Count(), RunningFilms.Count()));
    protected override BigInteger BaseIncome => -Staff.Aggregate(BigInteger.Zero, (sum, employee) => sum + employee.Salary * 100);
    protected override long UpgradeSeconds => IsUpgrading ? Data.UpgradeEndDate - Data.StartUpgradeDate : m_UpgradeTime;
    protected override int AvailableCount => FinishedFilms.Count();
    public override string? Needs => Data.Projects.Count == 0 ? TranslationManager.TranslateRaw("movie/new", Texts) : null;

    protected override CinemaData MakeData(string companyType, string displayName) => new(companyType, displayName);

    protected override void Load()
    {
        var configuration = Container.ConfigLoader;
        if (!configuration.LoadConfig<CinemaProjectsDto>("CinemaProjectsConfig", out var films)
            || !configuration.LoadConfig<CinemaUpgradesDto>("CinemaUpgradesConfig", out var upgrades)
            || !configuration.LoadConfig<CinemaEmployeesDto>("CinemaEmployeesConfig", out var employees)
            || !configuration.LoadConfig<CinemaEmployeeNamesDto>("CinemaEmployeeNamesConfig", out var names))
            throw new InvalidDataException("a film studio lacks films, places or people");
        (Films, Upgrades, People) = (films.Projects, upgrades.Upgrades, new EmployeeCreator(names, employees));
        if (Data.Capitalization.IsZero) Data.Capitalization = Type.Price;
        foreach (var film in Data.Projects) (film.StartDate, film.EndDate) = TimeMaster.Begun(film.StartDate, film.EndDate);
        Data.UpdateHrEmployeesDate = Math.Min(Data.UpdateHrEmployeesDate, Now + OffersAfter);
        if (!Data.IsNewData) return;
        Data.Employees.AddRange(
            [People.Create(typeof(NoviceActor), 3750, 15), People.Create(typeof(NoviceActor), 3750, 15), People.Create(typeof(ProductionDesigner), 30000, 20)]);
        (Data.UpdateHrEmployeesDate, Data.IsNewData) = (Now + FirstOffersAfter, false);
    }

    protected override void MendUpgradeDates(IUpgradedData _) =>
        (Data.StartUpgradeDate, Data.UpgradeEndDate) = TimeMaster.Begun(Data.StartUpgradeDate, Data.UpgradeEndDate);

    protected override void OnSecond(long now)
    {
        ShowSeconds();
        if ((Data.Projects.Count, FinishedFilms.Count()) is var films && films == m_Seen) return;
        m_Seen = films;
        Refresh();
        UpdateAlert();
    }

    // ---- places

    public void StartUpgrade(CinemaUpgradeDto upgrade)
    {
        if (IsUpgrading || !Upgrades.Contains(upgrade) || !Container.SoftCurrencyController.Spend(upgrade.PriceInCents)) return;
        Data.Capitalization += upgrade.PriceInCents;
        (Data.StartUpgradeDate, Data.UpgradeEmployeeCount, m_UpgradeTime) = (Now, upgrade.Count, upgrade.Time);
        StartUpgrade();
    }

    public void TrySkipUpgrade() => SkipUpgrade();

    protected override void CompleteUpgrade()
    {
        Data.Capacity += Data.UpgradeEmployeeCount;
        Container.AnalyticsEventsBusiness.SendItUpgrade(Data.UpgradeEmployeeCount, Data.Capacity);
    }

    // ---- staff

    public IReadOnlyList<IEmployee> StaffOf(Type kind) => [.. Staff.Where(employee => employee.GetType() == kind)];

    /// <summary>Five others who would like to be hired.</summary>
    public void UpdateHrEmployees()
    {
        if (Now < Data.UpdateHrEmployeesDate) return;
        Data.UpdateHrEmployeesDate = Now + OffersAfter;
        Data.HrEmployees.Clear();
        for (var i = 0; i < 5; i++) Data.HrEmployees.Add(People.Create(EmployeeCreator.Kinds[Random.Shared.Next(EmployeeCreator.Kinds.Length)]));
    }

    public void HireEmployee(IEmployee employee)
    {
        if (FreePlaces == 0 || !Data.HrEmployees.Remove(employee)) return;
        Data.Employees.Add(employee);
        OnIncomeChanged();
    }

    /// <summary>Several of a kind at once, for money.</summary>
    public void HireEmployees(Type kind, int count)
    {
        count = Math.Min(count, FreePlaces);
        if (count <= 0 || !Container.SoftCurrencyController.Spend(new BigInteger(People[kind].HirePrice) * 100 * count)) return;
        for (var i = 0; i < count; i++) Data.Employees.Add(People.Create(kind));
        OnIncomeChanged();
        ShowInterstitial("hire_employees");
    }

    public void FireEmployee(IEmployee employee)
    {
        if (Data.Employees.Remove(employee)) OnIncomeChanged();
    }

    // ---- films

    public void StartNewProject(CinemaProjectDto film, IReadOnlyList<IEmployee> crew, bool isBoosted)
    {
        if (Raid != null || !film.IsCoveredBy(crew) || !crew.All(Data.Employees.Contains)) return;
        Data.Projects.Add(new CinemaProject
        {
            Name = film.Name,
            Icon = film.Icon,
            StartDate = Now,
            EndDate = Now + film.TimeWith(crew, isBoosted),
            Payment = film.Profit,
            Employees = [.. crew]
        });
        foreach (var employee in crew)
        {
            employee.InProject = true;
            Data.Employees.Remove(employee);
        }
        Refresh();
        Container.WindowsManager.Close("CinemaNewProjectWindow");
        Container.WindowsManager.Close("CinemaNewProjectsWindow");
    }

    /// <summary>A ticket or a break makes the next film shorter.</summary>
    public void PayForBoost(Action effect) => Container.Shortcut.Take(AdPlace, "boost_cinema_project", effect);

    public void CompleteProjects(IReadOnlyList<CinemaProject> films)
    {
        var sum = BigInteger.Zero;
        foreach (var film in films.Where(film => film.CheckCompletion(Now)))
        {
            if (!Data.Projects.Remove(film)) continue;
            sum += film.Price;
            Release(film);
        }
        if (sum.IsZero) return;
        Container.SoftCurrencyController.Add(sum);
        Container.BusinessesController.RecordIncome(sum);
        Data.TotalIncome += sum;
        Refresh();
        UpdateAlert();
        ShowInterstitial("complete_projects");
    }

    /// <summary>Nothing is paid. A film that has ended meanwhile waits to be collected.</summary>
    public void CloseProject(CinemaProject film)
    {
        if (film.CheckCompletion(Now) || !Data.Projects.Remove(film)) return;
        Release(film);
        Refresh();
    }

    private void Release(CinemaProject film)
    {
        foreach (var employee in film.Employees) employee.InProject = false;
        Data.Employees.AddRange(film.Employees);
    }

    protected override void Show(CinemaView window) => window.Show(this);
}
