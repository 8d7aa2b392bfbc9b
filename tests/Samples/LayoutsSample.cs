using System.Numerics;
using Engine;
using Material.Icons;
using OrvexPlugins.Localization;
using Utils;

namespace Samples;

/// <summary>Cards, squares and a cloud that find their own sizes.</summary>
public sealed class LayoutsSample() : Sample("The cards of a grid share its width. A square needs only a height, and a row turns round for readers of Arabic.")
{
    protected override void OnCreated()
    {
        Stage.Holding(
            Grid("Cards", columns: 4, cards: 4).AtTop(100).As(out var shared),
            Grid("Pairs", columns: 2, cards: 2).AtTop(100, down: 110).As(out var pairs),
            Kit.Row(20, Square("1"), Square("2"), Square("3")).AtTop(110, down: 220).As(out var row));
        var resizer = shared.Attach(new GridLayoutGroupResizer());
        pairs.Attach(new GridLayoutWightFitter(maxWeight: 400));
        row.Attach(new RTLHorizontalLayoutFixer());

        // On a screen of 480 it would have its own size. It moves a quarter of the screen to the left.
        var cloud = Node.Add(Kit.Icon(MaterialIconKind.Cloud, 200, Look.Dim)).At(0.5f, 0, up: 400);
        cloud.Attach(new WorldObjectScaler(Axis.Horizontal, 480));
        cloud.Attach(new WorldObjectMover(Axis.Horizontal, 0.25f));

        CallLater(() => Say($"of four cards each is {shared.Children[0].Width:0} wide, of two {pairs.Children[0].Width:0}"), 1);
        CallLater(() =>
        {
            shared.AddSizeX(-400);
            CallLater(() => Say($"with less room each of the four is {shared.Children[0].Width:0} wide"), 0.5);
        }, 2);
        CallLater(() =>
        {
            // Cells can fill columns as well, and begin in any corner.
            var grid = shared.Get<Grid>()!;
            (grid.Columns, grid.Lines, grid.FromRight, grid.FromBottom) = (2, Axis.Vertical, true, true);
            grid.CellSize = grid.CellSize with { Y = 40 };
            resizer.StartDelayResize();
            CallLater(() => Say($"in two columns, the first card is at the {(IsLeftOf(shared.Children[0], shared.Children[3]) ? "left" : "right")}"), 0.5);
        }, 5);
        CallLater(() =>
        {
            TranslationManager.AvailableLanguages = [LanguageId.English, LanguageId.Arabic];
            TranslationManager.AddFile("KEY,EN,AR\none,1,١", "numbers");
            TranslationManager.SetLanguage(LanguageId.Arabic, autoSave: false);
            CallLater(() => Say($"in Arabic the first square stands {(IsLeftOf(row.Children[0], row.Children[2]) ? "left" : "right")} of the last"), 0.5);
        }, 3);
        CallLater(() => Say($"the cloud is {cloud.GetWorldRect().Width:0} wide, and this is {(new IPadService().IsIPad() ? "a tablet" : "no tablet")}"), 4);
    }

    private static bool IsLeftOf(Node a, Node b) => a.GetWorldRect().XMin < b.GetWorldRect().XMin;

    private static Node Grid(string name, int columns, int cards)
    {
        var node = new Node(name);
        node.Attach(new Grid { Columns = columns, Spacing = new(20), CellSize = new Vector2(100) });
        for (var i = 0; i < cards; i++) node.Add(Kit.Frame(Look.VioletFill, 20));
        return node;
    }

    private static Node Square(string label)
    {
        var node = Kit.Frame(Look.GreenFill, 20).High(110).Holding(Kit.Text(Look.Label, label, TextAlign.Center).Fills());
        node.Attach(new SquareLayoutElement());
        return node;
    }
}
