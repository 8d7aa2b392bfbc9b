/*
 * Shows one cell with a face and a figure for each employee category. The constructor builds the
 * cells once and keeps their changeable parts in m_Skills; Show then asks the caller's function
 * for each figure, so the strip holds no numbers of its own.
 */
namespace App.Core.Businesses;

/// <summary>Skill in each category: what a film wants, or what people have.</summary>
public sealed class SkillStrip : Component
{
    private readonly List<(CinemaEmployeeCategory Category, Node Light, Text Figure)> m_Skills = [];

    public SkillStrip()
    {
        var strip = Kit.Well().Filled(Look.WellFill).Named("Skills").High(172);
        (strip.Get<Panel>()!.Radius, strip.Get<Line>()!.Padding, strip.Get<Line>()!.Spacing) = (56, new Edges(12, 0), 0);
        // Cells follow the values of the enum, so a category added there gets a cell here and
        // needs a face from CinemaLook.
        foreach (var category in Enum.GetValues<CinemaEmployeeCategory>())
        {
            strip.Add(Kit.Row(18, Align.Center,
                Kit.Frame(Look.ChosenFill, 46).Named("Light").Free().Fills().As(out var light),
                Kit.Picture(CinemaLook.Person(CinemaLook.Face(category)), 132),
                Kit.Text(out var figure, Look.Title)).Named($"{category}").High(148).Wide(0).Grow());
            m_Skills.Add((category, light, figure));
        }
        strip.Attach(this);
    }

    /// <summary>Fills the strip. One category may be `lit`; the others are pale then.</summary>
    public void Show(Func<CinemaEmployeeCategory, long> figure, CinemaEmployeeCategory? lit = null)
    {
        foreach (var (category, light, text) in m_Skills)
        {
            // Without a lit category this comparison is false for each cell: no light is shown,
            // and the figures keep the full text colour.
            light.SetActive(category == lit);
            (text.Content, text.Color) = ($"{figure(category)}", lit == null || category == lit ? Look.Text : Look.Dim);
        }
    }
}
