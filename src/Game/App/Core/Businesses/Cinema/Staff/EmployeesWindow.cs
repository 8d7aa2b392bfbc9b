/*
 * Lists the staff of one kind and leads on to a person's details or to hiring several at once.
 * Prepare chooses the kind and resets the grid, and Show then reads the people from the business,
 * so a later Show picks up changes in staff. m_KeepsOrder carries the sort order from one Prepare
 * to the next.
 */
using Material.Icons;

namespace App.Core.Businesses;

/// <summary>Staff of one kind.</summary>
public sealed class EmployeesWindow : FurtherWindow<Cinema>
{
    private readonly Text m_Title;
    private readonly EmployeeGrid m_Grid = new("movie/nobody");
    private Type m_Kind = typeof(NoviceActor);
    /// <summary>Set unless the player closed the list by its own button.</summary>
    private bool m_KeepsOrder;

    public EmployeesWindow()
    {
        Kit.Page(Node.Named("EmployeesWindow"), Look.Violet,
            Kit.Text(out m_Title, Look.Title),
            out var close,
            m_Grid.Sorts,
            m_Grid.List);
        Node.Add(Kit.Footer(Kit.Button(out var hire, ButtonStyle.Brand with { Height = 210 }, icon: MaterialIconKind.AccountMultiplePlus)
            .Named("Hire for money")
            .Says(Cinema.Texts, "movie/hire_many")));
        close.OnClick.ReplaceAll(() =>
        {
            // Makes the next Prepare drop the sort order.
            m_KeepsOrder = false;
            Close();
        });
        hire.OnClick.ReplaceAll(() => EventManagerWithContextClean.Trigger<OpenFastHireEmployeesWindowSignal, HireEmployeesViewInfo>(new(Business, m_Kind)));
        m_Grid.OnTap = panel => EventManagerWithContextClean.Trigger<ClickEmployeeSignal, EmployeeInfo>(new(Business, panel.Employee!));
    }

    public void Prepare(Type kind)
    {
        m_Kind = kind;
        m_Title.Content = CinemaLook.KindName(kind, isList: true);
        m_Grid.Missing = EmployeeCreator.Sample(kind);
        // The flag is used before it is set again: the first opening resets the order, and later
        // ones keep it unless the close button cleared the flag in between.
        m_Grid.Reset(m_KeepsOrder);
        m_KeepsOrder = true;
    }

    public override void Show()
    {
        var people = Business.StaffOf(m_Kind);
        m_Grid.Show(people);
        // With nobody to sort, the strip is hidden.
        m_Grid.Sorts.SetActive(people.Count > 0);
    }
}
