/*
 * Pins down the arithmetic of the layout components: lines, grids, content fitting and aspect
 * fitting. Most tests build a small tree of nodes without a game and compare rectangles through
 * Place, so the layout is worked out when a size or position is read. The tests that depend on
 * frames, for change notices or for a square that follows its row, use a TestRun and advance it
 * before they look.
 */
using System.Numerics;
using Xunit;

namespace Engine.Tests.Layout;

public class LayoutTests
{
    private static Node Box(float width, float height) => new() { SizeDelta = new Vector2(width, height) };

    /// <summary>Place from the parent's top left corner, y pointing down.</summary>
    private static (float X, float Y, float Width, float Height) Place(Node node)
    {
        // Node positions have y pointing up, so the top edge, LocalPosition.Y + rect.YMax, is
        // subtracted from the parent's YMax to turn it round. The node must have a parent.
        var (parent, rect) = (node.Parent!.Rect, node.Rect);
        return (node.LocalPosition.X + rect.XMin - parent.XMin, parent.YMax - node.LocalPosition.Y - rect.YMax, rect.Width, rect.Height);
    }

    [Fact]
    public void A_line_places_its_children_and_shares_the_room_that_is_left()
    {
        var row = Box(1000, 200);
        var line = row.Attach(new Line(Axis.Horizontal) { Padding = new Edges(10, 20, 30, 40), Spacing = 5, AlignAcross = Align.Center });
        var (first, second, third) = (row.Add(Box(100, 50)), row.Add(Box(100, 60)), row.Add(Box(100, 70)));
        second.Attach(new LayoutItem { Grow = 1 });
        // Padding runs left 10, top 20, right 30, bottom 40, leaving 960 × 140. Two gaps of 5 and
        // three widths of 100 leave 650 over, which all goes to the second child: 100 + 650 = 750.
        // Across, the first stands at 20 + (140 - 50) / 2 = 65.
        Assert.Equal((10, 65, 100, 50), Place(first));
        Assert.Equal((115, 60, 750, 60), Place(second));
        Assert.Equal((870, 55, 100, 70), Place(third));

        first.Attach(new LayoutItem { Grow = 1 });
        // Equal Grow halves the spare 650, so both become 100 + 325 = 425.
        Assert.Equal((425, 425), (first.Width, second.Width));
        first.SetActive(false);
        // A hidden child gives up its width and its gap: 960 - 5 - 100 = 855 for the second.
        Assert.Equal((10, 60, 855, 60), Place(second));
        line.Reverse = true;
        line.FillsAcross = true;
        Assert.Equal((10, 20, 100, 140), Place(third));

        // An enabled line owns its children's places, so a position set by hand is overruled. Once
        // the line is disabled, the children keep their last arrangement and a position set by
        // hand holds.
        third.AnchoredPosition = new Vector2(500);
        Assert.Equal((10, 20, 100, 140), Place(third));
        line.Enabled = false;
        third.SetActive(false);
        Assert.Equal((115, 20, 855, 140), Place(second));
        second.AnchoredPosition = Vector2.Zero;
        Assert.NotEqual(115, Place(second).X);
    }

    [Fact]
    public void A_column_is_as_high_as_its_wrapped_texts_and_nested_rows_need()
    {
        var column = Box(500, 1);
        column.Attach(new Line(Axis.Vertical) { FillsAcross = true, Spacing = 10, Padding = new Edges(20) });
        column.Attach(new FitContent());
        var text = new Text { Content = "A text", Overflow = Overflow.Wrap };
        column.Add(text);
        var row = column.Add(new Node());
        row.Attach(new Line(Axis.Horizontal) { Spacing = 10 });
        var title = new Text { Content = string.Concat(Enumerable.Repeat("a long title ", 20)) };
        row.Add(title);
        var icon = row.Add(Box(80, 90));

        // The column's padding leaves 460 across. The icon keeps its 80 and the gap takes 10, so
        // the overlong title is squeezed to 370 and wraps, and the taller of title and icon sets
        // the row's height.
        var rowHeight = Math.Max(90, title.Measure(title.Node.Width).Y);
        Assert.Equal(text.Measure(460).Y + 10 + rowHeight + 40, column.Height);
        Assert.Equal((380, 80), (Place(icon).X, Place(icon).Width));
        Assert.Equal(370, title.Node.Width);

        var before = column.Height;
        text.Node.SetActive(false);
        // Hiding the text removes its height and also the one gap of 10 beside it.
        Assert.Equal(before - text.Measure(460).Y - 10, column.Height);
        icon.SizeDelta = new Vector2(80, 300);
        // The icon is now the tallest thing in the row: 300 + 2 × 20 of padding = 340.
        Assert.Equal(340, column.Height);
    }

    [Theory]
    [InlineData(Align.Start, 0f)]
    [InlineData(Align.Center, 110f)]
    [InlineData(Align.End, 220f)]
    public void An_incomplete_last_line_of_a_grid_is_aligned_by_itself(Align align, float x)
    {
        var grid = Box(320, 500);
        grid.Attach(new Grid { Columns = 3, CellSize = new Vector2(100, 50), Spacing = new Vector2(10, 20), AlignHorizontal = align });
        grid.Attach(new FitContent());
        for (var i = 0; i < 7; i++) grid.Add(new Node());
        // Three cells and two gaps fill the 320 exactly, so only the seventh cell, alone in its
        // line, has room to be aligned: 220 is left over, and centring gives 110. Three lines need
        // 3 × 50 + 2 × 20 = 190.
        Assert.Equal((110, 70, 100, 50), Place(grid.Children[4]));
        Assert.Equal((x, 140, 100, 50), Place(grid.Children[6]));
        Assert.Equal(190, grid.Height);

        // With no column count the width decides: 215 holds two cells (210), so seven cells take
        // four lines.
        grid.Get<Grid>()!.Columns = 0;
        grid.SetSize(Axis.Horizontal, 215);
        Assert.Equal(4 * 50 + 3 * 20, grid.Height);
    }

    [Theory]
    // Seven cells of 100 × 50 in 350 × 300: the second, the fourth and the last one.
    [InlineData(Axis.Horizontal, 3, 0, false, false, Align.Start, "100,0 0,50 0,100")]
    [InlineData(Axis.Horizontal, 0, 0, false, false, Align.Start, "100,0 0,50 0,100")]
    [InlineData(Axis.Horizontal, 0, 2, false, false, Align.Start, "100,0 300,0 200,50")]
    [InlineData(Axis.Horizontal, 3, 0, true, false, Align.Start, "100,0 200,50 200,100")]
    [InlineData(Axis.Horizontal, 3, 0, false, true, Align.Start, "100,100 0,50 0,0")]
    [InlineData(Axis.Horizontal, 3, 0, false, false, Align.End, "100,150 0,200 0,250")]
    [InlineData(Axis.Vertical, 0, 3, false, false, Align.Start, "0,50 100,0 200,0")]
    [InlineData(Axis.Vertical, 0, 3, false, false, Align.Center, "0,125 100,75 200,125")]
    [InlineData(Axis.Vertical, 0, 3, true, true, Align.Start, "200,50 100,100 0,100")]
    [InlineData(Axis.Vertical, 0, 3, true, true, Align.Center, "200,125 100,175 0,125")]
    [InlineData(Axis.Vertical, 2, 0, false, false, Align.Start, "0,50 0,150 100,100")]
    [InlineData(Axis.Vertical, 0, 0, false, false, Align.Start, "0,50 0,150 100,0")]
    public void A_grid_starts_in_any_corner_and_fills_rows_or_columns(Axis lines, int columns, int rows, bool right, bool bottom, Align vertical, string places)
    {
        // A count of 0 is derived. Horizontal lines with no counts fit three cells in 350, while
        // Rows = 2 makes four columns, even though they overflow the width. FromRight and
        // FromBottom mirror the places within the used 300 × 150 block, not within the whole grid.
        // Centred vertical lines of three start at (300 - 150) / 2 = 75, but the last cell, alone
        // in its line, stands at 125.
        var grid = Box(350, 300);
        grid.Attach(new Grid
        {
            CellSize = new Vector2(100, 50),
            Lines = lines,
            Columns = columns,
            Rows = rows,
            FromRight = right,
            FromBottom = bottom,
            AlignVertical = vertical,
        });
        for (var i = 0; i < 7; i++) grid.Add(new Node());
        Assert.Equal(places, string.Join(' ', new[] { 1, 3, 6 }.Select(i => Place(grid.Children[i])).Select(place => $"{place.X},{place.Y}")));
    }

    private sealed class Listener : Component, IRectListener
    {
        public List<Vector2> Heard { get; } = [];
        public void OnRectChanged() => Heard.Add(Node.Size);
    }

    [Fact]
    public void Hidden_windows_have_sizes_and_listeners_hear_real_changes_once()
    {
        using var run = new TestRun();
        var window = run.Game.Scenes.AddRoot(Box(400, 400));
        window.SetActive(false);
        window.Attach(new Line(Axis.Vertical) { FillsAcross = true });
        var panel = window.Add(Box(100, 60));
        var inner = panel.Add(new Node()).Stretch(new Edges(10));
        var listener = inner.Attach(new Listener());
        // The size is right although the window is hidden and no frame has run: 400 - 20 across
        // and 60 - 20 high.
        Assert.Equal(new Vector2(380, 40), inner.Size);

        window.SetActive(true);
        run.Frames(3);
        listener.Heard.Clear();
        panel.SetSize(Axis.Vertical, 100);
        panel.SetSize(Axis.Vertical, 80);
        run.Frames(3);
        // Two changes before a frame are heard as one, with the final size: 80 - 20 = 60.
        Assert.Equal([new Vector2(380, 60)], listener.Heard);
        // This detour ends at the height the panel already had, so nothing more may be heard.
        panel.SetSize(Axis.Vertical, 100);
        panel.SetSize(Axis.Vertical, 80);
        run.Frames();
        Assert.Single(listener.Heard);
    }

    [Fact]
    public void A_square_follows_the_height_its_row_gives_it()
    {
        using var run = new TestRun();
        var row = run.Game.Scenes.AddRoot(Box(600, 150));
        row.Attach(new Line(Axis.Horizontal) { FillsAcross = true });
        var square = row.Add(new Node());
        // Follows names the side that is derived: the width copies the height the line hands down,
        // and the neighbour has to move along when that height changes.
        square.Attach(new FitAspect { Follows = Axis.Horizontal });
        var next = row.Add(Box(50, 50));
        run.Frames();
        Assert.Equal((0, 0, 150, 150), Place(square));
        row.SetSize(Axis.Vertical, 200);
        run.Frames();
        Assert.Equal(200, Place(next).X);
    }
}
