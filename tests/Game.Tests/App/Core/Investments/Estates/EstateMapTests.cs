/*
 * Walks through the estate maps in a running game and measures what is drawn there. The
 * constructor starts a game, adds money and goes to the choice of countries, so a test begins by
 * naming its country. View finds the map's scroll view anew at each use, and Box turns a node into
 * a rectangle in world space for comparison. The last test needs no country: it builds a small map
 * from bare nodes and checks the JSON made from it.
 */
using System.Numerics;
using App.Core.Currency;
using App.Core.Investments.Estates;
using Driver;
using Engine;
using Newtonsoft.Json.Linq;
using Xunit;

namespace Game.Tests;

public sealed class EstateMapTests : IDisposable
{
    private readonly GameDriver m_game = new();

    /// <summary>
    /// Money is counted in cents, so the sum added below is 100 million dollars. It must be there
    /// before the walk, which ends with the countries on screen.
    /// </summary>
    public EstateMapTests()
    {
        m_game.Play();
        m_game.Get<SoftCurrencyController>().Add(100_000_000_00);
        m_game.Walk("InvestmentsToggle", "EstateToggle");
    }

    public void Dispose() => m_game.Dispose();

    private PinchScrollRect View => m_game.Game.Scenes.FindAll<PinchScrollRect>().Single();

    public static TheoryData<string> Countries => ["portugal", "greece", "spain", "italy", "germany", "japan", "uk", "usa"];

    [Theory, MemberData(nameof(Countries))]
    public void Names_and_markers_do_not_cover_each_other_at_any_zoom(string country)
    {
        m_game.Walk(country);
        // A frame has to run after each change of zoom, otherwise the boxes would be measured in
        // the old layout.
        for (var zoom = 1f; zoom <= 2; zoom += 0.1f)
        {
            View.SetZoom(zoom, Vector2.Zero);
            m_game.Frame();
            var names = View.Node.GetAllInChildren<CityLabel>().Select(name => Box(name.Node.Children[0])).ToArray();
            var markers = View.Node.GetAllInChildren<EstateMapPanel>().Select(marker => Box(marker.Node)).ToArray();
            Assert.Equal(names.Length, markers.Length);
            // Each pair is compared once. Boxes count as covered when they overlap by more than 12
            // on both axes: 0 to 100 against 90 to 190 share only 10 and pass, against 80 to 180
            // they share 20 and fail if the heights overlap as much.
            for (var i = 0; i < markers.Length; i++)
                Assert.False(markers.Skip(i + 1).Any(other => IsCovered(markers[i], other)), $"zoom {zoom}: marker {i}");
            for (var i = 0; i < names.Length; i++)
                Assert.False(names.Skip(i + 1).Any(other => IsCovered(names[i], other)) || markers.Any(marker => IsCovered(names[i], marker)),
                    $"zoom {zoom}: {View.Node.GetAllInChildren<CityLabel>().ElementAt(i).City.Name}");
        }
    }

    /// <summary>The soft edge of a marker may touch a name.</summary>
    private static bool IsCovered(Rect a, Rect b) =>
        MathF.Min(a.XMax, b.XMax) - MathF.Max(a.XMin, b.XMin) > 12 && MathF.Min(a.YMax, b.YMax) - MathF.Max(a.YMin, b.YMin) > 12;

    /// <summary>
    /// Corners 0 and 2 lie opposite each other, the lower left and the upper right, so their
    /// difference is width and height.
    /// </summary>
    private static Rect Box(Node node)
    {
        var corners = node.WorldCorners();
        return new Rect(corners[0].X, corners[0].Y, corners[2].X - corners[0].X, corners[2].Y - corners[0].Y);
    }

    [Fact]
    public void The_buttons_zoom_by_steps_and_steadily_while_they_are_held()
    {
        // One tap leads from 1 to 1.5. Two more end at 2 and not at 2.5, so the zoom stops there,
        // and two taps back reach 1 again.
        m_game.Walk("italy", "Zoom in");
        Assert.Equal(1.5f, View.CurrentZoom);
        m_game.Walk("Zoom in", "Zoom in");
        Assert.Equal(2, View.CurrentZoom);
        m_game.Walk("Zoom out", "Zoom out");
        Assert.Equal(1, View.CurrentZoom);

        // Press and release are sent apart, with time between them, because a tap would give only
        // one step. The release must not change the zoom any more.
        var button = m_game.Find("Zoom in")!;
        m_game.Host.Send(new HostEvent.PointerPressed(button.ToWorld(button.Rect.Center)));
        m_game.Pass(2);
        m_game.Host.Send(new HostEvent.PointerReleased(button.ToWorld(button.Rect.Center)));
        m_game.Pass(1);
        Assert.Equal(2, View.CurrentZoom);
    }

    [Fact]
    public void A_marker_is_as_large_at_every_zoom()
    {
        m_game.Walk("spain");
        var size = Box(m_game.Find("madrid")!).Width;
        m_game.Host.Send(new HostEvent.Wheel(new Vector2(720, 1500), new Vector2(0, 1.5f)));
        m_game.Pass(1);
        Assert.True(View.CurrentZoom > 1.2f);
        // The marker is looked up and measured again after the wheel has zoomed the map; a tenth
        // of a unit is allowed for rounding.
        Assert.Equal(size, Box(m_game.Find("madrid")!).Width, 0.1f);
    }

    /// <summary>How the places of a map are made: put them on its land, and take the configuration from there.</summary>
    [Fact]
    public void Places_are_put_on_a_map_by_hand()
    {
        var land = new Node("Land").Sized(1000, 500);
        var map = land.Attach(new TestMap());
        var (lisbon, tower) = (land.Add(new City("Lisbon")), land.Add(new Estate("lisbon")));
        // Positions count from the middle of the land, the configuration from its lower left
        // corner as a share of its size: -250 / 1000 + 0.5 = 0.25 and 125 / 500 + 0.5 = 0.75.
        lisbon.Node.LocalPosition = tower.Node.LocalPosition = new Vector2(-250, 125);
        lisbon.UpdateAnchors();
        Assert.Contains("""{"name":"Lisbon","position":{"x":0.25,"y":0.75}}""", map.CreateJson().Replace(" ", "").ReplaceLineEndings(""));

        var written = JObject.Parse(map.FixEstateConfig(ShippedContent.Configuration("EstateDtoJson")!.ToString()));
        JToken PlaceOf(string estate) => written["estates"]!.First(one => (string)one["id"]! == estate)["position"]!;
        Assert.Equal((0.25f, 0.75f), ((float)PlaceOf("lisbon")["x"]!, (float)PlaceOf("lisbon")["y"]!));
        // Porto is not on this map, so it keeps the place it has in the shipped configuration.
        Assert.Equal(0.283f, (float)PlaceOf("porto")["x"]!);
        Assert.DoesNotContain("IsUsable", written.ToString());
    }
}
