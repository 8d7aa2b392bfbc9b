using Material.Icons;

namespace App.Core.Businesses;

/// <summary>All films that can be made, with the skill that each wants; what the free people cover is green.</summary>
public sealed class CinemaNewProjectsWindow : WindowView
{
    private readonly Button m_Close;
    private readonly Node m_Rows;
    private readonly ScrollView m_Scroll;
    private readonly List<(CinemaProjectDto Film, Text[] Needs)> m_Panels = [];
    private Cinema? m_Studio;

    public CinemaNewProjectsWindow() => Kit.Page(
        Node.Named("CinemaNewProjectsWindow"),
        Look.Pink,
        Kit.Text(Look.Title).Says(Cinema.Texts, "movie/choose_film"),
        out m_Close,
        Kit.List(out m_Scroll, out m_Rows, 28));

    public void Init(IEnumerable<CinemaProjectDto> films)
    {
        m_Close.OnClick.Set(Close);
        foreach (var film in films)
        {
            var needs = new Text[4];
            var row = Kit.Row(26, [.. Enum.GetValues<CinemaEmployeeCategory>().Select(category => Kit.Row(8,
                Kit.Picture(out _, CinemaLook.Person(CinemaLook.Face(category)), 76),
                Kit.Text(out needs[(int)category], Look.Label.In(Look.Text), $"{film.Need(category)}")))]);
            m_Rows.Add(Kit.Entry(out var button, 400, CinemaLook.FramedPoster(out var poster, 274),
                [
                    Kit.Text(Look.Heading, LocalizeStub.Localize(film.Name)),
                    Kit.Text(Look.Heading.In(Look.Gold), CinemaLook.Money.FormatWithStrip(film.Profit * 100)),
                    Kit.Row(10,
                        Kit.Icon(MaterialIconKind.TimerOutline, 48, Look.Dim),
                        Kit.Text(Look.Label, $"{TimeText.Brief(film.ExpertTime)} – {TimeText.Brief(film.NoviceTime)}")),
                    row,
                ]).Named(film.Name));
            poster.Sprite = CinemaLook.Poster(film.Icon);
            button.OnClick.Set(() => m_Studio!.OpenNewProject(film));
            m_Panels.Add((film, needs));
        }
    }

    public void Prepare(Cinema studio)
    {
        m_Studio = studio;
        m_Scroll.VerticalPosition = 1;
    }

    public void UpdateInterface()
    {
        var skills = m_Studio!.Data.Employees.ToLookup(one => one.Category, one => one.Skill);
        foreach (var (film, needs) in m_Panels)
            foreach (var category in Enum.GetValues<CinemaEmployeeCategory>())
                needs[(int)category].Color = film.Need(category) == 0 ? Look.Dim : skills[category].Sum() >= film.Need(category) ? Look.Green : Look.Red;
    }
}
