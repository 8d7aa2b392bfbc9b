using Material.Icons;

namespace App.Core.Businesses;

/// <summary>People side by side, and the strip that sorts them. The fewer, the larger.</summary>
public sealed class EmployeeGrid
{
    private const float Width = 1440 - 2 * Look.Margin, Across = 31, Down = 28, AboveFooter = 380;

    private readonly bool m_IsChoice;
    private readonly Grid m_Grid;
    private readonly ShortList<EmployeePanel> m_Panels;
    private readonly SortStrip<IEmployee> m_Sorts;
    private readonly Node m_Nothing;
    /// <summary>The next people are arranged anew.</summary>
    private bool m_IsFresh;

    /// <summary>`nobody` is the text in place of people. With something `beside` the strip, so wide, its choices are icons.</summary>
    public EmployeeGrid(string nobody, bool isChoice = false, float beside = 0)
    {
        m_IsChoice = isChoice;
        m_Sorts = new SortStrip<IEmployee>(Cinema.Texts, beside)
            .By("movie/pay", employee => employee.Salary, beside > 0 ? MaterialIconKind.CurrencyUsd : null)
            .By("movie/skill", employee => employee.Skill, beside > 0 ? MaterialIconKind.Star : null);
        m_Sorts.OnChanged = () =>
        {
            m_IsFresh = true;
            Show(Employees);
        };
        List = Kit.List(out _, out var rows);
        // The light of who is chosen reaches above the first row.
        List.Get<Mask>()!.Padding = new Edges(-Look.Margin, -Look.Gap / 2);
        m_Grid = rows.Add(new Node("People").As(out var cells)).Attach(new Grid { Spacing = new(Across, Down), Padding = new Edges(0, 26, 0, AboveFooter) });
        m_Panels = new(cells, () =>
        {
            var panel = new EmployeePanel(isChoice);
            panel.Button.OnClick.ReplaceAll(() => OnTap(panel));
            return panel;
        });
        List.Add(Kit.Nothing(null, Kit.Paragraph(Look.Heading.In(Look.Dim)).Says(Cinema.Texts, nobody)).As(out m_Nothing));
    }

    public Node Sorts => m_Sorts.Node;
    public Node List { get; }
    public Action<EmployeePanel> OnTap { get; set; } = _ => { };
    /// <summary>Person whose shape is seen where nobody is.</summary>
    public IEmployee Missing { set => m_Nothing.GetInChildren<Image>()!.Sprite = CinemaLook.Person(value); }
    /// <summary>The people as they were given, before they are sorted.</summary>
    public IReadOnlyList<IEmployee> Employees { get; private set; } = [];
    public IEnumerable<EmployeePanel> Shown => m_Panels.Shown;

    /// <summary>Called when the window is opened. Puts out the choice in the strip; the order itself may stay.</summary>
    public void Reset(bool keepsOrder = false)
    {
        m_Sorts.Reset(keepsOrder);
        m_IsFresh = true;
    }

    public void Show(IReadOnlyList<IEmployee> employees)
    {
        Employees = employees;
        m_Nothing.SetActive(employees.Count == 0);
        var chosen = Shown.Where(panel => panel.IsChosen).Select(panel => panel.Employee).ToHashSet();
        m_Panels.Show(
            m_Sorts.Sort(employees),
            (panel, employee) =>
            {
                panel.Show(employee, isWide: Sizes.Columns == 2);
                panel.SetPictureHeight(Sizes.PictureHeight);
                if (m_IsChoice) panel.SetChosen(chosen.Contains(employee));
            },
            keepsPlaces: !m_IsFresh);
        m_IsFresh = false;
        var (columns, pictureHeight) = Sizes;
        m_Grid.Columns = columns;
        m_Grid.CellSize = new((Width - (columns - 1) * Across) / columns, pictureHeight + EmployeePanel.AboutHeight);
    }

    private (int Columns, float PictureHeight) Sizes => m_Panels.PlaceCount switch
    {
        <= 2 => (2, 900),
        <= 4 => (2, 700),
        <= 6 => (2, 380),
        _ => (3, 366),
    };
}
