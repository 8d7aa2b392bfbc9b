using Material.Icons;
using Utils.Timer;

namespace App.Core.Businesses;

/// <summary>The films that are made, or those that wait for their money.</summary>
public sealed class CinemaProjectsWindow : WindowView
{
    private readonly bool m_IsFinished;
    private readonly Button m_First;
    private readonly Button? m_CollectAll, m_Next;
    private readonly Node m_Rows, m_Nothing;
    private readonly List<FilmPanel> m_Panels = [];

    public CinemaProjectsWindow(string name, bool isFinished)
    {
        m_IsFinished = isFinished;
        Kit.Page(Node.Named(name), Look.Pink,
            Kit.Text(Look.Title).Says(Cinema.Texts, isFinished ? "movie/finished" : "movie/filming"),
            out var close,
            Kit.List(out _, out m_Rows, 28),
            Kit.Nothing(AssetCatalog.Picture("camera"),
                Kit.Paragraph(out _, Look.Heading.In(Look.Dim)).Says(Cinema.Texts, isFinished ? "movie/no_finished" : "movie/no_filming"),
                NewFilm(out m_First)).As(out m_Nothing));
        m_Rows.Get<Line>()!.Padding = new Edges(0, 0, 0, isFinished ? 380 : 90);
        if (isFinished)
            Node.Add(Kit.Footer(Kit.Button(out m_CollectAll, ButtonStyle.Buy with { Height = 210 })
                .Named("Collect all")
                .Says(Cinema.Texts, "movie/collect_all")));
        else m_Rows.Add(NewFilm(out m_Next));
        close.OnClick.Set(Close);
        m_CollectAll?.OnClick.Set(() => Collect([.. Studio!.FinishedFilms]));
        m_First.OnClick.Set(() => Studio!.OpenNewProjects());
        m_Next?.OnClick.Set(() => Studio!.OpenNewProjects());

        static Node NewFilm(out Button button) =>
            Kit.Button(out button, ButtonStyle.Buy, icon: MaterialIconKind.Plus).Named("New film").Says(Cinema.Texts, "movie/new");
    }

    public Cinema? Studio { get; private set; }

    public void Prepare(Cinema studio) => Studio = studio;

    public void UpdateInterface()
    {
        CinemaProject[] films = [.. m_IsFinished ? Studio!.FinishedFilms : Studio!.RunningFilms.OrderBy(film => film.EndDate)];
        while (m_Panels.Count < films.Length)
        {
            var panel = m_Rows.Add(new FilmPanel(m_IsFinished));
            panel.Button.OnClick.Set(() => { if (m_IsFinished) Collect([panel.Film!]); else Studio!.OpenProjectInfo(panel.Film!); });
            m_Panels.Add(panel);
            m_Next?.Node.SetLast();
        }
        for (var i = 0; i < m_Panels.Count; i++)
        {
            m_Panels[i].Node.SetActive(i < films.Length);
            if (i < films.Length) m_Panels[i].Show(films[i]);
        }
        m_Nothing.SetActive(films.Length == 0);
        // The fine comes first.
        m_First.Node.SetActive(Studio.Raid == null);
        m_Next?.Node.SetActive(films.Length > 0 && Studio.Raid == null);
        m_CollectAll?.Node.Parent!.SetActive(films.Length > 0);
    }

    private void Collect(CinemaProject[] films)
    {
        Studio!.CompleteProjects(films);
        UpdateInterface();
    }

    private sealed class FilmPanel : Component
    {
        private readonly Image m_Poster;
        private readonly Text m_Name, m_Payment, m_Time;
        private readonly Slider m_Progress;
        private readonly Node m_Running;

        public FilmPanel(bool isFinished)
        {
            Kit.Frame(Look.CardFill, Look.CardRadius, 16, catchesTaps: true).Named("Film").High(430).Attach(this);
            Node.Attach(new Line(Axis.Horizontal) { Padding = new Edges(36, 0, 44, 0), Spacing = 40, AlignAcross = Align.Center });
            Node.Holding(CinemaLook.FramedPoster(out m_Poster, 286), Kit.Column(14,
                Kit.Text(out m_Name, Look.Heading),
                Kit.Text(out m_Payment, Look.Heading.In(Look.Gold)),
                Kit.Row(16,
                    Kit.Bar(out m_Progress, Look.GoldFill, 30).Wide(0).Grow(),
                    Kit.Icon(MaterialIconKind.TimerOutline, 50, Look.Gold),
                    Kit.Text(out m_Time, Look.Label.In(Look.Gold))).As(out m_Running),
                Kit.Button(out var button, isFinished ? ButtonStyle.Buy with { Height = 140 } : ButtonStyle.Plain with { Height = 116 })
                    .Named(isFinished ? "Collect" : "Stop")
                    .Says(Cinema.Texts, isFinished ? "movie/collect" : "movie/stop")).Wide(0).Grow());
            m_Running.SetActive(!isFinished);
            Button = button;
        }

        public Button Button { get; }
        public CinemaProject? Film { get; private set; }

        public void Show(CinemaProject film)
        {
            Film = film;
            var now = TimeMaster.UnixNow;
            m_Poster.Sprite = CinemaLook.Poster(film.Icon);
            (m_Name.Content, m_Payment.Content, m_Time.Content) =
                (LocalizeStub.Localize(film.Name), CinemaLook.Money.FormatWithStrip(film.Price), TimeText.Of(film.EndDate - now));
            m_Progress.Value = (float)(now - film.StartDate) / Math.Max(1, film.EndDate - film.StartDate);
        }
    }
}
