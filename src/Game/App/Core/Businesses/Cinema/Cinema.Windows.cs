namespace App.Core.Businesses;

/// <summary>Windows of the studio: what their buttons ask for, and how they open.</summary>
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

    private void OpenOffersView() => Open<CinemaOffersWindow>("CinemaOffersWindow", window => window.Prepare());
    private void OpenHireEmployeeView(IEmployee employee) => Open<EmployeeInfoWindow>("CinemaHireEmployeeInfoWindow", window => window.Prepare(employee));
    private void OpenHireEmployeesView(Type kind) => Open<CinemaQuickHiringWindow>("CinemaQuickHiringWindow", window => window.Prepare(kind));
    private void ShowEmployeesView(Type kind) => Open<EmployeesWindow>("EmployeesWindow", window => window.Prepare(kind));
    private void OpenEmployeeView(IEmployee employee) => Open<EmployeeInfoWindow>("EmployeeInfoWindow", window => window.Prepare(employee));

    private void OpenNewProjectsView() => Open<CinemaNewProjectsWindow>("CinemaNewProjectsWindow");
    private void OpenCreateNewProjectView(CinemaProjectDto film) => Open<CinemaNewProjectWindow>("CinemaNewProjectWindow", window => window.Prepare(film));
    private void OpenSelectEmployeeView(SelectCinemaEmployeeInfo info) =>
        Open<SelectCinemaEmployeeWindow>("SelectCinemaEmployeeWindow", window => window.Prepare(info));
    private void OpenInProgressProjectsView() => Open<CinemaProjectsWindow>("CinemaProjectsInProgressWindow");
    private void OpenCompleteProjectsView() => Open<CinemaProjectsWindow>("CinemaProjectsCompleteWindow");
    private void OpenProjectInfoView(CinemaProject film) => Open<CinemaProjectWindow>("CinemaProjectWindow", window => window.Prepare(film));

    private void ConfirmSelectEmployees(SelectCinemaEmployeeInfo info)
    {
        Container.WindowsManager.Close("SelectCinemaEmployeeWindow");
        Shared<CinemaNewProjectWindow>("CinemaNewProjectWindow").SetSelectedEmployees(info.SelectedEmployees);
    }
}
