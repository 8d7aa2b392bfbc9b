/*
 * Lets the player pick the people of one category for a film. Prepare fills the window from a
 * SelectCinemaEmployeeInfo and has to run first, since the other methods read m_Info. The marks on
 * the grid's panels are the record of the choice: a tap flips one, and a
 * FastChooseCinemaEmployeePanel sends a signal that FastChooseEmployees turns into marks.
 * ShowSkill is called after both, and Confirm sends out the marked people together with those of
 * the other categories.
 */
using App.Core.UI;

namespace App.Core.Businesses;

/// <summary>Chooses free people of one category: one by one, or several of a kind at once.</summary>
public sealed class SelectCinemaEmployeeWindow : FurtherWindow<Cinema>
{
    private const float TabsWidth = 680;

    private readonly Text m_Title, m_Skill, m_Need;
    private readonly SkillStrip m_Needs = new();
    /// <summary>
    /// The width beside the strip is 680 for the tabs plus the 24 of spacing in the row they share,
    /// 704 in all. Being above 0, it also turns the sort choices into icons.
    /// </summary>
    private readonly EmployeeGrid m_Grid = new("movie/all_busy", isChoice: true, beside: TabsWidth + 24);
    private readonly Toggle[] m_Tabs;
    private readonly Node m_Many;
    private readonly FastChooseCinemaEmployeePanel[] m_FastPanels =
        [.. EmployeeCreator.Kinds.Select(kind => new FastChooseCinemaEmployeePanel(kind))];
    /// <summary>
    /// Empty until Prepare, so nothing that leads to ShowSkill or Confirm may run before it.
    /// </summary>
    private SelectCinemaEmployeeInfo m_Info = null!;

    public SelectCinemaEmployeeWindow()
    {
        Kit.Page(
            Node.Named("SelectCinemaEmployeeWindow"),
            Look.Violet,
            Kit.Text(out m_Title, Look.Title),
            out var close,
            m_Needs.Node,
            Kit.Row(24,
                Kit.Segments(out m_Tabs,
                    Kit.Text(Look.Label, align: TextAlign.Center).Says(Cinema.Texts, "movie/one_by_one"),
                    Kit.Text(Look.Label, align: TextAlign.Center).Says(Cinema.Texts, "movie/many")).Named("Tabs").Wide(TabsWidth),
                m_Grid.Sorts.Grow()),
            Kit.Column(20, [.. m_FastPanels.Select(panel => panel.Node)]).Named("Many").As(out m_Many),
            m_Grid.List);
        Node.Add(Kit.Footer(Kit.Row(40,
            Kit.Column(0,
                Kit.Text(Look.Label).Says(Cinema.Texts, "movie/skill"),
                Kit.Row(14,
                    Kit.Text(out m_Skill, Look.Figure).Named("Chosen"),
                    Kit.Text(out m_Need, Look.Value.In(Look.Dim)))).Wide(0).Grow(),
            Kit.Button(out var confirm, ButtonStyle.Buy with { Height = 210 }).Named("Take").Says(Cinema.Texts, "movie/take").Wide(760))));
        // Closing confirms too: the marks are sent out whichever of the two buttons is tapped.
        close.OnClick.ReplaceAll(Confirm);
        confirm.OnClick.ReplaceAll(Confirm);
        m_Tabs[1].OnChanged.Add(isOn => m_Many.SetActive(isOn));
        m_Grid.OnTap = panel => { panel.SetChosen(!panel.IsChosen); ShowSkill(); };
        EventManagerWithContextClean.Listen<FastChooseCinemaEmployeesSignal, FastChooseCinemaEmployeesInfo>(this, FastChooseEmployees);
    }

    public void Prepare(SelectCinemaEmployeeInfo info)
    {
        m_Info = info;
        m_Title.Content = info.Title;
        m_Needs.Show(category => info.ProjectDto.Need(category), info.Category);
        m_Grid.Missing = CinemaLook.Face(info.Category);
        m_Grid.Reset();
        m_Grid.Show(info.Employees);
        // The grid carries marks over from the panels it showed before, so each panel is set here,
        // on or off, from the selection just given.
        foreach (var panel in m_Grid.Shown) panel.SetChosen(info.SelectedEmployees.Contains(panel.Employee!));
        foreach (var panel in m_FastPanels)
        {
            // The panels are built once for all kinds; those of another category are only hidden.
            // For actors three stay, as three kinds share that category.
            panel.Node.SetActive(EmployeeCreator.Sample(panel.Kind).Category == info.Category);
            panel.Init(info.Employees.Count(one => one.GetType() == panel.Kind));
        }
        m_Tabs[0].IsOn = true;
        // The column follows the second tab's event; it is hidden outright here so that the
        // opening state does not depend on that event being raised.
        m_Many.SetActive(false);
        ShowSkill();
    }

    private void ShowSkill()
    {
        var skill = new CinemaResourcesInfo(m_Grid.Shown.Where(panel => panel.IsChosen).Select(panel => panel.Employee!))[m_Info.Category];
        var need = m_Info.ProjectDto.Need(m_Info.Category);
        (m_Skill.Content, m_Need.Content) = ($"{skill}", $"/ {need}");
        // Meeting the need exactly is enough: 120 of 120 is green, 119 is not.
        m_Skill.Color = skill >= need ? Look.Green : Look.Text;
    }

    /// <summary>Takes the first ones of a kind as they were given, however the list is sorted, and no others of it.</summary>
    private void FastChooseEmployees(FastChooseCinemaEmployeesInfo info)
    {
        // Employees keeps the order in which people were given, while Shown may be sorted. With a
        // count of 3 and five novices, the first three given are marked and the other two cleared;
        // marks on other kinds stay.
        var taken = m_Grid.Employees.Where(one => one.GetType() == info.EmployeeType).Take(info.Count).ToHashSet();
        foreach (var panel in m_Grid.Shown.Where(panel => panel.Employee!.GetType() == info.EmployeeType)) panel.SetChosen(taken.Contains(panel.Employee!));
        ShowSkill();
    }

    private void Confirm()
    {
        // The grid holds one category, so the rest of the crew must come from the earlier
        // selection or it would be lost. With 2 directors and 3 actors selected and 4 actors now
        // marked, the result is 2 directors and 4 actors.
        IEmployee[] crew =
        [
            .. m_Info.SelectedEmployees.Where(one => one.Category != m_Info.Category),
            .. m_Grid.Shown.Where(panel => panel.IsChosen).Select(panel => panel.Employee!)
        ];
        EventManagerWithContextClean.Trigger<ConfirmSelectCinemaEmployeesSignal, SelectCinemaEmployeeInfo>(m_Info with { SelectedEmployees = crew });
    }
}

/// <summary>Takes several of a kind at once.</summary>
public sealed class FastChooseCinemaEmployeePanel : Component
{
    private readonly Text m_MostText;
    private readonly CountField m_Count;
    private readonly Button m_Choose;
    /// <summary>
    /// Read through the function given to m_Count, so a new limit from Init applies without
    /// rebuilding the field.
    /// </summary>
    private int m_Most;

    public FastChooseCinemaEmployeePanel(Type kind)
    {
        Kind = kind;
        // A throwaway person, made only to read the kind's text key, face and light.
        var person = EmployeeCreator.Sample(kind);
        Kit.Frame(Look.CardFill, Look.CardRadius, 16, catchesTaps: true).Named(kind.Name).High(200).Attach(this);
        Node.Attach(new Line(Axis.Horizontal) { Padding = new Edges(18, 0, 36, 0), Spacing = 30, AlignAcross = Align.Center });
        Node.Holding(
            Kit.Picture(new StageSprite(CinemaLook.Person(person), CinemaLook.Light(person)), 164),
            Kit.Column(0,
                Kit.Text(Look.Heading).Says(Cinema.Texts, person.LocalizedKey),
                Kit.Text(out m_MostText, Look.Label)).Wide(0).Grow(),
            (m_Count = new CountField(() => m_Most)).Node.High(130).Wide(240),
            Kit.Button(out m_Choose, ButtonStyle.Brand with { Height = 130 }).Named("Choose").Says(Cinema.Texts, "movie/choose").Wide(340));
        m_Count.Field.MainButton = m_Choose;
        m_Count.OnChanged = () => m_Choose.Interactable = m_Count.Count > 0;
        m_Choose.OnClick.ReplaceAll(
            () => EventManagerWithContextClean.Trigger<FastChooseCinemaEmployeesSignal, FastChooseCinemaEmployeesInfo>(new(kind, (int)m_Count.Count)));
    }

    public Type Kind { get; }

    public void Init(int most)
    {
        m_Most = most;
        m_MostText.Content = $"{TranslationManager.TranslateRaw("movie/available", Cinema.Texts)}: {most}";
        // The panel is reused between openings, so the old count is cleared, and the button is
        // switched off directly since nothing is chosen at 0.
        m_Count.Show(0);
        m_Choose.Interactable = false;
    }
}
