/*
 * Shows a studio's running or finished films as cards in a grid; the flag given to the constructor
 * decides which, and with it the texts, the footer and what a tap does. Show reads the films again
 * but arranges the cards only if the window is inactive or the films differ from the shown ones.
 * ShowTime refreshes running cards and hides those that ended. Collecting hides the cards first
 * and then passes their films on through a signal.
 */
using App.Core.Currency;
using App.Core.UI;
using Material.Icons;
using Utils.Timer;

namespace App.Core.Businesses;

/// <summary>Films that are being made, or those that wait to be collected.</summary>
public sealed class CinemaProjectsWindow : FurtherWindow<Cinema>
{
    private const float Between = 36;

    private readonly bool m_IsFinished;
    private readonly Node m_Nothing, m_Footer;
    private readonly Grid m_Grid;
    /// <summary>
    /// The code below relies on Shown leaving out the cards whose node was switched off: that is
    /// how hidden cards stop counting.
    /// </summary>
    private readonly ShortList<FilmPanel> m_Panels;

    public CinemaProjectsWindow(string name, bool isFinished)
    {
        m_IsFinished = isFinished;
        Kit.Page(Node.Named(name), Look.Pink,
            Kit.Row(32,
            [
                Kit.Text(Look.Title).Says(Cinema.Texts, isFinished ? "movie/finished" : "movie/filming").Wide(0).Grow(),
                // What is collected flies there.
                .. isFinished ? [new BalancePill().Node] : Array.Empty<Node>(),
            ]),
            out var close,
            Kit.List(out _, out var rows),
            Kit.Nothing(AssetCatalog.Picture("camera"),
                Kit.Paragraph(Look.Heading.In(Look.Dim)).Says(Cinema.Texts, isFinished ? "movie/no_finished" : "movie/no_filming")).As(out m_Nothing));
        m_Grid = rows.Add(new Node("Films").As(out var cells)).Attach(new Grid { Spacing = new(Between), Padding = new Edges(0, 0, 0, 380) });
        m_Panels = new(cells, () =>
        {
            var panel = new FilmPanel(isFinished);
            // The handler keeps the card, not a film, so a card that is filled again acts on the
            // film it has now.
            panel.Button.OnClick.ReplaceAll(() => Tap(panel));
            return panel;
        });
        Node.Add(Kit.Footer(Kit.Button(out var main, ButtonStyle.Buy with { Height = 210 }, icon: isFinished ? null : MaterialIconKind.Plus)
            .Named(isFinished ? "Collect all" : "New film")
            .Says(Cinema.Texts, isFinished ? "movie/collect_all" : "movie/new")).As(out m_Footer));
        close.OnClick.ReplaceAll(Close);
        main.OnClick.ReplaceAll(() =>
        {
            // Copied into an array first, since Collect switches the cards off and so changes
            // Shown.
            if (isFinished) Collect([.. m_Panels.Shown]);
            else EventManagerWithContextClean.Trigger<OpenNewProjectsWindowSignal, IBusiness>(Business);
        });
    }

    public override void Show()
    {
        // Compared in order, and by reference, with the films on the shown cards. If B of A, B and
        // C ends, ShowTime hides its card; a later Show with A and C finds the same sequence and
        // arranges nothing.
        CinemaProject[] films = [.. m_IsFinished ? Business.FinishedFilms : Business.RunningFilms];
        // Before the player's eyes nothing moves because a film has gone.
        if (!IsActive || !films.SequenceEqual(m_Panels.Shown.Select(panel => panel.Film))) Arrange(films);
        TellWhetherEmpty();
    }

    private void Arrange(CinemaProject[] films)
    {
        // Up to two films share one column, and from three on there are two.
        m_Grid.Columns = films.Length <= 2 ? 1 : 2;
        // Margins on both sides and the gaps between columns come off first: 1400 units with
        // margins of 50 and two columns would leave (1400 - 100 - 36) / 2 = 632 each.
        var width = (Canvas.Units.X - 2 * Look.Margin - (m_Grid.Columns - 1) * Between) / m_Grid.Columns;
        // Two lie below each other and fill the screen.
        var isLying = films.Length == 2;
        // The cell and the card must get the same width and isLying, or the poster would not fit
        // the height reserved for it.
        m_Grid.CellSize = new(width, FilmPanel.HeightFor(width, isLying, m_IsFinished));
        m_Panels.Show(films, (panel, film) => panel.Show(film, width, isLying));
    }

    public override void ShowTime()
    {
        if (m_IsFinished) return;
        // Hiding a card inside the loop changes Shown, so the loop goes over a copy.
        foreach (var panel in m_Panels.Shown.ToArray())
        {
            panel.UpdateTime();
            // CheckCompletion also marks the film as completed, so a card hidden here does not
            // return if the clock goes back.
            panel.Node.SetActive(!panel.Film.CheckCompletion(TimeMaster.UnixNow));
        }
        TellWhetherEmpty();
    }

    private void TellWhetherEmpty()
    {
        var isEmpty = !m_Panels.Shown.Any();
        m_Nothing.SetActive(isEmpty);
        // Collecting needs at least one card. A new film can be begun from an empty list too, but
        // not while the studio has a Raid.
        m_Footer.SetActive(m_IsFinished ? !isEmpty : Business.Raid == null);
    }

    private void Tap(FilmPanel panel)
    {
        if (m_IsFinished) Collect(panel);
        else EventManagerWithContextClean.Trigger<OpenCinemaProjectSignal, OpenCinemaProjectInfo>(new(Business, panel.Film));
    }

    private void Collect(params FilmPanel[] panels)
    {
        // Hidden before the sale begins, so the empty notice and the footer are already right
        // while it plays.
        foreach (var panel in panels) panel.Node.SetActive(false);
        TellWhetherEmpty();
        // The films are taken from the cards now, so the later callback does not depend on what
        // the cards show by then.
        var films = new CinemaCompleteProjectInfo(Business, [.. panels.Select(panel => panel.Film)]);
        // Starts at the first collected card, or at the window itself if there is none.
        Celebration.Sale(
            panels.Length > 0 ? panels[0].Node : Node,
            () => EventManagerWithContextClean.Trigger<CompleteCinemaProjectsSignal, CinemaCompleteProjectInfo>(films),
            wasMadeForIt: true);
    }

    /// <summary>Card of a film: its poster, what it pays, and how long it still takes.</summary>
    private sealed class FilmPanel : Component
    {
        private const float Side = 40, LyingPoster = 720;

        private readonly Line m_Line = new(Axis.Vertical) { Padding = new Edges(Side, Side), Spacing = 20, FillsAcross = true };
        private readonly Node m_Frame;
        private readonly Image m_Poster;
        private readonly Text m_Name, m_Payment, m_Time;
        private readonly Slider m_Progress;

        public FilmPanel(bool isFinished)
        {
            Kit.ButtonFrame(out var button, Look.CardFill, 100, Look.CardRadius).Named("Film").Attach(this);
            Node.Attach(m_Line);
            Node.Holding(
                Kit.Row(0, Align.Center, CinemaLook.FramedPoster(out m_Poster, 100).As(out m_Frame)),
                Kit.Column(20,
                    Kit.Paragraph(out m_Name, Look.Value, align: TextAlign.Left).High(140),
                    Kit.Text(out m_Payment, Look.Heading.In(isFinished ? Look.Green : Look.Gold)),
                    Kit.Column(10,
                        Kit.Row(16, Kit.Icon(MaterialIconKind.TimerOutline, 50, Look.Gold), Kit.Text(out m_Time, Look.Value.In(Look.Gold))),
                        Kit.Bar(out m_Progress, Look.GoldFill, 30)).As(out var running)).Grow().As(out var facts));
            facts.Get<Line>()!.AlignAlong = Align.Center;
            // Hidden, not left out, for finished films, so UpdateTime can fill the time and the
            // bar in both cases.
            running.SetActive(!isFinished);
            Button = button;
        }

        /// <summary>
        /// An upright card 632 wide has a poster 632 - 80 = 552 wide; its height is that times
        /// PosterShape, plus 350, or 480 when time and bar show below. A lying card has a poster
        /// 720 wide whatever its width, and adds only the two paddings.
        /// </summary>
        public static float HeightFor(float width, bool isLying, bool isFinished) =>
            CinemaLook.PosterShape * PosterFor(width, isLying) + (isLying ? 2 * Side : isFinished ? 350 : 480);
        private static float PosterFor(float width, bool isLying) => isLying ? LyingPoster : width - 2 * Side;

        public Button Button { get; }
        public CinemaProject Film { get; private set; } = new();

        /// <summary>
        /// Cards are used again for other films and layouts, so whatever depends on either has to
        /// be set here.
        /// </summary>
        public void Show(CinemaProject film, float width, bool isLying)
        {
            Button.Subject = Film = film;
            m_Line.Axis = isLying ? Axis.Horizontal : Axis.Vertical;
            m_Frame.AsPoster(PosterFor(width, isLying));
            m_Poster.Sprite = CinemaLook.Poster(film.Icon);
            (m_Name.Content, m_Payment.Content) = (LocalizeStub.Localize(film.Name), Money.Format(film.Price));
            UpdateTime();
        }

        public void UpdateTime()
        {
            m_Time.Content = CinemaLook.Time(Film.EndDate - TimeMaster.UnixNow);
            m_Progress.Value = Film.ProgressAt(TimeMaster.UnixNow);
        }
    }
}
