namespace App.Core.Businesses;

internal sealed class CinemaTemplates : ITemplates
{
    public void Register(TemplateList templates)
    {
        templates.Add("CinemaPanel", () => new CinemaPanel());
        templates.Add("CinemaProjectsInProgressWindow", () => new CinemaProjectsWindow("CinemaProjectsInProgressWindow", isFinished: false));
        templates.Add("CinemaProjectsCompleteWindow", () => new CinemaProjectsWindow("CinemaProjectsCompleteWindow", isFinished: true));
        templates.Add("EmployeeInfoWindow", () => new EmployeeInfoWindow("EmployeeInfoWindow", isOffer: false));
        templates.Add("CinemaHireEmployeeInfoWindow", () => new EmployeeInfoWindow("CinemaHireEmployeeInfoWindow", isOffer: true));
    }
}
