namespace App.Core.Businesses;

/// <summary>Free people of one category: one by one, or several of a kind at once.</summary>
public sealed class SelectCinemaEmployeeWindow : WindowView
{
    private const float TabsWidth = 680;

    private readonly Text m_Title, m_Skill, m_Need;
    private readonly List<TradeNeed> m_Needs = [.. Enum.GetValues<CinemaEmployeeCategory>().Select(category => new TradeNeed(category))];
    private readonly EmployeeGrid m_Grid = new(foot: 380, isChoice: true, beside: TabsWidth + 24);
    private readonly Toggle[] m_Tabs;
    private readonly Node m_Many;
    private readonly List<FastChooseCinemaEmployeePanel> m_FastPanels = [];
    private CinemaProjectDto m_Film = new();
    private CinemaEmployeeCategory m_Category;
    private List<IEmployee> m_Crew = [];

    public SelectCinemaEmployeeWindow()
    {
        foreach (var kind in EmployeeCreator.Kinds) m_FastPanels.Add(new FastChooseCinemaEmployeePanel(kind));
        Kit.Page(
            Node.Named("SelectCinemaEmployeeWindow"),
            Look.Violet,
            Kit.Text(out m_Title, Look.Title),
            out var close,
            Needs(),
            Kit.Row(24, Kit.Segments(out m_Tabs,
                Kit.Text(Look.Label, align: TextAlign.Center).Says(Cinema.Texts, "movie/one_by_one"),
                Kit.Text(Look.Label, align: TextAlign.Center).Says(Cinema.Texts, "movie/many")).Named("Tabs").Wide(TabsWidth), m_Grid.Sorts.Grow()),
            m_Grid.List,
            Kit.Column(28, [.. m_FastPanels.Select(panel => panel.Node)]).Named("Many").As(out m_Many));
        Node.Add(Kit.Footer(Kit.Row(40,
            Kit.Column(0,
                Kit.Text(Look.Label).Says(Cinema.Texts, "movie/skill"),
                Kit.Row(14,
                    Kit.Text(out m_Skill, Look.Figure),
                    Kit.Text(out m_Need, Look.Value.In(Look.Dim)))).Wide(0).Grow(),
            Kit.Button(out var confirm, ButtonStyle.Buy with { Height = 210 }).Named("Take").Says(Cinema.Texts, "movie/take").Wide(760))));
        close.OnClick.Set(Confirm);
        confirm.OnClick.Set(Confirm);
        m_Tabs[0].OnChanged.Add(ShowTab);
        m_Grid.OnTap = panel => { panel.SetChosen(!panel.IsChosen); ShowSkill(); };
        foreach (var panel in m_FastPanels) panel.Init(() => FastChoose(panel));
    }

    private Node Needs()
    {
        var strip = Kit.Well([.. m_Needs.Select(need => need.Node)]).Filled(Look.WellFill).Named("Needs").High(172);
        (strip.Get<Panel>()!.Radius, strip.Get<Line>()!.Padding, strip.Get<Line>()!.Spacing) = (56, new Edges(12, 0), 0);
        return strip;
    }

    public void Prepare(Cinema studio, CinemaProjectDto film, CinemaEmployeeCategory category, List<IEmployee> crew)
    {
        (m_Film, m_Category, m_Crew) = (film, category, crew);
        m_Title.Content = TranslationManager.TranslateRaw(CinemaLook.Title(category), Cinema.Texts);
        foreach (var need in m_Needs) need.Show(film.Need(need.Category), need.Category == category);
        m_Grid.Show([.. studio.Data.Employees.Where(one => one.Category == category)], inNewOrder: true);
        foreach (var panel in m_Grid.Shown) panel.SetChosen(crew.Contains(panel.Employee!));
        m_Grid.Scroll.VerticalPosition = 1;
        foreach (var panel in m_FastPanels)
        {
            panel.Node.SetActive(EmployeeCreator.Sample(panel.Kind).Category == category);
            panel.Prepare(m_Grid.Shown.Count(one => one.Employee!.GetType() == panel.Kind));
        }
        m_Tabs[0].IsOn = true;
        ShowTab(true);
        ShowSkill();
    }

    private void ShowTab(bool isOneByOne)
    {
        m_Grid.Sorts.SetActive(isOneByOne);
        m_Grid.List.SetActive(isOneByOne);
        m_Many.SetActive(!isOneByOne);
    }

    private void ShowSkill()
    {
        var (skill, need) = (m_Grid.Shown.Where(panel => panel.IsChosen).Sum(panel => panel.Employee!.Skill), m_Film.Need(m_Category));
        (m_Skill.Content, m_Need.Content) = ($"{skill}", $"/ {need}");
        m_Skill.Color = skill >= need ? Look.Green : Look.Text;
    }

    /// <summary>The first so many of a kind, however the list is sorted, and no others of it.</summary>
    private void FastChoose(FastChooseCinemaEmployeePanel chosen)
    {
        var taken = m_Grid.Employees.Where(one => one.GetType() == chosen.Kind).Take(chosen.Count).ToHashSet();
        foreach (var panel in m_Grid.Shown.Where(panel => panel.Employee!.GetType() == chosen.Kind)) panel.SetChosen(taken.Contains(panel.Employee!));
        ShowSkill();
    }

    private void Confirm()
    {
        m_Crew.RemoveAll(one => one.Category == m_Category);
        m_Crew.AddRange(m_Grid.Shown.Where(panel => panel.IsChosen).Select(panel => panel.Employee!));
        Close();
    }
}

/// <summary>What the film wants of one trade.</summary>
public sealed class TradeNeed : Component
{
    private readonly Node m_Light;
    private readonly Text m_Need;

    public TradeNeed(CinemaEmployeeCategory category)
    {
        Category = category;
        var place = Kit.Row(18, Align.Center,
            Kit.Frame(Look.ChosenFill, 46).Named("Light").Free().Fills().As(out m_Light),
            Kit.Picture(out _, CinemaLook.Person(CinemaLook.Face(category)), 132), Kit.Text(out m_Need, Look.Title));
        place.Named($"{category}").High(148).Wide(0).Grow().Attach(this);
    }

    public CinemaEmployeeCategory Category { get; }

    public void Show(int need, bool isChosenNow)
    {
        m_Light.SetActive(isChosenNow);
        (m_Need.Content, m_Need.Color) = ($"{need}", isChosenNow ? Look.Text : Look.Dim);
    }
}

/// <summary>So many of a kind.</summary>
public sealed class FastChooseCinemaEmployeePanel : Component
{
    private readonly Text m_Count, m_Most;
    private readonly BucketQuantityController m_Quantity;
    private Action m_OnChosen = () => { };
    private int m_Max;

    public FastChooseCinemaEmployeePanel(Type kind)
    {
        Kind = kind;
        var person = EmployeeCreator.Sample(kind);
        Kit.Card(Look.CardFill, new Edges(24, 24, 40, 24), 0, Kit.Row(36,
            Kit.Picture(out _, new StageSprite(CinemaLook.Person(person), CinemaLook.Light(person)), 270),
            Kit.Column(16,
                Kit.Row(16,
                    Kit.Text(Look.Heading).Says(Cinema.Texts, person.LocalizedKey).Grow(),
                    Kit.Text(out m_Most, Look.Label)),
                (m_Quantity = new BucketQuantityController(Kit.Text(out m_Count, Look.Figure, align: TextAlign.Center))).Node).Wide(0).Grow()))
                .Named(kind.Name)
                .Attach(this);
    }

    public Type Kind { get; }
    public int Count { get; private set; }

    public void Init(Action onChosen)
    {
        m_OnChosen = onChosen;
        m_Quantity.AddMinusCallback(() => Choose(Count - 1));
        m_Quantity.AddPlusCallback(() => Choose(Count + 1));
    }

    public void Prepare(int max)
    {
        m_Max = max;
        m_Most.Content = $"{TranslationManager.TranslateRaw("movie/available", Cinema.Texts)}: {max}";
        Show(0);
    }

    private void Choose(int count)
    {
        Show(count);
        m_OnChosen();
    }

    private void Show(int count)
    {
        Count = Math.Clamp(count, 0, m_Max);
        m_Count.Content = $"{Count}";
        m_Quantity.SetMinusButtonInteractable(Count > 0);
        m_Quantity.SetPlusButtonInteractable(Count < m_Max);
    }
}
