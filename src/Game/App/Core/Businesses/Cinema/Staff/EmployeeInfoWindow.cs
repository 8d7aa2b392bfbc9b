namespace App.Core.Businesses;

/// <summary>One person: to be hired, or to be dismissed.</summary>
public sealed class EmployeeInfoWindow : WindowView
{
    private readonly Text m_Name, m_Kind, m_Skill, m_Salary, m_Why;
    private readonly Image m_Icon;
    private readonly Button m_Hire, m_Fire;
    private Cinema m_Studio = null!;
    private IEmployee? m_Employee;

    public EmployeeInfoWindow()
    {
        Kit.Window(Node.Named("EmployeeInfoWindow"),
            Kit.Title(Kit.Text(out m_Name, Look.Title), Kit.Text(out m_Kind, Look.Body)),
            out var close,
            Kit.Row(0, Align.Center, Kit.Picture(out m_Icon, null, 760)),
            Kit.Row(24,
                Kit.Told(Kit.Text(Look.Label).Says(Cinema.Texts, "movie/skill"), out m_Skill),
                Kit.Told(Kit.Text(Look.Label).Says(Cinema.Texts, "movie/wages"), out m_Salary)),
            Kit.Paragraph(out m_Why, Look.Label.In(Look.Gold)),
            Kit.Button(out m_Hire, ButtonStyle.Buy).Named("Hire").Says(Cinema.Texts, "movie/hire"),
            Kit.Button(out m_Fire, ButtonStyle.Danger).Named("Fire").Says(Cinema.Texts, "movie/fire"));
        close.OnClick.Set(Close);
        m_Hire.OnClick.Set(() => Do(m_Studio.HireEmployee));
        m_Fire.OnClick.Set(() => Do(m_Studio.FireEmployee));
    }

    public void Prepare(Cinema studio, IEmployee employee)
    {
        (m_Studio, m_Employee) = (studio, employee);
        m_Icon.Sprite = new StageSprite(CinemaLook.Person(employee), CinemaLook.Light(employee));
        (m_Name.Content, m_Kind.Content) = (CinemaLook.Name(employee), CinemaLook.KindName(employee.GetType()));
        (m_Skill.Content, m_Salary.Content) = ($"{employee.Skill}", CinemaLook.Money.FormatWithStrip(employee.Salary * 100));
        var isOffer = studio.Data.HrEmployees.Contains(employee);
        m_Hire.Node.SetActive(isOffer);
        m_Hire.Interactable = studio.FreePlaces > 0;
        m_Fire.Node.SetActive(!isOffer);
        m_Fire.Interactable = !employee.InProject;
        var why = employee.InProject ? "movie/in_film" : isOffer && studio.FreePlaces == 0 ? "movie/full" : null;
        m_Why.Node.SetActive(why != null);
        if (why != null) m_Why.Content = TranslationManager.TranslateRaw(why, Cinema.Texts);
    }

    private void Do(Action<IEmployee> action)
    {
        if (m_Employee is not { } employee) return;
        m_Employee = null;
        action(employee);
        Close();
    }
}
