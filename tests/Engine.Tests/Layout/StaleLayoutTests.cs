/*
 * Searches for stale layout by making random changes to a random tree and comparing the result
 * with a full rearrangement. Each of the 400 steps picks a node and tries one change; about half
 * the steps then run a frame, record all rectangles, mark every node as changed and run another
 * frame. If a visible node has moved or changed size by then, an earlier change failed to reach
 * it. The seed fixes the whole sequence, so a failure can be repeated.
 */
using System.Numerics;
using Xunit;

namespace Engine.Tests.Layout;

public class StaleLayoutTests
{
    /// <summary>Whatever changes, each rectangle is what it would be if all were arranged anew.</summary>
    [Theory]
    [InlineData(8)]
    [InlineData(31)]
    [InlineData(36)]
    [InlineData(102)]
    public void No_rectangle_keeps_what_is_no_longer_so(int seed)
    {
        using var run = new TestRun();
        var random = new Random(seed);
        var root = run.Game.Scenes.AddRoot(new Canvas().Node);
        root.Attach(new Line(Axis.Vertical) { FillsAcross = true });
        var nodes = new List<Node> { root };
        float Length() => random.Next(20, 600);
        bool Maybe() => random.Next(2) == 0;

        for (var step = 0; step < 400; step++)
        {
            var node = nodes[random.Next(nodes.Count)];
            // A draw whose guard fails changes nothing in this step. The guards also keep the root
            // from being hidden, resized or moved to another parent.
            switch (random.Next(16))
            {
                // Growth stops at 40 nodes; after that these three draws do nothing.
                case < 3 when nodes.Count < 40: nodes.Add(node.Add(Any(step))); break;
                case 3 when node != root: node.SetActive(!node.ActiveSelf); break;
                case 4 when node.Get<Text>() is { } text: text.Content = string.Concat(Enumerable.Repeat("word ", random.Next(30))); break;
                case 5 when node.Get<Line>() is { } line:
                    (line.Spacing, line.FillsAcross, line.Padding) = (random.Next(50), Maybe(), new Edges(random.Next(50)));
                    break;
                case 6 when node.Get<LayoutItem>() is { } item:
                    (item.Grow, item.Width, item.Height) = (random.Next(3), Maybe() ? Length() : null, Maybe() ? Length() : null);
                    break;
                case 7 when node != root: node.SizeDelta = new Vector2(Length(), Length()); break;
                case 8 when node != root: node.SetSize(Maybe() ? Axis.Horizontal : Axis.Vertical, Length()); break;
                case 9 when node.Get<FitContent>() is { } fit: (fit.Horizontally, fit.Enabled) = (Maybe(), Maybe()); break;
                case 10: node.SiblingIndex = random.Next(4); break;
                // The new parent is drawn inside the guard and named by the pattern, which always
                // matches. It must not lie within the moved node, or the tree would become a loop.
                case 11 when node != root && nodes[random.Next(nodes.Count)] is var other && !other.IsIn(node): node.SetParent(other); break;
                case 12 when node.Get<LayoutItem>() is { } item: item.IsIgnored = !item.IsIgnored; break;
                // Reading a size in the middle of pending changes is a step of its own, since it
                // can make the layout be worked out early.
                case 13: _ = node.Size; break;
                case 14 when node.Get<LayoutItem>() is { } item: item.Enabled = !item.Enabled; break;
                case 15 when node.Get<Text>() is { } text: (text.Size, text.Overflow) = (random.Next(20, 90), Maybe() ? Overflow.Wrap : Overflow.Shrink); break;
            }
            // Skipping the check half the time lets several changes pile up before a frame runs.
            if (Maybe()) continue;
            run.Frames();
            var before = nodes.ConvertAll(Place);
            // The number of slashes in the path gives the depth, so the deepest nodes are marked
            // first.
            foreach (var each in nodes.OrderByDescending(each => each.Path.Count(letter => letter == '/'))) each.LayoutChanged();
            run.Frames();
            // Both snapshots follow the order of the list, so the index pairs them. Hidden nodes
            // are not compared, and differences up to 0.1 pass as rounding.
            for (var i = 0; i < nodes.Count; i++)
                if (nodes[i].ActiveInHierarchy && Vector4.Distance(before[i], Place(nodes[i])) > 0.1f)
                    Assert.Fail($"step {step}: {nodes[i].Path} stood at {before[i]} in place of {Place(nodes[i])}");
        }
        Assert.Empty(run.Errors);

        Node Any(int step)
        {
            var made = new Node($"{step}");
            if (Maybe()) made.SizeDelta = new Vector2(Length(), Length());
            if (random.Next(4) == 0) made.Stretch(new Edges(random.Next(50)));
            if (Maybe()) made.Attach(new LayoutItem());
            if (Maybe()) made.Attach(new FitContent());
            // Text, line and grid exclude each other: one node in three gets a text, one in three
            // a line, one in six a grid and the rest none.
            if (random.Next(3) == 0) made.Attach(new Text { Content = "some words to wrap", Overflow = Maybe() ? Overflow.Wrap : Overflow.Shrink });
            else if (Maybe()) made.Attach(new Line(Maybe() ? Axis.Horizontal : Axis.Vertical) { FillsAcross = Maybe() });
            else if (Maybe()) made.Attach(new Grid { CellSize = new Vector2(Length(), Length()) });
            return made;
        }
    }

    private static Vector4 Place(Node node) => new(node.LocalPosition, node.Width, node.Height);
}
