/*
 * Lets the player gather a crew for one film and start it. Prepare stores the film, empties the
 * crew and takes the boost back; Show then derives the rest from the film, the crew and the people
 * of Business, so Prepare has to come before Show. SetSelectedEmployees and Boost change one part
 * of that state and call Show themselves. The buttons raise signals that carry the data, except
 * for closing and the automatic choice, which act here.
 */
using App.Core.SkipIt;
using Material.Icons;

namespace App.Core.Businesses;

/// <summary>Film to be made, and the crew that is chosen for it.</summary>
public sealed class CinemaNewProjectWindow : FurtherWindow<Cinema>
{
    private const int BoostPercent = 35;
    private const float HeadHeight = 1050;

    private readonly Button m_Start, m_Hire, m_ForMe;
    private readonly Node m_CrewTitle, m_CollectFirst;
    private readonly Image m_Poster;
    private readonly Text m_Title, m_Payment, m_Time;
    private readonly SkipItButton m_Boost = new(ButtonStyle.Reward with { Height = 166 }, textSize: 54);
    private readonly List<CinemaProjectTeamPanel> m_Teams = [];
    /// <summary>
    /// Replaced as a whole and not changed in place. The list given to SetSelectedEmployees is kept
    /// as it is, while the signals carry copies.
    /// </summary>
    private IReadOnlyList<IEmployee> m_Crew = [];
    private bool m_IsBoosted;

    public CinemaNewProjectWindow()
    {
        foreach (var category in Enum.GetValues<CinemaEmployeeCategory>()) m_Teams.Add(new CinemaProjectTeamPanel(category));
        var teams = new Node("Crew");
        teams.Attach(new Grid { Columns = 2, CellSize = new(649, 406), Spacing = new(36, 32) });
        Kit.Page(
            Node.Named("CinemaNewProjectWindow"),
            Look.Pink,
            Kit.Space(),
            out var close,
            out var head,
            HeadHeight,
            Kit.List(out _, out var list, padding: new Edges(0, 0, 0, 90)));
        list.Holding(
            Kit.Row(20,
                Kit.Text(Look.Title).Says(Cinema.Texts, "movie/crew").Grow().As(out m_CrewTitle),
                Kit.Text(Look.Heading.In(Look.Gold)).Says(Cinema.Texts, "movie/collect_first").Grow().As(out m_CollectFirst),
                Kit.Button(out m_ForMe, ButtonStyle.Brand with { Height = 120 }, icon: MaterialIconKind.AutoFix)
                    .Named("For me")
                    .Says(Cinema.Texts, "movie/for_me")),
            teams.Holding([.. m_Teams.Select(team => team.Node)]),
            Kit.Card(Look.CardFill, new Edges(56, 34, 48, 38), 0, Kit.Row(30,
                Kit.Column(0,
                    Kit.Text(Look.Label.At(56)).Says(Cinema.Texts, "movie/takes"),
                    Kit.Text(out m_Time, Look.Figure.At(124))).Wide(0).Grow(),
                m_Boost.Node.Named("Boost").Wide(520))),
            Kit.Button(out m_Start, ButtonStyle.Buy with { Height = 250 }).Named("Start").Says(Cinema.Texts, "movie/start"),
            Kit.Button(out m_Hire, ButtonStyle.Brand with { Height = 250 }, icon: MaterialIconKind.AccountMultiplePlus)
                .Named("Hire")
                .Says(Cinema.Texts, "movie/hire"));
        head.Picture = CinemaLook.Curtain(Canvas.Units.X, HeadHeight, 440)
            .Spark(Look.Spark, 806, 196, 50).Spark(Look.Spark, 1262, 838, 40).Spark(Look.Spark, 806, 846, 62);
        head.Node.Holding(
            CinemaLook.FramedPoster(out m_Poster, 660, 4).At(0, 0.5f, 112, -42),
            Kit.Column(4,
                Kit.Paragraph(out m_Title, Look.Figure.At(108), align: TextAlign.Left),
                Kit.Text(Look.Value.In(Look.Text.WithAlpha(220))).Says(Cinema.Texts, "movie/pays").Apart(30),
                Kit.Text(out m_Payment, Look.Title.At(80).In(Look.Green))).Wide(510).FitsHeight().At(1, 0.5f, -124, -10));
        m_Title.Node.Attach(new LayoutItem { MaxHeight = 390 });
        close.Node.Filled(new Fill(new(0x7C, 0x2C, 0x6C), new(0x55, 0x1D, 0x56)));
        close.OnClick.ReplaceAll(Close);
        // Those already chosen stay, and free people join in the order of their list until each
        // need is met. With a need of 10, a chosen skill of 4 and free skills of 5, 3 and 9, it
        // adds the 5 and the 3 and stops at 12.
        m_ForMe.OnClick.ReplaceAll(() => SetSelectedEmployees(Project.ChooseCrew(Business.Data.Employees, m_Crew)));
        m_Boost.Label = TranslationManager.Format("rewarded_video_button_it", Cinema.Texts, BoostPercent);
        // The click only raises the signal; the time gets shorter when Boost is called.
        m_Boost.Init(() => EventManagerWithContextClean.Trigger<ClickBoostNewCinemaProjectSignal, IBusiness>(Business));
        // Film, time and crew are read at the click, so they are those of that moment. The copy of
        // the crew keeps later choices in this window out of the film that was started.
        m_Start.OnClick.ReplaceAll(
            () => EventManagerWithContextClean.Trigger<StartCinemaProjectSignal, StartCinemaProjectInfo>(new(Business, Project, Time, [.. m_Crew])));
        m_Hire.OnClick.ReplaceAll(() => EventManagerWithContextClean.Trigger<OpenHireEmployeesWindowSignal, IBusiness>(Business));
        foreach (var team in m_Teams) team.Button.OnClick.ReplaceAll(() => Choose(team.Category));
    }

    public CinemaProjectDto Project { get; private set; } = new();

    /// <summary>Seconds that the film takes with this crew.</summary>
    private long Time => Project.CalculateProjectTime(m_Crew) * (m_IsBoosted ? 100 - BoostPercent : 100) / 100;

    /// <summary>
    /// Fills only what depends on the film alone. The skills, the time and the buttons keep their
    /// former state until Show runs.
    /// </summary>
    public void Prepare(CinemaProjectDto film)
    {
        (Project, m_Crew, m_IsBoosted) = (film, [], false);
        (m_Title.Content, m_Payment.Content) = (LocalizeStub.Localize(film.Name), Money.Format(film.Price));
        m_Poster.Sprite = CinemaLook.Poster(film.Icon);
    }

    /// <summary>
    /// Takes the complete crew, not an addition to it. A boost that was already given stays and
    /// applies to the new crew's time.
    /// </summary>
    public void SetSelectedEmployees(IReadOnlyList<IEmployee> crew)
    {
        m_Crew = crew;
        Show();
    }

    /// <summary>Shortens the film until the window is filled again.</summary>
    public void Boost()
    {
        // Time then multiplies by 65 and divides by 100 in whole numbers, so 101 seconds become
        // 65.
        m_IsBoosted = true;
        Show();
    }

    public override void Show()
    {
        // The crew is only a selection: choosing does not take anyone out of
        // Business.Data.Employees here, so the free sums still include the chosen people.
        var (skills, free) = (new CinemaResourcesInfo(m_Crew), new CinemaResourcesInfo(Business.Data.Employees));
        foreach (var team in m_Teams) team.Show(skills[team.Category], Project.Need(team.Category), free[team.Category]);
        var isCovered = Project.HasEnoughSpecialists(m_Crew);
        // Hiring takes the place of the start when not even the whole staff could make the film.
        m_Start.Node.SetActive(Project.HasEnoughSpecialists(Business.Staff));
        m_Hire.Node.SetActive(!m_Start.Node.ActiveSelf);
        // The start can be visible and yet locked: the staff could make the film, but the chosen
        // crew does not cover each category yet.
        m_Start.Interactable = m_Boost.Button.Interactable = isCovered;
        // Offered only while something is missing and the free people can fill all of it, so a
        // press ends with a covered crew.
        m_ForMe.Interactable = !isCovered && Project.HasEnoughSpecialists(Business.Data.Employees);
        // The hint and the crew title take turns in the same row, so the title is derived from the
        // hint's state.
        m_CollectFirst.SetActive(Business.NeedsCrewOfFinished(Project));
        m_CrewTitle.SetActive(!m_CollectFirst.ActiveSelf);
        // One boost for each Prepare, as only Prepare sets the flag back.
        m_Boost.IsAllowed = !m_IsBoosted;
        // CalculateProjectTime gives a number for an incomplete crew too, such as the novices'
        // time when nobody is chosen, so dashes stand in its place.
        m_Time.Content = isCovered ? CinemaLook.Time(Time) : "--";
        m_Time.Color = m_IsBoosted ? Look.Green : Look.Text;
    }

    /// <summary>
    /// The people offered are filtered by category alone, so those already in the crew are among
    /// them; the copied crew tells which ones they are.
    /// </summary>
    private void Choose(CinemaEmployeeCategory category) =>
        EventManagerWithContextClean.Trigger<OpenSelectCinemaEmployeeWindowSignal, SelectCinemaEmployeeInfo>(new(
            Business,
            [.. m_Crew],
            [.. Business.Data.Employees.Where(one => one.Category == category)],
            TranslationManager.TranslateRaw(CinemaLook.Title(category), Cinema.Texts),
            category,
            Project));

    /// <summary>Skill of those who are chosen in one category.</summary>
    private sealed class CinemaProjectTeamPanel : Component
    {
        private readonly Text m_Skill, m_Need;
        /// <summary>
        /// Gets skill / max(1, need): 30 of 40 fills 0.75, and a need of 0 divides by 1 instead of
        /// by 0.
        /// </summary>
        private readonly Slider m_Progress;
        private readonly Node m_Nobody, m_Chosen;
        private readonly AlphaGroup m_Group;

        public CinemaProjectTeamPanel(CinemaEmployeeCategory category)
        {
            Category = category;
            var face = CinemaLook.Face(category);
            var node = Kit.ButtonFrame(out var button, Look.CardFill, 406, Look.CardRadius).Named($"{category}");
            node.Attach(new Line(Axis.Horizontal) { Padding = new Edges(20, 20, 30, 20), Spacing = 34, AlignAcross = Align.Center });
            node.Holding(
                Kit.Picture(new StageSprite(CinemaLook.Person(face), CinemaLook.Light(category), 1.24f, isBust: true), 290).High(366),
                Kit.Column(0,
                    Kit.Text(Look.Value).Says(Cinema.Texts, CinemaLook.Title(category)),
                    Kit.Text(out m_Skill, Look.Figure.At(128)),
                    Kit.Text(Look.Heading.In(Look.Dim)).Says(Cinema.Texts, "movie/choose").High(150).As(out m_Nobody),
                    Kit.Text(out m_Need, Look.Value.In(Look.Dim)),
                    Kit.Bar(out m_Progress, new Fill(Look.Green, Look.Teal, 0), 30)).Wide(0).Grow(),
                Kit.Check(72, Look.GoldFill, Look.DarkText).Free().At(0, 1, 254, -8).As(out m_Chosen)).Attach(this);
            // Sits on the node of the whole card, so one alpha value pales the picture, texts and
            // bar together.
            m_Group = node.Attach(new AlphaGroup());
            Button = button;
        }

        public CinemaEmployeeCategory Category { get; }
        public Button Button { get; }

        /// <summary>What the `free` people cannot do is red, and who is not needed is pale.</summary>
        public void Show(long skill, long need, long free)
        {
            (m_Skill.Content, m_Need.Content, m_Progress.Value) = ($"{skill}", $"/ {need}", (float)skill / Math.Max(1, need));
            m_Skill.Color = skill >= need ? Look.Green : Look.Text;
            // Compares the need with all free people, not with the crew: a need of 40 with 30 free
            // is red even before anyone is chosen.
            m_Need.Color = free >= need ? Look.Dim : Look.Red;
            // A category without need stays bright if somebody in it was chosen all the same.
            m_Group.Alpha = need > 0 || skill > 0 ? 1 : 0.4f;
            // A skill of 0 swaps the figure and the check mark for the request to choose, so the
            // two states do not show together.
            m_Skill.Node.SetActive(skill != 0);
            m_Chosen.SetActive(skill != 0);
            m_Nobody.SetActive(skill == 0);
        }
    }
}
