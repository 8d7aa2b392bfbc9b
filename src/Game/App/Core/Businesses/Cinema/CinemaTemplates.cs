namespace App.Core.Businesses;

internal sealed class CinemaTemplates : ITemplates
{
    public void Register(TemplateList templates)
    {
        templates.Add("CinemaPanel", () => new CinemaPanel());
        templates.Add("CinemaView", () => new CinemaView());
        templates.Add("CinemaNewProjectsWindow", () => new CinemaNewProjectsWindow());
        templates.Add("CinemaNewProjectWindow", () => new CinemaNewProjectWindow());
        templates.Add("SelectCinemaEmployeeWindow", () => new SelectCinemaEmployeeWindow());
        templates.Add("CinemaProjectsInProgressWindow", () => new CinemaProjectsWindow("CinemaProjectsInProgressWindow", isFinished: false));
        templates.Add("CinemaProjectsCompleteWindow", () => new CinemaProjectsWindow("CinemaProjectsCompleteWindow", isFinished: true));
        templates.Add("CinemaProjectWindow", () => new CinemaProjectWindow());
        templates.Add("EmployeesWindow", () => new EmployeesWindow());
        templates.Add("EmployeeInfoWindow", () => new EmployeeInfoWindow("EmployeeInfoWindow", isOffer: false));
        templates.Add("CinemaHireEmployeeInfoWindow", () => new EmployeeInfoWindow("CinemaHireEmployeeInfoWindow", isOffer: true));
        templates.Add("CinemaOffersWindow", () => new CinemaOffersWindow());
        templates.Add("CinemaQuickHiringWindow", () => new CinemaQuickHiringWindow());
    }
}
