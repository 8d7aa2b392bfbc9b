using System.Numerics;
using App.Core.UI;
using App.Core.UI.Utility;
using Common.Advertisement;
using SkiaSharp;

namespace App.Core.Businesses;

/// <summary>The crew costs money day and night; a finished film pays it all back, when the player collects it.</summary>
[BusinessKind(FeatureName)]
public sealed partial class Cinema : Business<CinemaData, CinemaView>, IProjectedIncomeBusiness
{
    public const string FeatureName = "Cinema", Texts = "movie";
    private const int OffersAfter = 600;

    private long m_UpgradeTime;
    private (int All, int Finished, string Time, int Progress) m_Seen;

    public override string Category => FeatureName;
    public override SKColor GetColor() => new(255, 174, 25);
    public override GradientColor GetGradientColor() => new(new(187, 208, 0), new(255, 111, 61));

    public CinemaProjectDto[] Films { get; private set; } = [];
    private CinemaUpgradeDto[] m_Upgrades = [];
    /// <summary>More places, as they are for sale now: the first ones of a size are cheap.</summary>
    public IReadOnlyList<CinemaUpgradeDto> Upgrades =>
        [.. m_Upgrades.Where(upgrade => Data.Capacity < upgrade.MaxCapacity).DistinctBy(upgrade => upgrade.Count)];
    public EmployeeCreator People { get; private set; } = null!;

    public IReadOnlyList<IEmployee> Staff => Data.GetAllEmployees();
    public int FreePlaces => Math.Max(0, Data.Capacity - Staff.Count);
    public IEnumerable<CinemaProject> FinishedFilms => Data.Projects.Where(film => film.CheckCompletion(Now));
    public IEnumerable<CinemaProject> RunningFilms => Data.Projects.Where(film => !film.CheckCompletion(Now));
    /// <summary>The last one in the list for which there are enough free people.</summary>
    public CinemaProjectDto? BestFilm => Films.LastOrDefault(film => film.HasEnoughSpecialists(Data.Employees));
    /// <summary>The first one that the whole staff could not make yet.</summary>
    public CinemaProjectDto NextFilm => Films.FirstOrDefault(film => !film.HasEnoughSpecialists(Staff)) ?? Films[^1];
    /// <summary>Of all that is being made.</summary>
    public BigInteger ComingIncome => RunningFilms.Aggregate(BigInteger.Zero, (sum, film) => sum + film.Price);
    public BigInteger GetProjectedIncome() => FinishedFilms.Aggregate(BigInteger.Zero, (sum, film) => sum + film.Price);

    public override BigInteger GetCapitalization() => Data.Capitalization;
    /// <summary>From the first places to forty.</summary>
    public override float Progress => Math.Clamp((Data.Capacity - CinemaData.FirstCapacity) / 35f, 0, 1);
    public override string LevelText => WithType(TranslationManager.Format("movie/state", Texts, FinishedFilms.Count(), RunningFilms.Count()));
    protected override BigInteger BaseIncome => -Staff.Aggregate(BigInteger.Zero, (sum, employee) => sum + new BigInteger(employee.Salary) * 100);
    protected override long UpgradeSeconds => IsUpgrading ? Data.UpgradeEndDate - Data.StartUpgradeDate : m_UpgradeTime;
    protected override int AvailableCount => FinishedFilms.Count();
    /// <summary>In seconds, with the crew that is proposed for it.</summary>
    public long TimeOf(CinemaProjectDto film) => TimeOf(film, film.ChooseCrew(Data.Employees));
    /// <summary>In seconds, with a boost that was paid for.</summary>
    public long TimeOf(CinemaProjectDto film, IEnumerable<IEmployee> crew) => film.CalculateProjectTime(crew, IsBoosted(film));
    public bool IsBoosted(CinemaProjectDto film) => Data.BoostedFilms.Contains(film.Name);
    /// <summary>Of those that are being made.</summary>
    public CinemaProject? NextReady => RunningFilms.MinBy(film => film.EndDate);
    public string TimeToNextFilm => NextReady is { } next ? TimeText.AtMost(next.EndDate - Now) : "";

    protected override CinemaData MakeData(string companyType, string displayName) => new(companyType, displayName);

    protected override void Load()
    {
        var configuration = Container.ConfigLoader;
        if (!configuration.LoadConfig<CinemaProjectsDto>("CinemaProjectsConfig", out var films)
            || !configuration.LoadConfig<CinemaUpgradesDto>("CinemaUpgradesConfig", out var upgrades)
            || !configuration.LoadConfig<CinemaEmployeesDto>("CinemaEmployeesConfig", out var employees)
            || !configuration.LoadConfig<CinemaEmployeeNamesDto>("CinemaEmployeeNamesConfig", out var names))
            throw new InvalidDataException("a film studio lacks films, places or people");
        (Films, m_Upgrades, People) = (films.Projects, upgrades.Upgrades, new EmployeeCreator(names, employees));
        if (Data.Capitalization.IsZero) Data.Capitalization = Type.Price;
        Data.Capacity = Math.Max(Data.Capacity, CinemaData.FirstCapacity);
        if (!Data.IsNewData) return;
        Data.Employees.AddRange(
            [People.Create(typeof(NoviceActor), 3750, 15), People.Create(typeof(NoviceActor), 3750, 15), People.Create(typeof(ProductionDesigner), 30000, 20)]);
        (Data.UpdateHrEmployeesDate, Data.IsNewData) = (Now, false);
    }

    protected override string SkipReason => "skip_upgrade";

    protected override void OnSecond(long now)
    {
        if (Data.HrEmployees.Count == 0) UpdateHrEmployees();
        foreach (var window in OpenWindows) window.SecondUpdate();
        var films = (Data.Projects.Count, FinishedFilms.Count(), TimeToNextFilm, BusinessCard.StepOf(NextReady?.ProgressAt(now)));
        if (films == m_Seen) return;
        m_Seen = films;
        Changed();
    }

    // ---- places

    private void TryStartUpgrade(CinemaUpgradeDto upgrade)
    {
        if (IsUpgrading || !Upgrades.Contains(upgrade) || !Container.SoftCurrencyController.Spend(upgrade.Price)) return;
        Data.Capitalization += upgrade.Price;
        (Data.StartUpgradeDate, Data.UpgradeEmployeeCount, m_UpgradeTime) = (Now, upgrade.Count, upgrade.Time);
        StartUpgrade();
    }

    protected override void CompleteUpgrade()
    {
        Data.Capacity = (int)Math.Min(int.MaxValue, (long)Data.Capacity + Data.UpgradeEmployeeCount);
        Container.AnalyticsEventsBusiness.SendItUpgrade(Data.UpgradeEmployeeCount, Data.Capacity);
    }

    // ---- staff

    public IReadOnlyList<IEmployee> StaffOf(Type kind) => [.. Staff.Where(employee => employee.GetType() == kind)];

    /// <summary>Five others who would like to be hired. They come by themselves when nobody is left.</summary>
    private void UpdateHrEmployees()
    {
        if (Now < Data.UpdateHrEmployeesDate) return;
        Data.UpdateHrEmployeesDate = Now + OffersAfter;
        Data.HrEmployees.Clear();
        for (var i = 0; i < 5; i++) Data.HrEmployees.Add(People.CreateAny());
        Changed();
    }

    private void HireEmployee(IEmployee employee)
    {
        if (FreePlaces == 0 || !Data.HrEmployees.Remove(employee)) return;
        Data.Employees.Add(employee);
        Changed();
        Container.WindowsManager.Close("CinemaHireEmployeeInfoWindow");
    }

    /// <summary>Several of a kind at once, for money.</summary>
    private void HireEmployees(HireEmployeesInfo info)
    {
        if (info.Count <= 0 || info.Count > FreePlaces || !Container.SoftCurrencyController.Spend(info.Price)) return;
        for (var i = 0; i < info.Count; i++) Data.Employees.Add(People.Create(info.Type));
        Changed();
        Container.WindowsManager.Close("CinemaQuickHiringWindow");
        ShowInterstitial("hire_employees");
    }

    private void FireEmployee(IEmployee employee)
    {
        if (!Data.Employees.Remove(employee)) return;
        Changed();
        Container.WindowsManager.Close("EmployeeInfoWindow");
    }

    // ---- films

    private void StartNewProject(StartCinemaProjectInfo info)
    {
        var (film, crew) = (info.Project, info.SelectedEmployees);
        if (Raid != null || !film.HasEnoughSpecialists(crew) || !crew.All(Data.Employees.Contains)) return;
        Data.Projects.Add(new CinemaProject
        {
            Name = film.Name,
            Icon = film.Icon,
            StartDate = Now,
            EndDate = Now + info.Time,
            Payment = film.Profit,
            Employees = [.. crew]
        });
        Data.BoostedFilms.Remove(film.Name);
        foreach (var employee in crew)
        {
            employee.InProject = true;
            Data.Employees.Remove(employee);
        }
        Changed();
        Container.WindowsManager.Close("CinemaNewProjectWindow");
        Container.WindowsManager.Close("CinemaNewProjectsWindow");
        Container.WindowsManager.Close("CinemaProjectsCompleteWindow");
    }

    /// <summary>A ticket or a break makes the next film shorter.</summary>
    private void BoostProject()
    {
        var film = NewProjectWindow.Project;
        var prize = new Prize(CinemaLook.Poster(film.Icon), LocalizeStub.Localize(film.Name));
        Container.Shortcut.Take(AdPlace, "boost_cinema_project", prize, () =>
        {
            Data.BoostedFilms.Add(film.Name);
            Changed();
        });
    }

    public void CollectAll() => CompleteProjects([.. FinishedFilms]);

    private void CompleteProjects(IReadOnlyList<CinemaProject> films)
    {
        CinemaProject[] collected = [.. films.Where(film => film.CheckCompletion(Now) && Data.Projects.Remove(film))];
        if (collected.Length == 0) return;
        var sum = collected.Aggregate(BigInteger.Zero, (sum, film) => sum + film.Price);
        foreach (var film in collected) Release(film);
        Container.SoftCurrencyController.Add(sum);
        Container.BusinessesController.RecordIncome(sum);
        // In an older file only the income tells that there were films.
        var isFirst = !Data.HadPremiere && Data.TotalIncome <= 0;
        Data.HadPremiere = true;
        Data.TotalIncome += sum;
        Changed();
        // Nothing is left to see there.
        if (!FinishedFilms.Any()) Container.WindowsManager.Close("CinemaProjectsCompleteWindow");
        if (isFirst) Shared<CinemaPremiereWindow>("CinemaPremiereWindow", isPopup: true).Celebrate(collected[0], sum, NextFilm);
        else if (SeenPlace is { } place) Celebration.LargeWithCoins(place);
        ShowInterstitial("complete_projects");
    }

    /// <summary>Nothing is paid. A film that has ended meanwhile waits to be collected.</summary>
    private void CloseProject(CinemaProject film)
    {
        if (!film.CheckCompletion(Now) && Data.Projects.Remove(film))
        {
            Release(film);
            Changed();
        }
        Container.WindowsManager.Close("CinemaProjectWindow");
    }

    private void Release(CinemaProject film)
    {
        foreach (var employee in film.Employees) employee.InProject = false;
        Data.Employees.AddRange(film.Employees);
    }

    protected override void Show(CinemaView window) => window.Show(this);
}
