/*
 * Follows one running film and offers to stop it. Prepare stores the film and fills what stays
 * fixed, so it has to come before Show; Show and ShowTime then refresh the time left and the bar
 * from the film's dates and the clock. Stopping only raises a signal with the studio and the film.
 */
using Material.Icons;
using Utils.Timer;

namespace App.Core.Businesses;

/// <summary>Running film: what it brings and when. It can be given up here.</summary>
public sealed class CinemaProjectWindow : FurtherWindow<Cinema>
{
    private const float HeadHeight = 1380;

    private readonly Text m_Name, m_Payment, m_Time;
    private readonly Image m_Poster;
    private readonly Slider m_Progress;
    /// <summary>
    /// An empty film until Prepare runs, so the field is not null.
    /// </summary>
    private CinemaProject m_Film = new();

    public CinemaProjectWindow()
    {
        Kit.Page(Node.Named("CinemaProjectWindow"), Look.Pink,
            Kit.Row(0, Kit.GiveAway(out var stop, MaterialIconKind.Stop).Named("Stop filming").Says(Cinema.Texts, "movie/stop")),
            out var close, out var head, HeadHeight,
            Kit.Text(out m_Name, Look.Figure),
            Kit.Row(24,
                Kit.Told(Kit.Text(Look.Label).Says(Cinema.Texts, "movie/will_pay"), out m_Payment, Look.Title.In(Look.Gold)),
                Kit.Told(Kit.Text(Look.Label).Says(Cinema.Texts, "movie/time_left"), out m_Time, Look.Title)),
            Kit.Bar(out m_Progress, Look.GoldFill, 36),
            Kit.Paragraph(Look.Heading.In(Look.Dim)).Says(Cinema.Texts, "movie/stop_text"));
        head.Picture = CinemaLook.Curtain(Canvas.Units.X, HeadHeight, Canvas.Units.X / 2);
        head.Node.Holding(CinemaLook.FramedPoster(out m_Poster, 820, 3).At(0.5f, 0.5f, 0, -70));
        close.OnClick.ReplaceAll(Close);
        // The film is read at the click, because Prepare replaces it after this handler was made.
        stop.OnClick.ReplaceAll(
            () => EventManagerWithContextClean.Trigger<CloseCinemaProjectSignal, CloseCinemaProjectInfo>(new(Business, m_Film)));
    }

    public void Prepare(CinemaProject film)
    {
        m_Film = film;
        (m_Name.Content, m_Payment.Content) = (LocalizeStub.Localize(film.Name), Money.Format(film.Price));
        m_Poster.Sprite = CinemaLook.Poster(film.Icon);
    }

    public override void Show() => UpdateTime();

    /// <summary>Closes once the film has ended: nobody gives up a finished film.</summary>
    public override void ShowTime()
    {
        // The check also writes IsCompleted into the film itself, so the end noticed here lasts
        // beyond this window.
        if (m_Film.CheckCompletion(TimeMaster.UnixNow)) Close();
        else UpdateTime();
    }

    private void UpdateTime()
    {
        // For a film from 1000 to 1600, a clock at 1450 leaves 150 seconds and fills the bar to
        // 0.75.
        m_Time.Content = CinemaLook.Time(m_Film.EndDate - TimeMaster.UnixNow);
        m_Progress.Value = m_Film.ProgressAt(TimeMaster.UnixNow);
    }
}
