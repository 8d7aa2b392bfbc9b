namespace App.Core.Businesses;

/// <summary>The windows of a studio. All studios share them; each shows the one that opened it.</summary>
public sealed partial class Cinema
{
    public void OpenNewProjects()
    {
        var window = Shared<CinemaNewProjectsWindow>("CinemaNewProjectsWindow", view => view.Init(Films));
        window.Prepare(this);
        window.Open(window.UpdateInterface);
    }

    public void OpenNewProject(CinemaProjectDto film)
    {
        var window = Shared<CinemaNewProjectWindow>("CinemaNewProjectWindow");
        window.Prepare(this, film);
        window.Open(window.UpdateInterface);
    }

    /// <summary>Who of that category goes into the crew; `chosen` comes back changed.</summary>
    public void OpenSelectEmployees(CinemaProjectDto film, CinemaEmployeeCategory category, List<IEmployee> chosen)
    {
        var window = Shared<SelectCinemaEmployeeWindow>("SelectCinemaEmployeeWindow");
        window.Prepare(this, film, category, chosen);
        window.Open();
    }

    public void OpenInProgressProjects() => OpenProjects("CinemaProjectsInProgressWindow");
    public void OpenCompleteProjects() => OpenProjects("CinemaProjectsCompleteWindow");

    private void OpenProjects(string key)
    {
        var window = Shared<CinemaProjectsWindow>(key);
        window.Prepare(this);
        window.Open(window.UpdateInterface);
    }

    public void OpenProjectInfo(CinemaProject film)
    {
        var popup = Shared<CinemaProjectWindow>("CinemaProjectWindow", isPopup: true);
        popup.Prepare(this, film);
        popup.Open();
    }

    public void OpenOffers()
    {
        var window = Shared<CinemaOffersWindow>("CinemaOffersWindow");
        window.Prepare(this);
        window.Open(window.UpdateInterface);
    }

    public void OpenEmployees(Type kind)
    {
        var window = Shared<EmployeesWindow>("EmployeesWindow");
        window.Prepare(this, kind);
        window.Open(window.UpdateInterface);
    }

    public void OpenEmployee(IEmployee employee)
    {
        var popup = Shared<EmployeeInfoWindow>("EmployeeInfoWindow", isPopup: true);
        popup.Prepare(this, employee);
        popup.Open();
    }

    public void OpenQuickHiring(Type kind)
    {
        var popup = Shared<CinemaQuickHiringWindow>("CinemaQuickHiringWindow", isPopup: true);
        popup.Prepare(this, kind);
        popup.Open();
    }

    /// <summary>While the player chooses the crew.</summary>
    protected override void OnRaidChanged()
    {
        if (FindOpen<CinemaNewProjectWindow>("CinemaNewProjectWindow") is { } film && film.Studio == this) film.UpdateInterface();
    }

    /// <summary>Times run on while the player looks.</summary>
    private void ShowSeconds()
    {
        if (FindOpen<CinemaOffersWindow>("CinemaOffersWindow") is { } offers && offers.Studio == this) offers.ShowTime();
        foreach (var key in new[] { "CinemaProjectsInProgressWindow", "CinemaProjectsCompleteWindow" })
            if (FindOpen<CinemaProjectsWindow>(key) is { } films && films.Studio == this) films.UpdateInterface();
    }
}
