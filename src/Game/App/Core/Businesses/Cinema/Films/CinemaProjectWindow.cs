using Material.Icons;
using Utils.Timer;

namespace App.Core.Businesses;

/// <summary>A film that is being made: what it brings and when; it can be given up here.</summary>
public sealed class CinemaProjectWindow : StudioWindow
{
    private const float HeadHeight = 1010;

    private readonly Text m_Name, m_Payment, m_Time;
    private readonly Image m_Poster;
    private readonly Slider m_Progress;
    private CinemaProject m_Film = new();

    public CinemaProjectWindow()
    {
        Kit.Window(Node.Named("CinemaProjectWindow"), out var head, HeadHeight, out var close,
            Kit.Text(out m_Name, Look.Title),
            Kit.Row(24,
                Kit.Told(Kit.Text(Look.Label).Says(Cinema.Texts, "movie/will_pay"), out m_Payment, Look.Value.In(Look.Gold)),
                Kit.Told(Kit.Text(Look.Label).Says(Cinema.Texts, "movie/time_left"), out m_Time)),
            Kit.Bar(out m_Progress, Look.GoldFill, 36),
            Kit.Paragraph(Look.Label).Says(Cinema.Texts, "movie/stop_text"),
            Kit.Button(out var stop, ButtonStyle.Danger, icon: MaterialIconKind.Stop).Named("Stop filming").Says(Cinema.Texts, "movie/stop"));
        head.Picture = CinemaLook.Curtain(1334, HeadHeight, 667);
        head.Node.Holding(CinemaLook.FramedPoster(out m_Poster, 620, 3).At(0.5f, 0.5f));
        close.OnClick.Set(Close);
        stop.OnClick.Set(
            () => EventManagerWithContextClean.Trigger<CloseCinemaProjectSignal, CloseCinemaProjectInfo>(new(Studio, m_Film)));
    }

    public void Prepare(Cinema studio, CinemaProject film) => (Studio, m_Film) = (studio, film);

    public override void UpdateInterface()
    {
        (m_Name.Content, m_Payment.Content) = (LocalizeStub.Localize(m_Film.Name), Money.FormatWithStrip(m_Film.Price));
        m_Poster.Sprite = CinemaLook.Poster(m_Film.Icon);
        ShowTime();
    }

    /// <summary>What has ended cannot be given up any more.</summary>
    public override void SecondUpdate()
    {
        if (m_Film.CheckCompletion(TimeMaster.UnixNow)) Close();
        else ShowTime();
    }

    private void ShowTime()
    {
        m_Time.Content = TimeText.Of(m_Film.EndDate - TimeMaster.UnixNow);
        m_Progress.Value = m_Film.ProgressAt(TimeMaster.UnixNow);
    }
}
