using App.Core.TopPush;
using Engine;
using Engine.Tests;
using Xunit;

namespace Game.Tests;

public class TopPushTests
{
    [Fact]
    public void Banners_follow_each_other_under_one_shadow()
    {
        using var run = new TestRun();
        var waiting = new Queue<TopPushPanelConfig>();
        var heard = new List<string>();
        var view = new TopPushView();
        run.Game.Scenes.AddRoot(view.Node);
        var shadow = view.Node.Find("Shadow")!;
        TopPushPanelConfig Banner(string name) => new(name, "", null, () => heard.Add(name + " tapped"), HideCallback: () => heard.Add(name + " hidden"));
        view.Init(() => { heard.Add("next"); if (waiting.TryDequeue(out var next)) view.ShowPanel(next); }, () => waiting.Count > 0);
        waiting.Enqueue(Banner("b"));

        view.ShowPanel(Banner("a"));
        view.ShowPanel(Banner("ignored while one shows"));
        run.Frames(60);
        Assert.Equal((-150, 0.9f), (view.Node.Find("Panel")!.AnchoredPosition.Y, MathF.Round(shadow.Get<AlphaGroup>()!.Alpha, 2)));
        run.Frames(60 * 4);
        Assert.Equal(["next", "a hidden"], heard);
        Assert.Equal(0.9f, shadow.Get<AlphaGroup>()!.Alpha, 2);

        // A tap ends it early, hides first and acts then.
        view.Node.GetInChildren<Button>()!.OnClick.Raise();
        Assert.Equal("b tapped", heard[^1]);
        run.Frames(60);
        Assert.Equal(["next", "b hidden"], heard[^2..]);
        Assert.False(shadow.ActiveSelf);
        Assert.False(view.Node.Find("Panel")!.ActiveSelf);
        Assert.Empty(run.Errors);
    }
}
