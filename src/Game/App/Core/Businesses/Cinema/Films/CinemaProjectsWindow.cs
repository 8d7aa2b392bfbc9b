using Material.Icons;
using Utils.Timer;

namespace App.Core.Businesses;

/// <summary>The films that are made, or those that wait for their money. The fewer there are, the larger they are shown.</summary>
public sealed class CinemaProjectsWindow : StudioWindow
{
    private readonly bool m_IsFinished;
    private readonly Button m_First, m_Main;
    private readonly Text? m_Collect;
    private readonly Node m_Nothing;
    private readonly FilmPanel m_Only;
    private readonly ShortList<FilmPanel> m_Panels;

    public CinemaProjectsWindow(string name, bool isFinished)
    {
        m_IsFinished = isFinished;
        Kit.Page(Node.Named(name), Look.Pink,
            Kit.Text(Look.Title).Says(Cinema.Texts, isFinished ? "movie/finished" : "movie/filming"),
            out var close,
            Kit.List(out _, out var rows, 28),
            Kit.Nothing(AssetCatalog.Picture("camera"),
                Kit.Paragraph(Look.Heading.In(Look.Dim)).Says(Cinema.Texts, isFinished ? "movie/no_finished" : "movie/no_filming"),
                NewFilm(out m_First, Look.MainButton)).As(out m_Nothing));
        rows.Get<Line>()!.Padding = new Edges(0, 0, 0, 380);
        rows.Add(m_Only = MakePanel(isAlone: true));
        m_Panels = new(rows, () => MakePanel(isAlone: false));
        Node.Add(Kit.Footer(isFinished
            ? Kit.Button(out m_Main, out m_Collect, ButtonStyle.Buy with { Height = 210 }).Named("Collect all")
            : NewFilm(out m_Main, 210)));
        close.OnClick.Set(Close);
        m_First.OnClick.Set(OpenNewProjects);
        m_Main.OnClick.Set(isFinished ? () => Collect([.. Studio.FinishedFilms]) : OpenNewProjects);

        static Node NewFilm(out Button button, float height) => Kit.Button(out button, ButtonStyle.Buy with { Height = height }, icon: MaterialIconKind.Plus)
            .Named("New film")
            .Says(Cinema.Texts, "movie/new");
    }

    public void Prepare(Cinema studio) => Studio = studio;

    public override void UpdateInterface()
    {
        CinemaProject[] films = [.. m_IsFinished ? Studio.FinishedFilms : Studio.RunningFilms.OrderBy(film => film.EndDate)];
        m_Only.Node.SetActive(films.Length == 1);
        if (films.Length == 1) m_Only.Show(films[0]);
        m_Panels.Show(films.Length == 1 ? [] : films, (panel, film) => panel.Show(film, films.Length));
        if (m_Collect != null) m_Collect.Content = TranslationManager.TranslateRaw(films.Length == 1 ? "movie/collect" : "movie/collect_all", Cinema.Texts);
        m_Nothing.SetActive(films.Length == 0);
        // The fine comes first.
        m_First.Node.SetActive(Studio.Raid == null);
        m_Main.Node.Parent!.SetActive(films.Length > 0 && (m_IsFinished || Studio.Raid == null));
        // Only who has a free crew is drawn to a new film.
        m_Main.Node.Get<Panel>()!.IsResting = !m_IsFinished && Studio.BestFilm == null;
    }

    public override void SecondUpdate()
    {
        if (!m_IsFinished) UpdateInterface();
    }

    private FilmPanel MakePanel(bool isAlone)
    {
        var panel = new FilmPanel(m_IsFinished, isAlone);
        panel.Button.OnClick.Set(() =>
        {
            if (m_IsFinished) Collect([panel.Film]);
            else EventManagerWithContextClean.Trigger<OpenCinemaProjectSignal, OpenCinemaProjectInfo>(new(Studio, panel.Film));
        });
        return panel;
    }

    private void OpenNewProjects() => EventManagerWithContextClean.Trigger<OpenNewProjectsWindowSignal, IBusiness>(Studio);

    private void Collect(CinemaProject[] films) =>
        EventManagerWithContextClean.Trigger<CompleteCinemaProjectsSignal, CinemaCompleteProjectInfo>(new(Studio, films));

    private sealed class FilmPanel : Component
    {
        /// <summary>Of its poster: alone, and as one of two, of three, of more.</summary>
        private const float Alone = 1000, OfTwo = 700, OfThree = 480, OfMany = 286;

        private readonly Image m_Poster;
        private readonly Node m_Frame;
        private readonly Text m_Name, m_Payment, m_Time;
        private readonly Slider m_Progress;

        public FilmPanel(bool isFinished, bool isAlone)
        {
            Kit.Frame(Look.CardFill, Look.CardRadius, 16, catchesTaps: true).Named("Film").Attach(this);
            Node.Attach(new Line(isAlone ? Axis.Vertical : Axis.Horizontal)
            {
                Padding = isAlone ? new Edges(60, 56) : new Edges(36, 36, 44, 36),
                Spacing = 40,
                AlignAcross = Align.Center,
                FillsAcross = isAlone,
            });
            Node.Holding(
                CinemaLook.FramedPoster(out m_Poster, Alone).As(out m_Frame),
                Kit.Column(14,
                    Kit.Paragraph(out m_Name, isAlone ? Look.Title : Look.Heading, align: TextAlign.Left),
                    Kit.Text(out m_Payment, (isAlone ? Look.Title : Look.Heading).In(Look.Gold)),
                    Kit.Column(10,
                        Kit.Row(16,
                            Kit.Icon(MaterialIconKind.TimerOutline, 50, Look.Gold),
                            Kit.Text(out m_Time, Look.Value.In(Look.Gold))),
                        Kit.Bar(out m_Progress, Look.GoldFill, 30)).As(out var running),
                    Kit.Button(out var collect, ButtonStyle.Buy with { Height = 140 })
                        .Named("Collect")
                        .Says(Cinema.Texts, "movie/collect")
                        .As(out var collecting)).As(out var about));
            if (!isAlone) about.Wide(0).Grow();
            running.SetActive(!isFinished);
            // One film alone is collected by the button below.
            collecting.SetActive(isFinished && !isAlone);
            Button = isFinished ? collect : Node.Attach(new Button());
        }

        public Button Button { get; }
        public CinemaProject Film { get; private set; } = new();

        public void Show(CinemaProject film, int films = 1)
        {
            Film = film;
            var side = films switch { 1 => Alone, 2 => OfTwo, 3 => OfThree, _ => OfMany };
            m_Frame.AsPoster(side);
            m_Poster.Sprite = CinemaLook.Poster(film.Icon);
            (m_Name.Content, m_Payment.Content, m_Time.Content) =
                (LocalizeStub.Localize(film.Name), Money.FormatWithStrip(film.Price), TimeText.Of(film.EndDate - TimeMaster.UnixNow));
            m_Progress.Value = film.ProgressAt(TimeMaster.UnixNow);
        }
    }
}
