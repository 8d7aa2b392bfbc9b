/*
 * Shows one person in detail with a single main button, which hires or dismisses depending on
 * isOffer. That flag is fixed in the constructor and decides the button, the signal and the text
 * of the hindrance. Prepare fills in the person and decides whether the button may be used; the
 * tap only sends a signal with the business and the person.
 */
using System.Numerics;
using Material.Icons;

namespace App.Core.Businesses;

/// <summary>One person: to be hired, or to be dismissed.</summary>
public sealed class EmployeeInfoWindow : FurtherWindow<Cinema>
{
    private readonly bool m_IsOffer;
    private readonly Text m_Name, m_Kind, m_Skill, m_Salary;
    private readonly Node m_Hindrance;
    private readonly Image m_Icon;
    private readonly Button m_Main;
    /// <summary>
    /// Null until the first Prepare; a tap before that does nothing.
    /// </summary>
    private IEmployee? m_Employee;

    public EmployeeInfoWindow(string name, bool isOffer)
    {
        m_IsOffer = isOffer;
        Kit.Page(Node.Named(name), Look.Violet,
            Kit.Title(Kit.Text(out m_Name, Look.Title), Kit.Text(out m_Kind, Look.Body)),
            out var close,
            Kit.Picture(out m_Icon, null, 1334),
            Kit.Row(24,
                Kit.Told(Kit.Text(Look.Label).Says(Cinema.Texts, "movie/skill"), out m_Skill, Look.Title),
                Kit.Told(Kit.Text(Look.Label).Says(Cinema.Texts, "movie/wages"), out m_Salary, Look.Title)),
            Kit.Paragraph(Look.Heading.In(Look.Gold)).Says(Cinema.Texts, isOffer ? "movie/no_place" : "movie/in_film").As(out m_Hindrance));
        // Both branches assign m_Main, so the code below treats the two uses alike. Hiring stands
        // in the footer, dismissal over the picture.
        if (isOffer) Node.Add(Kit.Footer(Kit.Button(out m_Main, ButtonStyle.Buy with { Height = 210 }).Named("Hire").Says(Cinema.Texts, "movie/hire")));
        else m_Icon.Node.Add(Kit.OverPicture(Kit.GiveAway(out m_Main, MaterialIconKind.AccountRemove).Named("Fire").Says(Cinema.Texts, "movie/fire")));
        close.OnClick.ReplaceAll(Close);
        m_Main.OnClick.ReplaceAll(() =>
        {
            if (m_Employee is not { } employee) return;
            var info = new EmployeeInfo(Business, employee);
            if (isOffer) EventManagerWithContextClean.Trigger<HireCinemaEmployeeSignal, EmployeeInfo>(info);
            else EventManagerWithContextClean.Trigger<CinemaFireEmployeeSignal, EmployeeInfo>(info);
        });
    }

    public void Prepare(IEmployee employee)
    {
        m_Employee = employee;
        m_Icon.Sprite = new StageSprite(CinemaLook.Person(employee), CinemaLook.Light(employee));
        (m_Name.Content, m_Kind.Content) = (CinemaLook.Name(employee), CinemaLook.KindName(employee.GetType()));
        (m_Skill.Content, m_Salary.Content) = ($"{employee.Skill}", Money.Format(new BigInteger(employee.Salary) * 100));
        // An offer needs a free place, a member of staff must not be working on a film. This is
        // read once, so Prepare has to be called again after either changes.
        m_Main.Interactable = m_IsOffer ? Business.FreePlaces > 0 : !employee.InProject;
        // Shown exactly when the button is off; its text was chosen by the same flag and so names
        // the matching reason.
        m_Hindrance.SetActive(!m_Main.Interactable);
    }
}
