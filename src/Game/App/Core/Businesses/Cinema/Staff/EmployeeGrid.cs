using Material.Icons;

namespace App.Core.Businesses;

/// <summary>People side by side, with the strip that sorts them. Few are shown larger.</summary>
public sealed class EmployeeGrid
{
    private const float Width = 1440 - 2 * Look.Margin, Across = 31, Down = 28;

    private readonly bool m_IsChoice;
    private readonly int m_Least;
    private readonly Grid m_Grid;
    private readonly ShortList<EmployeePanel> m_Panels;
    private readonly SortStrip<IEmployee> m_Sorts;
    private IEmployee[] m_Gone = [];

    /// <summary>
    /// There is room for `least` people, however few are there. `beside`: so much of the page's width is left beside the strip; it shows icons then.
    /// </summary>
    public EmployeeGrid(float foot, bool isChoice = false, float beside = 0, int least = 0)
    {
        (m_IsChoice, m_Least) = (isChoice, least);
        m_Sorts = new SortStrip<IEmployee>(Cinema.Texts, beside)
            .By("movie/pay", employee => employee.Salary, beside > 0 ? MaterialIconKind.CurrencyUsd : null)
            .By("movie/skill", employee => employee.Skill, beside > 0 ? MaterialIconKind.Star : null);
        m_Sorts.OnChanged = CloseRanks;
        List = Kit.List(out var scroll, out var rows);
        Scroll = scroll;
        // The light of who is chosen reaches above the first row.
        List.Get<Mask>()!.Padding = new Edges(-Look.Margin, -Look.Gap / 2);
        m_Grid = rows.Add(new Node("People").As(out var cells)).Attach(new Grid { Spacing = new(Across, Down), Padding = new Edges(0, 26, 0, foot) });
        m_Panels = new(cells, () =>
        {
            var panel = new EmployeePanel(isChoice);
            panel.Button.OnClick.Set(() => OnTap(panel));
            return panel;
        });
    }

    public Node Sorts => m_Sorts.Node;
    public Node List { get; }
    public ScrollView Scroll { get; }
    public Action<EmployeePanel> OnTap { get; set; } = _ => { };
    /// <summary>As they were given, in no order of their own.</summary>
    public IReadOnlyList<IEmployee> Employees { get; private set; } = [];
    public IEnumerable<EmployeePanel> Shown => m_Panels.Shown;

    /// <summary>Before the page opens.</summary>
    public void Clear(bool inNewOrder = true)
    {
        if (inNewOrder) m_Sorts.Reset();
        (Employees, m_Gone) = ([], []);
    }

    /// <summary>Who has gone leaves an empty place until others come: nobody moves under the finger.</summary>
    public void Show(IReadOnlyList<IEmployee> employees)
    {
        if (employees.Except(Employees).Any()) Employees = [.. employees];
        m_Gone = [.. Employees.Except(employees)];
        ShowInOrder();
    }

    private void CloseRanks()
    {
        (Employees, m_Gone) = ([.. Employees.Except(m_Gone)], []);
        ShowInOrder();
    }

    private void ShowInOrder()
    {
        var chosen = Shown.Where(panel => panel.IsChosen).Select(panel => panel.Employee).ToHashSet();
        IEmployee[] people = [.. m_Sorts.Sort(Employees)];
        var (columns, pictureHeight) = Sizes(Math.Max(people.Length, m_Least));
        m_Grid.Columns = columns;
        m_Grid.CellSize = new((Width - (columns - 1) * Across) / columns, pictureHeight + EmployeePanel.AboutHeight);
        m_Panels.Show(people, (panel, employee) =>
        {
            panel.Show(employee, isWide: columns == 2, isGone: m_Gone.Contains(employee));
            panel.SetPictureHeight(pictureHeight);
            if (m_IsChoice) panel.SetChosen(chosen.Contains(employee));
        });
    }

    private static (int Columns, float PictureHeight) Sizes(int people) => people switch
    {
        <= 2 => (2, 900),
        <= 4 => (2, 700),
        <= 6 => (2, 380),
        _ => (3, 366),
    };
}
