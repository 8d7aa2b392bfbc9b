using System.Numerics;
using Core.Canvases;
using Driver;
using Engine;
using Hivorn;
using Material.Icons;
using Utils;

namespace Benchmarks;

/// Scrolling a long list must cost no more than scrolling a short one.
internal static class Lists
{
    private sealed class Entry(int number) : PooledData(typeof(Row))
    {
        public int Number => number;
    }

    private sealed class Row : PooledView
    {
        private readonly Text m_text;

        public Row() => Kit.Card(Kit.Row(Look.Gap, Kit.Tile(MaterialIconKind.DiamondStone, Look.VioletFill, 130), Kit.Text(out m_text, Look.Heading).Grow())).High(230).Attach(this);

        public override void SetData(PooledData data)
        {
            base.SetData(data);
            m_text.Content = $"Entry {((Entry)data).Number}";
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
                driver.Host.Send(new HostEvent.Wheel(new Vector2(700, 1500), new Vector2(0, frame / 60 % 2 == 0 ? -0.3f : 0.3f))));
            list.Node.Destroy();
        }
    }
}
