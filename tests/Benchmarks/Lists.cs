using System.Numerics;
using App.Core.Items;
using Core.Canvases;
using Driver;
using Engine;
using Hivorn;
using Material.Icons;
using ResourceManager;
using Utils;

namespace Benchmarks;

/// <summary>Scrolling a long list must cost no more than scrolling a short one.</summary>
internal static class Lists
{
    private sealed class Entry(int number) : PooledData(typeof(Row))
    {
        public int Number => number;
    }

    private sealed class Row : PooledView
    {
        private readonly Text m_text;

        public Row() => Kit.Card(Kit.Row(Look.Gap,
            Kit.Tile(MaterialIconKind.DiamondStone, Look.VioletFill, 130),
            Kit.Text(out m_text, Look.Heading).Grow()))
            .High(230)
            .Attach(this);

        public override void SetData(PooledData data)
        {
            base.SetData(data);
            m_text.Content = $"Entry {((Entry)data).Number}";
        }
    }

    private sealed class Thing(Sprite picture) : PooledData(typeof(Tile))
    {
        public Sprite Picture => picture;
    }

    private sealed class Tile : PooledView
    {
        private readonly Image m_picture;
        private readonly Text m_name;

        public Tile()
        {
            Kit.Card(
                Kit.Stage(null, Look.Violet, 340).As(out var stage),
                Kit.Text(out m_name, Look.Label, align: TextAlign.Center)).High(520).Attach(this);
            m_picture = stage.Get<Image>()!;
        }

        public override void SetData(PooledData data)
        {
            base.SetData(data);
            var thing = ((Thing)data).Picture;
            m_picture.Sprite = new StageSprite(thing, thing is DrawingSprite drawing ? drawing.Light : Look.Violet);
            m_name.Content = thing.Name;
        }
    }

    public static void Run()
    {
        using var driver = new GameDriver();
        using var screen = new MemoryScreen(720, 1480);
        driver.Host.Screen = screen;
        driver.Play();
        foreach (var length in new[] { 20, 10_000 })
        {
            var list = new PooledScrollRectController(padding: new Edges(Look.Margin));
            list.Node.Fills();
            list.PreInitialize(new Dictionary<Type, Func<PooledView>> { [typeof(Row)] = () => new Row() });
            ApplicationContext.GetContext()!.GetBean<PopupCanvas>().GetTransform().Add(list);
            list.Initialize([.. Enumerable.Range(1, length).Select(i => new Entry(i))]);
            Frames.Measure(driver, $"a list of {length}, scrolled", 300, frame =>
                driver.Host.Send(new HostEvent.Wheel(new Vector2(700, 1500), new Vector2(0, frame / 60 % 2 == 0 ? -1 : 1))));
            list.Node.Destroy();
        }
        ScrollDrawings(driver);
        driver.Get<TransportController>().OpenItemsWindow(ItemsConstants.CarsName);
        driver.Pass(3);
        Frames.Measure(driver, "all cars, scrolled", 600,
            frame => driver.Host.Send(new HostEvent.Wheel(new Vector2(700, 1900), new Vector2(0, frame / 30 % 2 == 0 ? -0.4f : 0.4f))));
    }

    /// <summary>All drawings of the game, three in a row, so quickly that there are always new ones.</summary>
    private static void ScrollDrawings(GameDriver driver)
    {
        var drawings = ShippedFiles.Current.All(AssetKind.Drawing).Select(file => AssetCatalog.Picture(Path.GetFileNameWithoutExtension(file))!).ToArray();
        var grid = new PooledScrollRectController(3, 40, new Edges(Look.Margin));
        grid.Node.Fills();
        grid.PreInitialize(new Dictionary<Type, Func<PooledView>> { [typeof(Tile)] = () => new Tile() });
        ApplicationContext.GetContext()!.GetBean<PopupCanvas>().GetTransform().Add(grid);
        grid.Initialize([.. drawings.Select(drawing => new Thing(drawing))]);
        driver.Game.Renderer.PaintsAside = true;
        foreach (var name in (string[])["at first", "again"])
        {
            grid.ResetPosition();
            Frames.Measure(driver, $"a grid of {drawings.Length} drawings, {name}", 600, _ =>
            {
                // As between two frames on a screen.
                Thread.Sleep(10);
                driver.Host.Send(new HostEvent.Wheel(new Vector2(700, 1500), new Vector2(0, -0.3f)));
            });
        }
        Console.WriteLine($"{driver.Game.Renderer.KeptBytes >> 20} MB of pictures are kept");
        grid.Node.Destroy();
    }
}
