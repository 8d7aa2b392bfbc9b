using Engine;
using Material.Icons;
using ResourceManager;
using SkiaSharp;

namespace Gallery;

/// <summary>The parts of the kit from which the larger screens are built: pages, cards that shine, rows, things to own, counts.</summary>
public static class KitCardShots
{
    public static IEnumerable<Shot> All =>
    [
        Shot.Of("kit-page", () =>
        {
            var page = Kit.Page(new Node("Page").Fills(), Look.Violet,
                Kit.Title(Kit.Text(Look.Title, "Sunny Keys"), Kit.Text(Look.Body, "Car rental")), out _,
                Kit.Segments(out var tabs, Label("Stocks"), Label("Real estate"), Label("Crypto")),
                Kit.Shining(Look.VioletFill,
                    Kit.Text(Look.Label.In(Look.Text), "Your shares"), Kit.Text(Look.Figure, "$ 1 009 900,00")),
                Kit.Strip(out _, Look.SmallestTap,
                    [.. new[] { "Price", "Dividend", "Owned", "Newest", "Dearest" }.Select(name => new Utils.SortToggle(Kit.Text(Look.Caption, name)).Node)]),
                Kit.List(out _, out var rows, 22));
            tabs[0].IsOn = true;
            foreach (var (name, icon, color) in new[]
                     {
                         ("Peat & Pine", MaterialIconKind.PineTree, Look.Green),
                         ("Lantern Foods", MaterialIconKind.FoodApple, Look.Orange),
                         ("Sparrow Post", MaterialIconKind.PackageVariantClosed, Look.Gold),
                         ("Fernhill Paper", MaterialIconKind.FileDocumentMultiple, Look.Teal),
                         ("Umber Paints", MaterialIconKind.Palette, Look.Pink),
                         ("Tidewell Ferries", MaterialIconKind.Ferry, Look.Sky),
                         ("Nettle & Wool", MaterialIconKind.TshirtCrew, Look.Violet), ("Hollow Oak", MaterialIconKind.Sofa, Look.Orange),
                     })
            {
                rows.Add(Kit.Entry(out _, 196, Kit.Tile(icon, new Fill(color.Mix(SKColors.White, 0.25), color), 132),
                    [Kit.Text(Look.Value, name), Kit.Text(Look.Caption, "12 000 owned")],
                    Kit.Column(2,
                        Kit.Text(Look.Value, "$ 8,60", TextAlign.Right),
                        Kit.Text(Look.Caption.In(Look.Green), "+ $ 0,12 (1,40%)", TextAlign.Right)),
                    Kit.Icon(MaterialIconKind.ChevronRight, 60, Look.Dim)));
            }
            return page;
        }),
        Shot.Of("kit-things", () =>
        {
            var page = Kit.Page(new Node("Page").Fills(), Look.Sky,
                Kit.Title(Kit.Text(Look.Title, "Cars"), Kit.Text(Look.Value, "Comet Six")), out _, out var head, 800,
                Kit.Segments(out var tabs, Label("All"), Label("My cars"), Label("On sale")),
                Kit.Row(32, Thing("limousine", Look.Violet, "Breeze", "$ 46 000").Marked(Look.Gold), Thing("hatchback", Look.Sky, "Pip", "$ 9 900")),
                Kit.Row(32, Thing("plane", Look.Teal, "Ridge", "$ 21 500").Marked(Look.Green), Thing("watch", Look.Orange, "Sundial", "$ 120 000")),
                Kit.Row(32, Door("jersey", Look.Violet, "Players"), Door("scoreboard", Look.Teal, "Matches"), Door("trophy", Look.Orange, "Trophies")));
            tabs[0].IsOn = true;
            head.Picture = new SceneSprite()
                .With(new Fill(Look.Sky.Mix(Look.Night, 0.2), Look.Blue.Mix(Look.Night, 0.5)))
                .Glow(Look.Sky, 720, 420, 800)
                .Rays(SKColors.White.WithAlpha(46), 720, 420, 1000)
                .Standing(AssetCatalog.Picture("limousine"), 720, 730, 800);
            return page;
        }),
        Shot.Of("kit-counts", () =>
        {
            var column = Kit.Column(Look.Gap,
                Kit.Text(Look.Title, "Counts"),
                Kit.Steps(out var level, Look.ProgressFill, 20),
                Kit.Steps(out var stage, Look.RedFill, 16),
                Kit.Steps(out var contracts, Look.GreenFill, 3),
                Kit.Steps(out var many, Look.GoldFill, 400),
                Kit.Card(
                    Kit.Text(Look.Label, "Net worth"), Kit.Text(Look.Figure, "$ 73 904 118,20"),
                    Kit.Parts(out var parts),
                    Kit.Row(Look.Gap,
                        Kit.Part(Look.Green, Kit.Text(Look.Caption, "Cash"), out var cash).Wide(0).Grow(),
                        Kit.Part(Look.Violet, Kit.Text(Look.Caption, "Businesses"), out var businesses).Wide(0).Grow())),
                Kit.Row(24,
                    Kit.Told(Kit.Text(Look.Label, "Hourly income"), out var income),
                    Kit.Told(Kit.Text(Look.Label, "After the upgrade"), out var after, Look.Value.In(Look.Green))),
                Kit.Row(24, Kit.Check(), Kit.Unchecked(), Kit.Clock(out var time), Kit.Counter(out var count)),
                Kit.Stars(out var rating),
                Kit.Scene(new SceneSprite()
                    .With(new Fill(Look.Violet, Look.Violet.Mix(Look.Night, 0.5)))
                    .Rays(SKColors.White.WithAlpha(46), 340, 330, 900)
                    .Standing(AssetCatalog.Picture("basketball"), 340, 600, 560), Look.Orange, 640)
                    .Holding(Kit.Column(0,
                        Kit.Text(Look.Value, "Club rating"),
                        Kit.Text(new TextStyle(240, Weight.Black, Look.Text), "64"))
                        .Sized(500, 400)
                        .At(1, 1, -80, -60))).Fills(Look.Margin, 100, Look.Margin, 100);
            (level.Done, stage.Done, contracts.Done, many.Done) = (15, 7, 2.4f, 290);
            parts.Show((Look.Green, 18.4), (Look.Violet, 24.2), (Look.Sky, 1), (Look.Teal, 19.7), (Look.Orange, 7.8), (Look.Pink, 2.3), (Look.Gold, 0.4));
            (cash.Content, businesses.Content, income.Content, after.Content, time.Content, count.Content) =
                ("$ 18 420 350,75", "$ 24 180 600,00", "$ 4 212,00", "+ $ 216,00", "23 h 14 min", "3");
            rating.Value = 4;
            return column;
        }),
        Shot.Of("kit-drawer", () =>
        {
            var drawer = Kit.Drawer(new Node("Drawer"), Kit.Text(Look.Title, "Rates"), out _,
                Kit.Card(
                    Kit.Row(24,
                        Kit.Stage(AssetCatalog.Picture("coins"), Look.Green, 160),
                        Kit.Column(0,
                            Kit.Text(Look.Label.In(Look.Text), "Earned on loans"),
                            Kit.Text(Look.Title.In(Look.Green), "+ $ 18 958 400")).Grow()),
                    Kit.Bar(out var bar, Look.GreenFill, 36)),
                Kit.Foot,
                Kit.Button(out _, ButtonStyle.Buy, "Save"));
            bar.Value = 0.7f;
            return drawer;
        }),
    ];

    private static Node Label(string text) => Kit.Text(Look.Label, text, TextAlign.Center);

    private static Node Thing(string drawing, SKColor light, string name, string price)
    {
        var node = Kit.Thing(out _, out var stage, 342,
            Kit.Text(Look.Value, name),
            Kit.Row(0, Kit.Text(Look.Label.In(Look.Green), price).Grow(), Kit.Check()));
        stage.Sprite = new StageSprite(AssetCatalog.Picture(drawing), light);
        return node.Wide(0).Grow();
    }

    private static Node Door(string drawing, SKColor light, string name) =>
        Kit.Door(out _, AssetCatalog.Picture(drawing), light, 560, Kit.Text(Look.Heading, name)).Wide(0).Grow();
}
