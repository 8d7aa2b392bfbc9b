namespace App.Core.Businesses;

/// <summary>The windows of a studio: what they ask for, and how they open.</summary>
public sealed partial class Cinema
{
    protected override void Listen()
    {
        On<TryStartCinemaUpgradeSignal, Pair<CinemaUpgradeDto, IBusiness>>(upgrade => { if (upgrade.Value == this) TryStartUpgrade(upgrade.Key); });
        OnMine<TrySkipCinemaUpgradeSignal, IBusiness>(SkipUpgrade);

        OnMine<OpenHireEmployeesWindowSignal, IBusiness>(OpenOffersView);
        OnMine<UpdateOfferEmployeesSignal, IBusiness>(UpdateHrEmployees);
        OnMine<ClickCinemaOfferEmployeeSignal, EmployeeInfo>(info => OpenHireEmployeeView(info.Employee));
        OnMine<HireCinemaEmployeeSignal, EmployeeInfo>(info => HireEmployee(info.Employee));
        On<ShowEmployeesPanelSignal, Pair<Type, IBusiness>>(kind => { if (kind.Value == this) ShowEmployeesView(kind.Key); });
        OnMine<OpenFastHireEmployeesWindowSignal, HireEmployeesViewInfo>(info => OpenHireEmployeesView(info.EmployeeType));
        OnMine<HireCinemaEmployeesSignal, HireEmployeesInfo>(HireEmployees);
        OnMine<ClickEmployeeSignal, EmployeeInfo>(info => OpenEmployeeView(info.Employee));
        OnMine<CinemaFireEmployeeSignal, EmployeeInfo>(info => FireEmployee(info.Employee));

        OnMine<OpenNewProjectsWindowSignal, IBusiness>(OpenNewProjectsView);
        OnMine<OpenNewProjectWindowSignal, CinemaNewProjectInfo>(info => OpenCreateNewProjectView(info.Project));
        OnMine<OpenSelectCinemaEmployeeWindowSignal, SelectCinemaEmployeeInfo>(OpenSelectEmployeeView);
        OnMine<ConfirmSelectCinemaEmployeesSignal, SelectCinemaEmployeeInfo>(ConfirmSelectEmployees);
        OnMine<ClickBoostNewCinemaProjectSignal, IBusiness>(BoostProject);
        OnMine<StartCinemaProjectSignal, StartCinemaProjectInfo>(StartNewProject);

        OnMine<OpenInProgressProjectsWindowSignal, IBusiness>(OpenInProgressProjectsView);
        OnMine<OpenCinemaProjectSignal, OpenCinemaProjectInfo>(info => OpenProjectInfoView(info.Project));
        OnMine<CloseCinemaProjectSignal, CloseCinemaProjectInfo>(info => CloseProject(info.Project));
        OnMine<OpenCompleteProjectsWindowSignal, IBusiness>(OpenCompleteProjectsView);
        OnMine<CompleteCinemaProjectsSignal, CinemaCompleteProjectInfo>(info => CompleteProjects(info.Projects));
    }

    private void OpenOffersView() => Open<CinemaOffersWindow>("CinemaOffersWindow", window => window.Prepare(this));
    private void OpenHireEmployeeView(IEmployee employee) => Open<EmployeeInfoWindow>("CinemaHireEmployeeInfoWindow", window => window.Prepare(this, employee));
    private void OpenHireEmployeesView(Type kind) => Open<CinemaQuickHiringWindow>("CinemaQuickHiringWindow", window => window.Prepare(this, kind));
    private void ShowEmployeesView(Type kind) => Open<EmployeesWindow>("EmployeesWindow", window => window.Prepare(this, kind));
    private void OpenEmployeeView(IEmployee employee) => Open<EmployeeInfoWindow>("EmployeeInfoWindow", window => window.Prepare(this, employee));

    private void OpenNewProjectsView() => Open<CinemaNewProjectsWindow>("CinemaNewProjectsWindow", window => window.Prepare(this));
    private void OpenCreateNewProjectView(CinemaProjectDto film) =>
        Open<CinemaNewProjectWindow>("CinemaNewProjectWindow", window => window.Prepare(this, film));
    private void OpenSelectEmployeeView(SelectCinemaEmployeeInfo info) =>
        Open<SelectCinemaEmployeeWindow>("SelectCinemaEmployeeWindow", window => window.Prepare(info));
    private void OpenInProgressProjectsView() => Open<CinemaProjectsWindow>("CinemaProjectsInProgressWindow", window => window.Prepare(this));
    private void OpenCompleteProjectsView() => Open<CinemaProjectsWindow>("CinemaProjectsCompleteWindow", window => window.Prepare(this));
    private void OpenProjectInfoView(CinemaProject film) => Open<CinemaProjectWindow>("CinemaProjectWindow", window => window.Prepare(this, film));

    private void ConfirmSelectEmployees(SelectCinemaEmployeeInfo info)
    {
        Container.WindowsManager.Close("SelectCinemaEmployeeWindow");
        Shared<CinemaNewProjectWindow>("CinemaNewProjectWindow").SetSelectedEmployees(info.SelectedEmployees);
    }

    private void Open<T>(string key, Action<T> prepare) where T : StudioWindow
    {
        var window = Shared<T>(key);
        prepare(window);
        window.Open(window.UpdateInterface);
    }

    /// <summary>Those that count down before the player's eyes.</summary>
    private IEnumerable<StudioWindow> WindowsWithTime =>
        new[] { "CinemaOffersWindow", "CinemaProjectsInProgressWindow", "CinemaProjectWindow" }
            .Select(FindOpen<StudioWindow>).OfType<StudioWindow>().Where(window => window.Studio == this);
}
