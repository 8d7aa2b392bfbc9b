/*
 * Checks how a ScrollView moves its content by finger, wheel and code, and where that comes to
 * rest. List builds a window 500 high over rows of a given height, so the rows may rest between 0
 * and their height less 500, or at 0 if they are shorter. The tests send input, run frames and
 * read the rows' anchored y, the Velocity and the OnChanged reports. The last test does all this
 * at random and checks only the state in which it ends.
 */
using System.Numerics;
using Engine.Tests.Input;
using Xunit;

namespace Engine.Tests.Controls;

public class ScrollViewTests
{
    /// <summary>A list of this height in a window 500 high; its anchored y is the distance scrolled.</summary>
    private static ScrollView List(TestScreen screen, float height, out Node rows)
    {
        var node = screen.Box(0, 0, 400, 500);
        // Anchors and pivot lie on the window's top edge, so y = 0 shows the beginning and a
        // growing y lifts the rows towards their end. A SizeDelta of 0 across keeps them as wide
        // as the window.
        rows = node.Add(
            new Node { AnchorMin = new(0, 1), AnchorMax = Vector2.One, Pivot = new(0.5f, 1), SizeDelta = new(0, height), AnchoredPosition = Vector2.Zero });
        return node.Attach(new ScrollView { Content = rows });
    }

    [Fact]
    public void What_is_revealed_is_moved_no_further_than_into_view()
    {
        using var screen = new TestScreen();
        var scroll = List(screen, 3000, out var rows);
        var row = rows.Add(new Node().AtTop(200, 700));
        screen.Run.Frames();
        // The row reaches from 700 to 900 below the top. With 100 more below it, 1000 has to be in
        // view, and 1000 - 500 = 500. The next call finds the row in view and moves nothing;
        // coming from the end, the list goes back only to the row's top, 700.
        scroll.Reveal(row, below: 100);
        Assert.Equal(500, rows.AnchoredPosition.Y, 1f);
        scroll.Reveal(row);
        Assert.Equal(500, rows.AnchoredPosition.Y, 1f);
        scroll.VerticalPosition = 0;
        scroll.Reveal(row);
        Assert.Equal(700, rows.AnchoredPosition.Y, 1f);
    }

    [Fact]
    public void A_thrown_list_glides_on_and_comes_to_rest_inside_its_edges()
    {
        using var screen = new TestScreen();
        var scroll = List(screen, 3000, out var rows);
        var raised = 0;
        scroll.OnChanged.Add(_ => raised++);
        screen.Run.Frames();
        // Reports from the first layout do not count; from here each of the three moves must give
        // one.
        raised = 0;
        screen.Drag(new(100, 100), new(100, 140), new(100, 180), new(100, 220));
        // The finger travels 120 but the list about 100: some of the way is used up before the
        // drag takes hold.
        Assert.Equal(100, rows.AnchoredPosition.Y, 3f);
        Assert.Equal(3, raised);
        Assert.True(scroll.Velocity.Y > 500);
        screen.Release(100, 220);
        screen.Run.Frames(300);
        var rest = rows.AnchoredPosition.Y;
        Assert.InRange(rest, 300, 2500);
        Assert.Equal(Vector2.Zero, scroll.Velocity);
        // A list at rest must be silent, so ten more frames may add no report.
        var after = raised;
        screen.Run.Frames(10);
        Assert.Equal(after, raised);

        scroll.VerticalPosition = 1;
        screen.Drag(new(100, 400), new(100, 300), new(100, 100));
        Assert.InRange(rows.AnchoredPosition.Y, -200, -50);
        screen.Release(100, 100);
        screen.Run.Frames(60);
        Assert.Equal(0, rows.AnchoredPosition.Y, 0.01f);
    }

    [Fact]
    public void A_tap_on_a_gliding_list_stops_it_and_uses_nothing_in_it()
    {
        using var screen = new TestScreen();
        // The list is this long so that it is still gliding after twenty frames, far from its end.
        var scroll = List(screen, 30000, out var rows);
        var used = 0;
        rows.Attach(new Panel { CatchesTaps = true });
        rows.Attach(new Button()).OnClick.Add(() => used++);
        screen.Run.Frames();
        screen.Drag(new(100, 100), new(100, 140), new(100, 180), new(100, 220));
        screen.Release(100, 220);
        screen.Run.Frames(20);
        Assert.True(scroll.Velocity.Y > 500);
        // The first tap is spent on stopping the list; only the second reaches the button.
        screen.Tap(300, 400);
        Assert.Equal((0, Vector2.Zero), (used, scroll.Velocity));
        screen.Tap(300, 400);
        Assert.Equal(1, used);

        // The wheel is no throw: whoever turns it looks where the list goes.
        screen.Send(new HostEvent.Wheel(new(100, 100), new(0, -1)));
        screen.Run.Frames(8);
        screen.Tap(300, 400);
        Assert.Equal(2, used);
    }

    [Fact]
    public void At_its_edge_content_gives_way_and_comes_back()
    {
        using var screen = new TestScreen();
        List(screen, 3000, out var rows);
        screen.Run.Frames();
        screen.Drag(new(100, 400), new(100, 300), new(100, 200), new(100, 100));
        // Pulled 300 past its beginning, the content follows less than half the way, and after the
        // release it returns to 0.
        Assert.Equal(-130, rows.AnchoredPosition.Y, 30f);
        screen.Release(100, 100);
        screen.Run.Frames(300);
        Assert.Equal(0, rows.AnchoredPosition.Y, 0.01f);
    }

    [Fact]
    public void A_list_that_became_shorter_shows_its_end_at_once()
    {
        using var screen = new TestScreen();
        var scroll = List(screen, 3000, out var rows);
        scroll.VerticalPosition = 0;
        screen.Run.Frames();
        rows.SizeDelta = new(0, 700);
        screen.Run.Frames();
        // The end of 700 in a window of 500 is at 200. One frame must be enough to get there from
        // 2500, with no glide and no speed left over.
        Assert.Equal(200, rows.AnchoredPosition.Y, 0.01f);
        Assert.Equal(Vector2.Zero, scroll.Velocity);
    }

    [Fact]
    public void Positions_can_be_read_and_set_while_hidden()
    {
        using var screen = new TestScreen();
        var scroll = List(screen, 1500, out var rows);
        Assert.Equal(1, scroll.VerticalPosition);
        scroll.Node.SetActive(false);
        scroll.VerticalPosition = 0.25f;
        // VerticalPosition is 1 at the top and 0 at the end: (1 - 0.25) * (1500 - 500) = 750. It
        // holds at once, without a frame and while the node is hidden.
        Assert.Equal(750, rows.AnchoredPosition.Y);
        scroll.Node.SetActive(true);
        screen.Run.Frames(5);
        Assert.Equal(new Vector2(0, 0.25f), scroll.NormalizedPosition);
        rows.SetSize(Axis.Vertical, 200);
        screen.Run.Frames(60);
        Assert.Equal(0, rows.AnchoredPosition.Y, 0.01f);
        // Rows shorter than the window have no way to scroll; they go to the top, which reads as
        // 1.
        Assert.Equal(1, scroll.VerticalPosition);
    }

    [Fact]
    public void The_wheel_moves_with_speed_and_stops_at_the_edge()
    {
        using var screen = new TestScreen();
        var scroll = List(screen, 800, out var rows);
        screen.Run.Frames();
        var fastest = 0f;
        // Velocity is read inside the reports, because it is gone once the list has stopped.
        scroll.OnChanged.Add(_ => fastest = Math.Max(fastest, scroll.Velocity.Y));
        screen.Send(new HostEvent.Wheel(new(100), new(0, -1)));
        screen.Run.Frames(60);
        Assert.Equal(260, rows.AnchoredPosition.Y, 1f);
        Assert.True(fastest > 100);
        // One notch moved the list 260 and only 40 are left, so three more would go far past the
        // end. Unlike a drag, the wheel may not pull beyond the edge in any frame.
        screen.Send(new HostEvent.Wheel(new(100), new(0, -3)));
        for (var i = 0; i < 60; i++)
        {
            screen.Run.Frames();
            Assert.InRange(rows.AnchoredPosition.Y, 0, 300.01f);
        }
        Assert.Equal(300, rows.AnchoredPosition.Y, 0.01f);
    }

    [Fact]
    public void A_strip_in_a_list_leaves_it_the_movements_along_the_list()
    {
        using var screen = new TestScreen();
        var scroll = List(screen, 3000, out var rows);
        // Measured from the bottom of the rows, 2600 to 3000 is their top, so the strip covers y
        // 100 to 500 of the window and both drags begin on it.
        var strip = screen.Box(0, 2600, 400, 400, rows);
        var pages = screen.Box(0, 0, 2000, 400, strip);
        strip.Attach(new ScrollView { Content = pages, Horizontal = true, Vertical = false });
        screen.Run.Frames();
        screen.Drag(new(200, 300), new(200, 400));
        screen.Release(200, 400);
        Assert.Equal((0, true), (pages.AnchoredPosition.X, rows.AnchoredPosition.Y > 50));
        scroll.VerticalPosition = 1;
        // 100 across and 10 up counts as across. The whole drag goes to the strip, and the list
        // does not move even by the 10.
        screen.Drag(new(200, 300), new(100, 310));
        Assert.Equal((true, 0), (pages.AnchoredPosition.X < -50, rows.AnchoredPosition.Y));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Whatever_happens_it_comes_to_rest_where_it_shows_its_content(int seed)
    {
        using var screen = new TestScreen();
        var scroll = List(screen, 2000, out var rows);
        var random = new Random(seed);
        // Now and then the content changes its size from within the report of its own movement,
        // the hardest moment for the ScrollView. The listener draws from the same Random as the
        // steps, so one seed fixes the whole run.
        scroll.OnChanged.Add(_ => { if (random.Next(20) == 0) rows.SetSize(Axis.Vertical, random.Next(3000)); });
        for (var step = 0; step < 200; step++)
        {
            var place = new Vector2(random.Next(400), random.Next(500));
            switch (random.Next(9))
            {
                case 0: rows.SetSize(Axis.Vertical, random.Next(3000)); break;
                case 1: scroll.Node.SetActive(!scroll.Node.ActiveSelf); break;
                case 2: scroll.VerticalPosition = random.NextSingle(); break;
                case 3: scroll.Enabled = !scroll.Enabled; break;
                case 4: screen.Run.Host.Send(new HostEvent.Wheel(place, new(0, random.Next(-5, 5)))); break;
                case 5: screen.Run.Host.Send(new HostEvent.PointerPressed(place, random.Next(2))); break;
                case 6: screen.Run.Host.Send(new HostEvent.PointerReleased(place, random.Next(2))); break;
                default: screen.Run.Host.Send(new HostEvent.PointerMoved(place, random.Next(2))); break;
            }
            // One step in ten has a frame of 0.3 seconds, so that movement is also tried with a
            // long stutter.
            screen.Run.Frames(1, random.Next(10) == 0 ? 0.3 : 1.0 / 60);
        }
        // The listener must go first, or it could resize the rows while they settle. PressesLost
        // then ends presses that random steps left open, and the node is shown and enabled again,
        // whichever way the steps left it.
        scroll.OnChanged.Clear();
        screen.Send(new HostEvent.PressesLost());
        scroll.Node.SetActive(true);
        scroll.Enabled = true;
        screen.Run.Frames(600);

        Assert.Equal(Vector2.Zero, scroll.Velocity);
        Assert.InRange(rows.AnchoredPosition.Y, -0.02f, Math.Max(0, rows.Height - 500) + 0.02f);
        Assert.Equal(0, rows.AnchoredPosition.X);
        Assert.Empty(screen.Run.Errors);
    }
}
