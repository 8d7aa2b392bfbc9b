namespace App.Core.Businesses;

/// <summary>What the windows of the studio ask for, and how they open.</summary>
public sealed partial class Cinema
{
    private static readonly string[] s_windows =
    [
        "CinemaNewProjectsWindow", "CinemaNewProjectWindow", "CinemaProjectsInProgressWindow", "CinemaProjectsCompleteWindow", "CinemaProjectWindow",
        "CinemaOffersWindow", "EmployeesWindow"
    ];

    protected override void Listen()
    {
        OnMine<OpenNewProjectsWindowSignal, IBusiness>(() => Open<CinemaNewProjectsWindow>("CinemaNewProjectsWindow", window => window.Prepare(this)));
        OnMine<OpenInProgressProjectsWindowSignal, IBusiness>(
            () => Open<CinemaProjectsWindow>("CinemaProjectsInProgressWindow", window => window.Prepare(this)));
        OnMine<OpenCompleteProjectsWindowSignal, IBusiness>(() => Open<CinemaProjectsWindow>("CinemaProjectsCompleteWindow", window => window.Prepare(this)));
        OnMine<OpenHireEmployeesWindowSignal, IBusiness>(() => Open<CinemaOffersWindow>("CinemaOffersWindow", window => window.Prepare(this)));
        On<ShowEmployeesPanelSignal, Pair<Type, IBusiness>>(kind =>
        {
            if (kind.Value == this) Open<EmployeesWindow>("EmployeesWindow", window => window.Prepare(this, kind.Key));
        });
        On<TryStartCinemaUpgradeSignal, Pair<CinemaUpgradeDto, IBusiness>>(upgrade => { if (upgrade.Value == this) TryStartUpgrade(upgrade.Key); });
        OnMine<TrySkipCinemaUpgradeSignal, IBusiness>(SkipUpgrade);

        OnMine<OpenNewProjectWindowSignal, CinemaNewProjectInfo>(info => OpenNewFilm(info.Project));
        OnMine<OpenSelectCinemaEmployeeWindowSignal, SelectCinemaEmployeeInfo>(
            info => Open<SelectCinemaEmployeeWindow>("SelectCinemaEmployeeWindow", window => window.Prepare(info)));
        OnMine<ConfirmSelectCinemaEmployeesSignal, SelectCinemaEmployeeInfo>(info =>
        {
            Container.WindowsManager.Close("SelectCinemaEmployeeWindow");
            NewProjectWindow.SetSelectedEmployees(info.SelectedEmployees);
        });
        OnMine<ClickBoostNewCinemaProjectSignal, IBusiness>(BoostProject);
        OnMine<StartCinemaProjectSignal, StartCinemaProjectInfo>(StartNewProject);

        OnMine<OpenCinemaProjectSignal, OpenCinemaProjectInfo>(
            info => Open<CinemaProjectWindow>("CinemaProjectWindow", window => window.Prepare(this, info.Project)));
        OnMine<CloseCinemaProjectSignal, CloseCinemaProjectInfo>(info => CloseProject(info.Project));
        OnMine<CompleteCinemaProjectsSignal, CinemaCompleteProjectInfo>(info => CompleteProjects(info.Projects));

        OnMine<UpdateOfferEmployeesSignal, IBusiness>(UpdateHrEmployees);
        OnMine<ClickCinemaOfferEmployeeSignal, EmployeeInfo>(info => OpenPerson("CinemaHireEmployeeInfoWindow", info.Employee));
        OnMine<HireCinemaEmployeeSignal, EmployeeInfo>(info => HireEmployee(info.Employee));
        OnMine<ClickEmployeeSignal, EmployeeInfo>(info => OpenPerson("EmployeeInfoWindow", info.Employee));
        OnMine<CinemaFireEmployeeSignal, EmployeeInfo>(info => FireEmployee(info.Employee));
        OnMine<OpenFastHireEmployeesWindowSignal, HireEmployeesViewInfo>(
            info => Open<CinemaQuickHiringWindow>("CinemaQuickHiringWindow", window => window.Prepare(this, info.EmployeeType)));
        OnMine<HireCinemaEmployeesSignal, HireEmployeesInfo>(HireEmployees);
    }

    private void OpenNewFilm(CinemaProjectDto film) => Open<CinemaNewProjectWindow>("CinemaNewProjectWindow", window => window.Prepare(this, film));
    private void OpenPerson(string key, IEmployee employee) => Open<EmployeeInfoWindow>(key, window => window.Prepare(this, employee));

    private void Open<T>(string key, Action<T> prepare) where T : StudioWindow
    {
        var window = Shared<T>(key);
        prepare(window);
        window.Open(window.UpdateInterface);
    }

    private CinemaNewProjectWindow NewProjectWindow => Shared<CinemaNewProjectWindow>("CinemaNewProjectWindow");
    /// <summary>Those that can be seen and show this studio.</summary>
    private IEnumerable<StudioWindow> OpenWindows => s_windows.Select(FindOpen<StudioWindow>).OfType<StudioWindow>().Where(window => window.Studio == this);

    protected override void Changed()
    {
        base.Changed();
        foreach (var window in OpenWindows) window.UpdateInterface();
    }
}
