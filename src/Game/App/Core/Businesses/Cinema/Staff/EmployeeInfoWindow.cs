using System.Numerics;

namespace App.Core.Businesses;

/// <summary>One person: to be hired, or to be dismissed.</summary>
public sealed class EmployeeInfoWindow : StudioWindow
{
    private readonly bool m_IsOffer;
    private readonly Text m_Name, m_Kind, m_Skill, m_Salary, m_Why;
    private readonly Image m_Icon;
    private readonly Button m_Main;
    private IEmployee? m_Employee;

    public EmployeeInfoWindow(string name, bool isOffer)
    {
        m_IsOffer = isOffer;
        Kit.Window(Node.Named(name),
            Kit.Title(Kit.Text(out m_Name, Look.Title), Kit.Text(out m_Kind, Look.Body)),
            out var close,
            Kit.Row(0, Align.Center, Kit.Picture(out m_Icon, null, 760)),
            Kit.Row(24,
                Kit.Told(Kit.Text(Look.Label).Says(Cinema.Texts, "movie/skill"), out m_Skill),
                Kit.Told(Kit.Text(Look.Label).Says(Cinema.Texts, "movie/wages"), out m_Salary)),
            Kit.Paragraph(out m_Why, Look.Label.In(Look.Gold)),
            Kit.Button(out m_Main, isOffer ? ButtonStyle.Buy : ButtonStyle.Danger)
                .Named(isOffer ? "Hire" : "Fire")
                .Says(Cinema.Texts, isOffer ? "movie/hire" : "movie/fire"));
        close.OnClick.Set(Close);
        m_Main.OnClick.Set(() =>
        {
            if (m_Employee is not { } employee) return;
            m_Employee = null;
            var info = new EmployeeInfo(Studio, employee);
            if (isOffer) EventManagerWithContextClean.Trigger<HireCinemaEmployeeSignal, EmployeeInfo>(info);
            else EventManagerWithContextClean.Trigger<CinemaFireEmployeeSignal, EmployeeInfo>(info);
        });
    }

    public void Prepare(Cinema studio, IEmployee employee)
    {
        (Studio, m_Employee) = (studio, employee);
        m_Icon.Sprite = new StageSprite(CinemaLook.Person(employee), CinemaLook.Light(employee));
        (m_Name.Content, m_Kind.Content) = (CinemaLook.Name(employee), CinemaLook.KindName(employee.GetType()));
        (m_Skill.Content, m_Salary.Content) = ($"{employee.Skill}", Money.FormatWithStrip(new BigInteger(employee.Salary) * 100));
        var why = employee.InProject ? "movie/in_film" : m_IsOffer && studio.FreePlaces == 0 ? "movie/full" : null;
        m_Main.Interactable = why == null;
        m_Why.Node.SetActive(why != null);
        if (why != null) m_Why.Content = TranslationManager.TranslateRaw(why, Cinema.Texts);
    }
}
