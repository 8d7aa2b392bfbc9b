/*
 * Drives windows and popups built by Kit inside a running game, to check that they stay usable
 * whether or not their content fits the screen. Show lays one out on the canvas and lets it
 * settle, then each test sends presses, moves or wheel turns and compares places in world
 * coordinates. Frames have to run between a change and its measurement, because sizes and
 * scrolling settle over them.
 */
using System.Numerics;
using Engine.Tests.Input;
using Xunit;

namespace Engine.Tests;

public class WindowTests
{
    private static Node Rows(int count) =>
        Kit.Column(20, [.. Enumerable.Range(1, count).Select(i => Kit.Well(Kit.Text(Look.Label, $"Row {i}")).Named($"Row {i}"))]).Named("Rows");

    private static Node Show(TestScreen screen, Func<Node, Node> layout)
    {
        var window = screen.Canvas.Add(layout(new Node("Window")));
        screen.Run.Frames(2);
        // The layout's outermost child is the frame whose height and corners the tests measure.
        return window.Children[0];
    }

    [Fact]
    public void A_window_higher_than_the_screen_scrolls_and_keeps_its_buttons_in_sight()
    {
        using var screen = new TestScreen();
        Node rows = Rows(40), buy = Kit.Button(out var button, ButtonStyle.Buy, "Buy"), last = rows.Children[^1];
        var frame = Show(screen, root => Kit.Window(root,
            Kit.Text(Look.Title, "Long"),
            out _,
            rows,
            Kit.Foot,
            Kit.Row(20, buy.Grow())));
        Assert.InRange(frame.Height, 2600, 2860);
        // Corner 0 serves as the bottom edge and corner 1 as the top, with y growing upwards.
        Assert.True(frame.WorldCorners()[0].Y < buy.WorldCorners()[0].Y);
        var clicks = 0;
        button.OnClick.Add(() => clicks++);
        var place = buy.ToWorld(buy.Rect.Center);
        screen.Press(place.X, place.Y);
        screen.Release(place.X, place.Y);
        Assert.Equal(1, clicks);

        Assert.True(last.WorldCorners()[0].Y < 0);
        screen.Send(new HostEvent.Wheel(new(700, 1500), new(0, -100)));
        screen.Run.Frames(120);
        // The last row began below the screen (y under 0) and must end at most 100 above the
        // button, which itself has not moved.
        Assert.InRange(last.WorldCorners()[0].Y, buy.WorldCorners()[1].Y, buy.WorldCorners()[1].Y + 100);
        Assert.Equal(place, buy.ToWorld(buy.Rect.Center));

        // Less to show: it is as high as that again.
        foreach (var row in rows.Children.Skip(3)) row.SetActive(false);
        screen.Run.Frames(60);
        Assert.InRange(frame.Height, 600, 1100);
        Assert.True(rows.Children[0].WorldCorners()[1].Y < frame.WorldCorners()[1].Y);
    }

    [Fact]
    public void Where_all_fits_a_tap_may_slip_a_little()
    {
        using var screen = new TestScreen();
        var clicks = 0;
        Node row = Kit.Button(out var button, ButtonStyle.Plain, "Sort"), text = Kit.Paragraph(Look.Body, "All of it fits.");
        button.OnClick.Add(() => clicks++);
        Show(screen, root => Kit.Popup(root, row, text));
        var place = row.ToWorld(row.Rect.Center);
        // The pointer slips 30 upwards between press and release, which must still count as one
        // click and leave the row where it was.
        screen.Drag(place, place + new Vector2(0, 30));
        screen.Release(place.X, place.Y + 30);
        Assert.Equal((1, place), (clicks, row.ToWorld(row.Rect.Center)));
    }
}
