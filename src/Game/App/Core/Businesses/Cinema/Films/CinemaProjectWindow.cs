namespace App.Core.Businesses;

/// <summary>Asks before a running film is given up.</summary>
public sealed class CinemaProjectWindow : WindowView
{
    private readonly Text m_Name;
    private Cinema? m_Studio;
    private CinemaProject? m_Film;

    public CinemaProjectWindow()
    {
        Kit.Popup(Node.Named("CinemaProjectWindow"),
            Kit.Message(AssetCatalog.Picture("camera"), Look.Pink,
                Kit.Paragraph(out m_Name, Look.Title),
                Kit.Paragraph(out _, Look.Body).Says(Cinema.Texts, "movie/stop_text"),
                620),
            Kit.Button(out var goOn, ButtonStyle.Brand).Named("Go on").Says(Cinema.Texts, "movie/go_on"),
            Kit.Button(out var stop, ButtonStyle.Danger).Named("Stop filming").Says(Cinema.Texts, "movie/stop"));
        goOn.OnClick.Set(Close);
        stop.OnClick.Set(() =>
        {
            m_Studio!.CloseProject(m_Film!);
            Close();
        });
    }

    public void Prepare(Cinema studio, CinemaProject film)
    {
        (m_Studio, m_Film) = (studio, film);
        m_Name.Content = LocalizeStub.Localize(film.Name);
    }
}
