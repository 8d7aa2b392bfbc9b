/*
 * Checks the lists that show many entries with few views: PooledScrollRectController in its
 * vertical, grid and sideways forms, ShortList, and the sort and filter controllers that choose
 * what a list gets. Most tests build a list with Make, fill it through Initialize or Replace, run
 * frames so that layout and input take effect, and then read the numbers of the active rows
 * through Rows. Rows are 200 high and the usual list is 1100, which the expected numbers follow
 * from.
 */
using System.Numerics;
using Common.Utils;
using Engine;
using Engine.Tests;
using Utils;
using Xunit;

namespace Game.Tests;

public class PooledListTests
{
    /// <summary>
    /// The number decides everything: multiples of 5 carry a price result marked as failed, and
    /// even numbers count as purchased. A type other than Row asks the list for another pool.
    /// </summary>
    private sealed class Entry(int number, Type? type = null) : PooledData(type ?? typeof(Row)), ISortablePrice, IFilterPurchased
    {
        public int Number => number;
        public Result<BigInteger> PriceValue => new(number, number % 5 != 0);
        public bool IsEntityPurchased => number % 2 == 0;
    }

    private class Row : PooledView
    {
        public Row() => Node.High(200);
        /// <summary>
        /// Reads the entry the view holds at this moment, since a pooled row is given other entries
        /// as the list moves.
        /// </summary>
        public int Shows => ((Entry)Data!).Number;
    }

    /// <summary>
    /// Looks like a Row; its type alone lets a test see which pool a view came from.
    /// </summary>
    private sealed class WideRow : Row;

    /// <summary>
    /// At 1100 high, five and a half rows fit, so six are in sight and one more makes the seven
    /// that the tests expect. The factories must be registered before entries are given.
    /// </summary>
    private static PooledScrollRectController Make(TestRun run, int columns = 1)
    {
        var canvas = run.Game.Scenes.AddRoot(new Canvas().Node);
        var list = canvas.Add(new PooledScrollRectController(columns, 0));
        list.Node.At(0, 0).Sized(1000, 1100);
        list.PreInitialize(new Dictionary<Type, Func<PooledView>> { [typeof(Row)] = () => new Row(), [typeof(WideRow)] = () => new WideRow() });
        return list;
    }

    private static string Rows(PooledScrollRectController list) => string.Join(" ", list.GetActiveElements().Cast<Row>().Select(row => row.Shows));

    [Fact]
    public void In_a_window_a_list_is_as_high_as_its_lines_or_as_the_room_there_is()
    {
        using var run = new TestRun();
        var list = new PooledScrollRectController(spacing: 0);
        list.PreInitialize(new Dictionary<Type, Func<PooledView>> { [typeof(Row)] = () => new Row() });
        Node buy = Kit.Button(out _, ButtonStyle.Buy, "Buy"), window = run.Game.Scenes.AddRoot(new Canvas().Node).Add(new Node("Window"));
        Kit.Window(window, Kit.Text(Look.Title, "List"), out _, list.Node, buy);
        list.Initialize([.. Enumerable.Range(0, 3).Select(i => new Entry(i))]);
        run.Frames();
        // Three rows of 200 make 600, well below the room there is, so the list shrinks to them.
        Assert.Equal((600, "0 1 2"), (list.Node.Height, Rows(list)));
        list.Initialize([.. Enumerable.Range(0, 1000).Select(i => new Entry(i))]);
        run.Frames();
        // A thousand rows would need 200,000, so here the room in the window sets the height.
        Assert.InRange(list.Node.Height, 2000, 2500);
        Assert.StartsWith("0 1 2 3 4 5 6 7 8 9 10", Rows(list));
        // Y counts upwards, so this says that the long list has not pushed the button below it off
        // the bottom.
        Assert.True(buy.WorldCorners()[0].Y > 100);
    }

    [Fact]
    public void What_was_sold_leaves_its_place_empty_until_something_new_comes()
    {
        using var run = new TestRun();
        var column = run.Game.Scenes.AddRoot(new Canvas().Node).Add(new Node("Column"));
        column.Attach(new Line(Axis.Vertical));
        var list = new ShortList<Text>(column, () => new Text());
        // Gives each content with its distance from the top. Views are 10 high and measured at
        // their middle, hence 5, 15 and 25.
        string Sees(bool keepsPlaces, params string[] left)
        {
            list.Show(left, (view, entry) => { view.Content = entry; view.Node.High(10); }, keepsPlaces);
            run.Frames();
            return string.Join(" ", list.Shown.Select(view => $"{view.Content}{-view.Node.AnchoredPosition.Y}"));
        }
        Assert.Equal("a5 b15 c25", Sees(true, "a", "b", "c"));
        // With places kept, b leaves a gap at 15, and the new order of the entries passed in does
        // not move a or c.
        Assert.Equal("a5 c25", Sees(true, "c", "a"));
        // The new entry d ends the keeping: all three are laid out afresh in the order given.
        Assert.Equal("c5 a15 d25", Sees(true, "c", "a", "d"));
        Assert.Equal("d5", Sees(false, "d"));
    }

    [Fact]
    public void Who_has_sold_all_that_he_saw_sees_the_others()
    {
        using var run = new TestRun();
        var list = Make(run);
        var entries = Enumerable.Range(0, 12).Select(i => new Entry(i)).ToArray();
        list.Initialize(entries);
        run.Frames();
        list.Replace(entries[4..]);
        run.Frames();
        // The first four places stay empty, so the count is still 12, and of the seven active rows
        // three are left.
        Assert.Equal((12, "4 5 6"), (list.TotalElementsCount, Rows(list)));
        list.Replace(entries[6..]);
        run.Frames();
        // Entries 0 to 5 were the ones in sight. With all of them gone the screen would be blank,
        // so the gaps close and the count falls to 6.
        Assert.Equal((6, "6 7 8 9 10 11"), (list.TotalElementsCount, Rows(list)));
    }

    [Fact]
    public void Only_what_can_be_seen_and_one_more_has_a_view_wherever_the_list_stands()
    {
        using var run = new TestRun();
        var list = Make(run);
        list.Initialize([.. Enumerable.Range(0, 10_000).Select(i => new Entry(i))]);
        Assert.Equal("0 1 2 3 4 5 6", Rows(list));

        var scroll = list.Node.Get<ScrollView>()!;
        // Position 0 is the bottom of the list and 1 the top.
        scroll.VerticalPosition = 0;
        run.Frames();
        Assert.Equal("9993 9994 9995 9996 9997 9998 9999", Rows(list));

        // By wheel, then pulled beyond the top.
        scroll.VerticalPosition = 1;
        run.Frames();
        for (var i = 0; i < 60; i++)
        {
            // Twenty turns of the wheel are followed by forty frames without one, so the checks
            // also cover the list while it comes to rest.
            run.Host.Send(new HostEvent.Wheel(new Vector2(500, 500), new Vector2(0, i < 20 ? -1 : 0)));
            run.Frames();
            var (shown, top) = (list.GetActiveElements().Cast<Row>().ToArray(), scroll.Content!.AnchoredPosition.Y);
            // With the top edge at 450 the first row is 450 / 200, cut to 2. The next check asks
            // that the last row reaches the lower edge, 1100 further down.
            Assert.Equal((int)(top / 200), shown[0].Shows);
            Assert.True((shown[^1].Shows + 1) * 200 >= top + 1100);
            Assert.Equal(7, shown.Length);
        }
        // Views are reused: after all this scrolling at most one more than the seven in use has
        // been made.
        Assert.InRange(list.Node.GetAllInChildren<Row>().Count(), 7, 8);
        list.Replace(Enumerable.Range(0, 3).Select(i => new Entry(i)));
        run.Frames();
        Assert.Equal("0 1 2", Rows(list));
        list.Replace(Enumerable.Range(0, 10_000).Select(i => new Entry(i)));

        // By keys, with the pointer beside the list or over it.
        run.Host.Send(new HostEvent.PointerMoved(new Vector2(500, 500)));
        // Each key starts from where the one before it left the list, and 90 frames let the
        // movement finish before the first row is read.
        foreach (var (key, first) in new[] { (Key.End, 9993), (Key.Home, 0), (Key.PageDown, 9), (Key.Down, 10), (Key.Up, 9) })
        {
            run.Host.Send(new HostEvent.KeyPressed(key));
            run.Frames(90);
            Assert.Equal(first, ((Row)list.GetActiveElements().First()).Shows);
        }
        // Pressing at 900 and moving to 500 pulls the list down while it already stands at its
        // top; the first row must stay entry 0 and not become a negative index.
        run.Host.Send(new HostEvent.PointerPressed(new Vector2(500, 900)));
        scroll.VerticalPosition = 1;
        run.Frames();
        run.Host.Send(new HostEvent.PointerMoved(new Vector2(500, 500)));
        run.Frames(3);
        Assert.Equal(0, ((Row)list.GetActiveElements().First()).Shows);
    }

    [Fact]
    public void A_tap_reaches_the_entry_that_was_pressed_while_the_list_changes()
    {
        using var run = new TestRun();
        var list = Make(run);
        var bought = new List<int>();
        // Registers the factory for Row again, now with a button that notes the entry its row
        // holds at the moment of the click.
        list.PreInitialize(new Dictionary<Type, Func<PooledView>>
        {
            [typeof(Row)] = () =>
        {
            var row = new Row();
            row.Node.Attach(new Image { CatchesTaps = true });
            row.Node.Attach(new Button()).OnClick.Add(() => bought.Add(row.Shows));
            return row;
        }
        });
        list.Initialize([.. Enumerable.Range(0, 20).Select(i => new Entry(i))]);
        run.Frames();
        list.Node.Get<ScrollView>()!.VerticalPosition = 0.9f; // 290 down
        run.Frames();

        // Makes the change between press and release, with a frame after each step so that the
        // list has rebound its rows before the finger lifts.
        void TapDuring(Action change)
        {
            run.Host.Send(new HostEvent.PointerPressed(new Vector2(500, 500))); // 600 below the top
            run.Frames();
            change();
            run.Frames();
            run.Host.Send(new HostEvent.PointerReleased(new Vector2(500, 500)));
            run.Frames();
        }
        TapDuring(list.Refresh);
        // 290 + 600 is 890 below the top of the content, which is inside row 4. Refreshing must
        // not lose the tap.
        Assert.Equal([4], bought);
        // Another one lies there now: it was not meant.
        TapDuring(() => list.RemoveAt(0));
        Assert.Equal([4], bought);
        // The scroll offset stays at 290, so the first row is still the one at index 1, which
        // after the removal is entry 2. Under the finger lies entry 5.
        Assert.Equal("2 3 4 5 6 7 8", Rows(list));
    }

    [Fact]
    public void A_grid_has_whole_rows_and_may_end_with_an_incomplete_one()
    {
        using var run = new TestRun();
        var list = Make(run, columns: 3);
        list.Initialize([.. Enumerable.Range(0, 32).Select(i => new Entry(i))]);
        // Seven lines of three.
        Assert.Equal(21, list.GetActiveElements().Count);
        list.Node.Get<ScrollView>()!.VerticalPosition = 0;
        run.Frames();
        // 32 entries fill ten lines and two places of the eleventh. The last seven lines begin
        // with entry 12, so 20 views are active.
        Assert.Equal("12 13 14 15 16 17 18 19 20 21 22 23 24 25 26 27 28 29 30 31", Rows(list));
        // Entry 31 is the second in its line, so it starts one column width from the left.
        Assert.Equal(1000 / 3f, list.GetActiveElements().Last().Node.AnchoredPosition.X, 1);
    }

    [Fact]
    public void A_list_may_lie_on_its_side_change_its_size_and_its_entries()
    {
        using var run = new TestRun();
        var list = run.Game.Scenes.AddRoot(new Canvas().Node).Add(new PooledScrollRectController(2, 10, new Edges(20), Axis.Horizontal));
        list.Node.At(0, 0).Sized(640, 530);
        list.PreInitialize(new Dictionary<Type, Func<PooledView>> { [typeof(Row)] = () => new Row { Name = "Row" } });
        list.Initialize(Enumerable.Range(0, 100).Select(i => new Entry(i)));
        Assert.Equal("0 1 2 3 4 5 6 7 8 9 10 11 12 13", Rows(list)); // 100 wide each
        list.Node.Get<ScrollView>()!.HorizontalPosition = 1;
        run.Frames();
        Assert.Equal(["98", "99"], Rows(list).Split(' ')[^2..]);
        var last = list.GetActiveElements().Last().Node;
        // Entry 99 is in column 49: 20 + 49 * (100 + 10) is 5410. The height of 530 less two edges
        // of 20 and one gap of 10 leaves 240 for each of two rows, so the second starts at 20 +
        // 240 + 10.
        Assert.Equal((5410f, -270f, 240f), (last.AnchoredPosition.X, last.AnchoredPosition.Y, last.Height));

        list.Node.High(730);
        run.Frames();
        // The same sum with 730: (730 - 50) / 2.
        Assert.Equal(340, last.Height);
        // A list that changes its size while inactive has to catch up once it is active again.
        list.Node.SetActive(false);
        list.Node.High(530);
        run.Frames();
        list.Node.SetActive(true);
        run.Frames();
        Assert.Equal(240, last.Height);
        list.RemoveAt(0);
        list.Add(new Entry(100));
        // No frame has run since the change: removing and adding update the views at once.
        Assert.Equal(["99", "100"], Rows(list).Split(' ')[^2..]);
        list.Clear();
        Assert.Empty(list.GetActiveElements());
        Assert.Empty(run.Errors);
    }

    [Fact]
    public void Other_entries_get_the_views_of_their_type()
    {
        using var run = new TestRun();
        var list = Make(run);
        list.Initialize([new Entry(1), new Entry(2)]);
        // The first place changes from Row to WideRow, so its old view cannot be reused there.
        list.Initialize([new Entry(3, typeof(WideRow)), new Entry(4)]);
        Assert.Equal("3 4", Rows(list));
        Assert.IsType<WideRow>(list.GetActiveElements().First());
        list.Initialize([new Entry(5, typeof(string))]);
        // A type without a factory is reported as one error and does not throw, and the list can
        // be used afterwards.
        Assert.Contains("No pool for element type System.String", Assert.Single(run.Errors));
        list.Initialize([]);
        Assert.Empty(list.GetActiveElements());
    }

    [Fact]
    public void Sort_and_filter_keep_the_players_choice()
    {
        using var run = new TestRun();
        var (up, down, all, mine) = (new Toggle(), new Toggle(), new Toggle(), new Toggle());
        var (sortGroup, filterGroup) = (new ToggleGroup(), new ToggleGroup());
        foreach (var toggle in new[] { up, down }) toggle.Group = sortGroup;
        foreach (var toggle in new[] { all, mine }) toggle.Group = filterGroup;
        var (sort, filter, asked, isAnythingLeft) = (new PooledSortController(), new PooledFilterController(), 0, true);
        sort.Init(SortInfo.PriceByAscending, (SortInfo.PriceByAscending, up), (SortInfo.PriceByDescending, down));
        filter.Init(FilterInfo.All, left => isAnythingLeft = left, (FilterInfo.All, all), (FilterInfo.Purchased, mine));
        sort.Configure(() => asked++);
        filter.Configure(() => asked++);
        List<PooledData> entries = [.. new[] { 3, 5, 1, 4, 2 }.Select(i => new Entry(i))];
        string Show(List<PooledData> shown) => string.Join(" ", shown.Cast<Entry>().Select(x => x.Number));

        // Before a default has been applied, the last choice leaves the order alone.
        Assert.Equal("3 5 1 4 2", Show(sort.ApplyLast(filter.ApplyLast(entries))));
        // Entry 5 comes first because its price result is marked as failed; the others follow by
        // price.
        Assert.Equal("5 1 2 3 4", Show(sort.ApplyDefault(filter.ApplyDefault(entries))));
        // Applying the defaults must not call the refresh callback, or opening a window would ask
        // for its own list again.
        Assert.Equal(0, asked);
        down.IsOn = true;
        mine.IsOn = true;
        Assert.Equal(2, asked);
        // Purchased are the even numbers, 4 and 2, with the higher price first.
        Assert.Equal("4 2", Show(sort.ApplyLast(filter.ApplyLast(entries))));
        // The window is opened again, then something is bought.
        sort.ApplyDefault(filter.ApplyDefault(entries));
        Assert.Equal("5 1 2 3 4", Show(sort.ApplyLast(filter.ApplyLast(entries))));
        filter.ApplyDefault([]);
        Assert.False(isAnythingLeft);
    }
}
