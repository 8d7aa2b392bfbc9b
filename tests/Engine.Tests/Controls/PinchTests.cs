/*
 * Checks zooming a map inside a window, by wheel and by two fingers. Map builds the window with
 * the map centred in it, and the tests send raw host events and read CurrentZoom, IsPinching and
 * the map's place. What was under the pointer or finger is noted before a movement and compared
 * after it.
 */
using System.Numerics;
using Engine.Tests.Input;
using Xunit;

namespace Engine.Tests.Controls;

public class PinchTests
{
    /// <summary>A map of 1000 x 1000 in a window of 500 x 500.</summary>
    private static PinchScrollRect Map(TestScreen screen, out Node map)
    {
        var view = screen.Box(0, 0, 500, 500);
        map = screen.Box(0, 0, 1000, 1000, view);
        var scroll = view.Attach(new PinchScrollRect { Content = map });
        scroll.NormalizedPosition = new(0.5f);
        screen.Run.Frames();
        return scroll;
    }

    private static void AssertNear(Vector2 expected, Vector2 actual) => Assert.True(Vector2.Distance(expected, actual) < 1, $"{actual} instead of {expected}");

    [Fact]
    public void The_wheel_zooms_at_the_pointer_and_never_shows_more_than_the_map()
    {
        using var screen = new TestScreen();
        var scroll = Map(screen, out var map);
        var place = new Vector2(100, 400);
        // The place as a share of the map, which holds at any zoom: the centred map spans -250 to
        // 750, so (100, 400) is (0.35, 0.65).
        var under = (map.FromWorld(place) - new Vector2(map.Rect.XMin, map.Rect.YMin)) / map.Size;
        Vector2 Seen() => (map.FromWorld(place) - new Vector2(map.Rect.XMin, map.Rect.YMin)) / map.Size;

        screen.Send(new HostEvent.Wheel(place, new(0, 2)));
        Assert.True(scroll.IsPinching);
        screen.Run.Frames(60);
        // Two notches of 1.2 each make 1.44. The zoom glides there over several frames, and
        // IsPinching stays true until it arrives.
        Assert.Equal(1.44f, scroll.CurrentZoom, 3);
        Assert.False(scroll.IsPinching);
        AssertNear(under * 1000, Seen() * 1000);
        Assert.Equal(Vector2.Zero, scroll.Velocity);

        screen.Send(new HostEvent.Wheel(new(0), new(0, 20)));
        screen.Run.Frames(60);
        Assert.Equal(2, scroll.CurrentZoom);
        scroll.NormalizedPosition = new(1);
        // Halving the zoom about (0, 0) alone would draw the map's far corner from (500, 500) to
        // (250, 250) and bare the window. So the corner is checked in each frame, not just at the
        // end.
        screen.Send(new HostEvent.Wheel(new(0), new(0, -20)));
        for (var i = 0; i < 60; i++)
        {
            screen.Run.Frames();
            Assert.True(map.WorldCorners()[2] is { X: > 499.9f, Y: > 499.9f }, $"{map.WorldCorners()[2]}");
        }
        Assert.Equal(1, scroll.CurrentZoom);
    }

    [Fact]
    public void Two_fingers_zoom_and_the_one_that_stays_moves_the_map()
    {
        using var screen = new TestScreen();
        var scroll = Map(screen, out var map);
        screen.Send(new HostEvent.PointerPressed(new(200, 250), 0), new HostEvent.PointerPressed(new(300, 250), 1));
        screen.Send(new HostEvent.PointerMoved(new(175, 250), 0));
        Assert.False(scroll.IsPinching);
        screen.Send(new HostEvent.PointerMoved(new(325, 250), 1));
        Assert.True(scroll.IsPinching);
        // The pinch began with the fingers 150 apart, so 165 / 150 gives 1.1. The next move
        // multiplies that zoom by 166.5 / 150 = 1.11, again measured from the 150 and not from the
        // step before.
        screen.Send(new HostEvent.PointerMoved(new(160, 250), 0));
        Assert.Equal(1.1f, scroll.CurrentZoom, 3);
        screen.Send(new HostEvent.PointerMoved(new(326.5f, 250), 1));
        Assert.Equal(1.1f * 1.11f, scroll.CurrentZoom, 3);

        screen.Send(new HostEvent.PointerReleased(new(160, 250), 0));
        Assert.False(scroll.IsPinching);
        // Noted after the first finger is lifted and before the other moves: this point of the map
        // has to travel with the remaining finger.
        var (zoom, before) = (scroll.CurrentZoom, map.FromWorld(new(326.5f, 250)));
        screen.Send(new HostEvent.PointerMoved(new(300, 300), 1));
        AssertNear(before, map.FromWorld(new(300, 300)));
        screen.Send(new HostEvent.PointerReleased(new(300, 300), 1));
        screen.Run.Frames(300);
        Assert.Equal(zoom, scroll.CurrentZoom);
        Assert.Equal(Vector2.Zero, scroll.Velocity);
    }
}
