/*
 * Shows a land on which cities are placed, one by code and more by taps. Both ways go through Put,
 * which adds the city to m_map, marks it and settles its anchors. OnCreated then says the JSON of
 * the whole map, while a tap says only the data of the new city.
 */
using System.Numerics;
using App.Core.Investments.Estates;
using Engine;

namespace Samples;

/// <summary>Cities are put on a country's land by hand, and written as the configuration of the real estate wants them.</summary>
public sealed class MapSample()
    : GameSample(
        "A city is put on the map where it lies. The tool writes all of them for the configuration: (0, 0) is the lower left corner of the land."), IPointerClick
{
    private const float Height = 360;

    private readonly TestMap m_map = new();

    protected override void OnCreated()
    {
        var land = new LandGraphic("land-usa") { CatchesTaps = true };
        Stage.Add(m_map.Node.Sized(Height / land.Proportion, Height).At(0.5f, 0.5f)).Attach(land);
        Put("Denver", m_map.Node.ToWorld(m_map.Node.Rect.Center - new Vector2(60, 0)));
        foreach (var line in m_map.CreateJson().Split('\n')) Say(line.TrimEnd());
    }

    void IPointerClick.OnPointerClick(PointerEvent e)
    {
        var city = Put("Another one", e.Position);
        Say($"{city.GetDto()}");
    }

    private City Put(string name, Vector2 place)
    {
        var city = m_map.Node.Add(new City(name));
        city.Node.Add(Kit.Frame(Look.Gold, 15).Square(30).At(0.5f, 0.5f));
        // The city must already be a child of the map and stand in its place when UpdateAnchors
        // runs, since the anchors are worked out from where it is.
        city.Node.WorldPosition = place;
        city.UpdateAnchors();
        return city;
    }
}
