using System.Numerics;
using App.Core.UI.Utility;
using Common.Advertisement;
using SkiaSharp;

namespace App.Core.Businesses;

/// <summary>A film studio. Its staff costs money day and night; a finished film pays it all back when the player collects it.</summary>
[BusinessKind(FeatureName)]
public sealed partial class Cinema : Business<CinemaData, CinemaView>, IProjectedIncomeBusiness
{
    public const string FeatureName = "Cinema", Texts = "movie";
    private const string FilmsKey = "CinemaProjectsConfig";
    private const int FirstOffersAfter = 300, OffersAfter = 600, OffersCount = 5;

    /// <summary>The number of finished films that the player sees.</summary>
    private int m_FinishedCount;

    public override string Category => FeatureName;
    public override SKColor GetColor() => new(255, 174, 25);
    public override GradientColor GetGradientColor() => new(new(187, 208, 0), new(255, 111, 61));

    public CinemaProjectDto[] Films { get; private set; } = [];
    /// <summary>Choices that stand side by side; each can be bought again and again.</summary>
    public CinemaUpgradeDto[] Upgrades { get; private set; } = [];
    public EmployeeCreator People { get; private set; } = null!;

    public IReadOnlyList<IEmployee> Staff => Data.GetAllEmployees();
    public int FreePlaces => Data.Capacity - Staff.Count;
    public IEnumerable<CinemaProject> FinishedFilms => Data.Projects.Where(film => film.CheckCompletion(Now));
    public IEnumerable<CinemaProject> RunningFilms => Data.Projects.Where(film => !film.CheckCompletion(Now));
    public BigInteger GetProjectedIncome() => CinemaProject.PriceOf(Data.Projects.Where(film => film.CheckCompletion(Now)));

    public override BigInteger GetCapitalization() => Data.Capitalization;
    /// <summary>Share of forty places; the studio's house is complete with them.</summary>
    public override float Progress => Math.Clamp((Data.Capacity - CinemaData.FirstCapacity) / 35f, 0, 1);
    public override string LevelText => WithType(TranslationManager.Format("movie/state", Texts, FinishedFilms.Count(), RunningFilms.Count()));
    protected override BigInteger BaseIncome => -Staff.Aggregate(BigInteger.Zero, (sum, employee) => sum + new BigInteger(employee.Salary) * 100);
    /// <summary>Percent of the wages that the boosts pay.</summary>
    public BigInteger BoostShare => BaseIncome.IsZero ? 0 : 100 - GetIncome() * 100 / BaseIncome;
    protected override long UpgradeSeconds => Data.UpgradeEndDate - Data.StartUpgradeDate;
    protected override int AvailableCount => FinishedFilms.Count();

    protected override CinemaData MakeData(string companyType, string displayName) => new(companyType, displayName);

    /// <summary>What its first two films pay after how many minutes, and what the last one pays.</summary>
    public override IEnumerable<object> GetPromises(BusinessDto type, ConfigLoader configuration) =>
        configuration.LoadConfig<CinemaProjectsDto>(FilmsKey, out var dto) && dto.Projects is [var first, var second, .., var last]
            ? [first.Price, first.NoviceTime / 60, second.Price, second.NoviceTime / 60, last.Price]
            : [];

    protected override void Load()
    {
        var configuration = Container.ConfigLoader;
        if (!configuration.LoadConfig<CinemaProjectsDto>(FilmsKey, out var films)
            || !configuration.LoadConfig<CinemaUpgradesDto>("CinemaUpgradesConfig", out var upgrades)
            || !configuration.LoadConfig<CinemaEmployeesDto>("CinemaEmployeesConfig", out var employees)
            || !configuration.LoadConfig<CinemaEmployeeNamesDto>("CinemaEmployeeNamesConfig", out var names))
            throw new InvalidDataException("a film studio lacks films, places or people");
        (Films, Upgrades, People) = (films.Projects, upgrades.Upgrades, new EmployeeCreator(names, employees));
        if (Data.Capitalization.IsZero) Data.Capitalization = Type.Price;
        if (!Data.IsNewData) return;
        Data.Employees.AddRange([People.Create<NoviceActor>(3750, 15), People.Create<NoviceActor>(3750, 15), People.Create<ProductionDesigner>(30000, 20)]);
        (Data.UpdateHrEmployeesDate, Data.IsNewData) = (Now + FirstOffersAfter, false);
    }

    protected override void OnSecond(long now)
    {
        if (FinishedFilms.Count() != m_FinishedCount) Changed();
    }

    protected override void Changed()
    {
        m_FinishedCount = FinishedFilms.Count();
        base.Changed();
    }

    public override BigInteger GetOfflineIncome(long now, long last) => Boosts.GetOfflineIncome(BaseIncome, last, now);

    protected override void Show(CinemaView window) => window.Show(this);

    // ---- places

    protected override string SkipReason => "skip_upgrade";
    protected override bool CheckUpgradeComplete(long upgradeEnd, long now) => now > upgradeEnd;

    private void TryStartUpgrade(CinemaUpgradeDto upgrade)
    {
        if (IsUpgrading || !Container.SoftCurrencyController.Spend(upgrade.Price)) return;
        Data.Capitalization += upgrade.Price;
        (Data.StartUpgradeDate, Data.UpgradeEndDate, Data.UpgradeEmployeeCount) = (Now, Now + upgrade.Time, upgrade.Count);
        StartUpgrade();
    }

    protected override void CompleteUpgrade()
    {
        Data.UpgradeEndDate = 0;
        Data.Capacity += Data.UpgradeEmployeeCount;
        Container.AnalyticsEventsBusiness.SendItUpgrade(Data.UpgradeEmployeeCount, Data.Capacity);
    }

    // ---- staff

    public IReadOnlyList<IEmployee> StaffOf(Type kind) => [.. Staff.Where(employee => employee.GetType() == kind)];

    private void UpdateHrEmployees()
    {
        Data.UpdateHrEmployeesDate = Now + OffersAfter;
        Data.HrEmployees.Clear();
        for (var i = 0; i < OffersCount; i++) Data.HrEmployees.Add(People.CreateAny());
        Changed();
    }

    private void HireEmployee(IEmployee employee)
    {
        if (FreePlaces <= 0 || !Data.HrEmployees.Remove(employee)) return;
        Data.Employees.Add(employee);
        Container.WindowsManager.Close("CinemaHireEmployeeInfoWindow");
        Changed();
    }

    private void HireEmployees(HireEmployeesInfo info)
    {
        // Two taps can come in one frame.
        if (info.Count > FreePlaces || !Container.SoftCurrencyController.Spend(info.Price)) return;
        for (var i = 0; i < info.Count; i++) Data.Employees.Add(People.Create(info.Type));
        Container.WindowsManager.Close("CinemaQuickHiringWindow");
        Changed();
        ShowInterstitial("hire_employees");
    }

    private void FireEmployee(IEmployee employee)
    {
        if (!Data.Employees.Remove(employee)) return;
        Container.WindowsManager.Close("EmployeeInfoWindow");
        Changed();
    }

    // ---- films

    /// <summary>The free people cannot make the film, but could together with those who wait beside a finished one.</summary>
    public bool NeedsCrewOfFinished(CinemaProjectDto film) => !film.HasEnoughSpecialists(Data.Employees)
        && film.HasEnoughSpecialists([.. Data.Employees, .. FinishedFilms.SelectMany(finished => finished.Employees)]);

    private void StartNewProject(StartCinemaProjectInfo info)
    {
        if (info.SelectedEmployees.Except(Data.Employees).Any()) return;
        Data.Projects.Add(new CinemaProject
        {
            Name = info.Project.Name,
            Icon = info.Project.Icon,
            StartDate = Now,
            EndDate = Now + info.Time,
            Payment = info.Project.Profit,
            Employees = [.. info.SelectedEmployees]
        });
        foreach (var employee in info.SelectedEmployees)
        {
            employee.InProject = true;
            Data.Employees.Remove(employee);
        }
        Container.WindowsManager.Close("CinemaNewProjectWindow");
        Container.WindowsManager.Close("CinemaNewProjectsWindow");
        Changed();
    }

    private void BoostProject()
    {
        var window = Shared<CinemaNewProjectWindow>("CinemaNewProjectWindow");
        var prize = new Prize(CinemaLook.Poster(window.Project.Icon), LocalizeStub.Localize(window.Project.Name));
        Container.Shortcut.Take(AdPlace, "boost_cinema_project", prize, window.Boost);
    }

    private void CompleteProjects(IReadOnlyList<CinemaProject> films)
    {
        if (films.Count > 0) ShowInterstitial("complete_projects");
        foreach (var film in films.Where(Data.Projects.Remove))
        {
            Container.SoftCurrencyController.Add(film.Price);
            Container.BusinessesController.RecordIncome(film.Price);
            AddTotalIncome(film.Price);
            Release(film);
        }
        Changed();
    }

    /// <summary>Gives up a running film: nothing is paid. One that has ended meanwhile waits to be collected.</summary>
    private void CloseProject(CinemaProject film)
    {
        if (!film.CheckCompletion(Now) && Data.Projects.Remove(film)) Release(film);
        Container.WindowsManager.Close("CinemaProjectWindow");
        Changed();
    }

    private void Release(CinemaProject film)
    {
        foreach (var employee in film.Employees) employee.InProject = false;
        Data.Employees.AddRange(film.Employees);
    }
}
