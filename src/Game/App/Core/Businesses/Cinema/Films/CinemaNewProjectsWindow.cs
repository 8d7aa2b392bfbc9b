/*
 * Offers the studio's films as cards to choose from. The first Show makes the cards and later
 * calls keep them, updating only their times and colours against the people who are free at that
 * moment. A tap on a card raises a signal with the studio and the film; no crew is picked here.
 */
using Material.Icons;

namespace App.Core.Businesses;

/// <summary>Catalogue of all films, below what the free people of the studio can do.</summary>
public sealed class CinemaNewProjectsWindow : FurtherWindow<Cinema>
{
    private readonly SkillStrip m_FreeSkills = new();
    private readonly Node m_Rows, m_FreeTitle, m_CollectFirst;
    private readonly List<CinemaProjectPanel> m_Panels = [];

    public CinemaNewProjectsWindow()
    {
        Kit.Page(
            Node.Named("CinemaNewProjectsWindow"),
            Look.Pink,
            Kit.Text(Look.Title).Says(Cinema.Texts, "movie/choose_film"),
            out var close,
            Kit.Column(12,
                Kit.Text(Look.Label).Says(Cinema.Texts, "movie/free_skills").As(out m_FreeTitle),
                Kit.Text(Look.Label.In(Look.Gold)).Says(Cinema.Texts, "movie/collect_first").As(out m_CollectFirst),
                m_FreeSkills.Node),
            Kit.List(out _, out m_Rows, 28, new Edges(0, 0, 0, 90)));
        close.OnClick.ReplaceAll(Close);
    }

    public override void Show()
    {
        // The films of all studios are the same.
        if (m_Panels.Count == 0) m_Panels.AddRange(Business.Films.Select(MakePanel));
        // Summed once and shared by the strip and the cards, so both judge by the same numbers.
        var free = new CinemaResourcesInfo(Business.Data.Employees);
        m_FreeSkills.Show(category => free[category]);
        foreach (var panel in m_Panels) panel.Show(Business.Data.Employees, free);
        // The hint needs both: some film waits for the crew of a finished one, and the free people
        // cannot make a single film. One film within reach brings the usual title back.
        m_CollectFirst.SetActive(Business.Films.Any(Business.NeedsCrewOfFinished)
            && !Business.Films.Any(film => film.HasEnoughSpecialists(Business.Data.Employees)));
        m_FreeTitle.SetActive(!m_CollectFirst.ActiveSelf);
    }

    /// <summary>
    /// The film is bound to the card, but Business is read at the click, so a card made earlier
    /// opens the film for the studio that the window shows then.
    /// </summary>
    private CinemaProjectPanel MakePanel(CinemaProjectDto film)
    {
        var panel = m_Rows.Add(new CinemaProjectPanel(film));
        panel.Button.OnClick.ReplaceAll(() => EventManagerWithContextClean.Trigger<OpenNewProjectWindowSignal, CinemaNewProjectInfo>(new(Business, film)));
        return panel;
    }

    /// <summary>Card of a film: how long it takes, what it pays, and the skill that it wants. What the free people cover is green.</summary>
    private sealed class CinemaProjectPanel : Component
    {
        private readonly CinemaProjectDto m_Film;
        private readonly Text m_Time;
        /// <summary>
        /// Indexed by the number of the category, so the values of the enum have to stay within 0
        /// to 3.
        /// </summary>
        private readonly Text[] m_Needs = new Text[4];

        /// <summary>
        /// Name, payment and needs are written here once, as they come from the film alone; Show
        /// changes what depends on the people.
        /// </summary>
        public CinemaProjectPanel(CinemaProjectDto film)
        {
            m_Film = film;
            Kit.Entry(out var button, 400, CinemaLook.FramedPoster(out var poster, 274),
                [
                    Kit.Text(Look.Heading).Says(Cinema.Texts, film.Name),
                    Kit.Row(12, Kit.Icon(MaterialIconKind.TimerOutline, 46, Look.Dim), Kit.Text(out m_Time, Look.Label)),
                    Kit.Row(16,
                        Kit.Text(Look.Label).Says(Cinema.Texts, "movie/pays"),
                        Kit.Text(Look.Heading.In(Look.Green), Money.Format(film.Price))),
                    Kit.Row(26, [.. Enum.GetValues<CinemaEmployeeCategory>().Select(category => Kit.Row(8,
                        Kit.Picture(CinemaLook.Person(CinemaLook.Face(category)), 76),
                        Kit.Text(out m_Needs[(int)category], Look.Label, $"{film.Need(category)}")))]).Apart(16),
                ]).Named(film.Name).Attach(this);
            poster.Sprite = CinemaLook.Poster(film.Icon);
            Button = button;
        }

        public Button Button { get; }

        /// <summary>The time is that of the crew which the studio would choose.</summary>
        public void Show(IReadOnlyList<IEmployee> people, CinemaResourcesInfo free)
        {
            // The choice starts from nobody and may fall short of the needs; the time is then that
            // of the people found. With two actors wanted, one novice at 600 seconds and one
            // experienced at 300 give 450.
            m_Time.Content = CinemaLook.Time(m_Film.CalculateProjectTime(m_Film.ChooseCrew(people)));
            // Each category is judged by itself: no need is dim, a need of 5 with 5 free is green,
            // and with 4 free it is red.
            foreach (var category in Enum.GetValues<CinemaEmployeeCategory>())
                m_Needs[(int)category].Color = m_Film.Need(category) == 0 ? Look.Dim : free[category] >= m_Film.Need(category) ? Look.Green : Look.Red;
        }
    }
}
