using App.Core.Settings;
using App.Core.TopPush;
using Common.EventManager;
using Driver;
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
        view.Init(() => { heard.Add("next"); if (waiting.TryDequeue(out var next)) view.ShowPanel(next); }, () => waiting.Count > 0, () => false);
        waiting.Enqueue(Banner("b"));

        view.ShowPanel(Banner("a"));
        view.ShowPanel(Banner("ignored while one shows"));
        run.Frames(60);
        Assert.Equal(0.9f, shadow.Get<AlphaGroup>()!.Alpha, 2);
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

    [Fact]
    public void Banners_make_way_for_what_was_earned_meanwhile_and_cover_neither_the_balance_nor_a_window()
    {
        using var game = new GameDriver();
        game.Play();
        void Raise(string title, int? sum = null) =>
            EventManagerWithContextClean.Trigger<ShowTopPushPanelSignal, TopPushPanelConfig>(new TopPushPanelConfig(title, "", null) { Sum = sum });

        bool IsAbove(string name)
        {
            var (banner, below) = (game.Get<TopPushView>().Node.Find("Panel")!, game.Find(name)!);
            return banner.ToWorld(new(0, banner.Rect.YMin)).Y >= below.ToWorld(new(0, below.Rect.YMax)).Y;
        }

        Raise("a raid");
        game.Pass(1);
        Raise("earned", 100);
        game.Pass(1);
        Assert.True(game.Shows("earned") && !game.Shows("a raid"));
        game.Pass(6);
        Assert.True(game.Shows("a raid") && !game.Shows("earned"));

        Assert.True(IsAbove("Money"));
        game.Walk("ShopButton");
        Assert.True(game.Shows("a raid"));
        Assert.True(IsAbove("Header/Row/Tickets"));

        game.Press(Key.Escape);
        game.Pass(5);
        Raise("earned", 100);
        game.Pass(1);
        EventManagerWithContextClean.Trigger<SettingsOpenSignal>();
        game.Pass(1);
        Assert.False(game.Shows("earned"));
        // Nobody could read it yet.
        game.Pass(2);
        Assert.True(game.Shows("earned"));
        Assert.Empty(game.Errors);
    }

    [Theory, InlineData("BusinessesToggle"), InlineData("ShopButton")]
    public void What_a_level_still_costs_is_told_on_the_income_screen_alone(string way)
    {
        using var game = new GameDriver();
        game.Play();
        // Nor after another banner, once the player has left.
        EventManagerWithContextClean.Trigger<ShowTopPushPanelSignal, TopPushPanelConfig>(new TopPushPanelConfig("a raid", "", null));
        game.Walk("Level");
        game.Tap(way);
        game.Until(() => !game.Shows("a raid"));
        game.Pass(1);
        Assert.False(game.Shows("more for level 2"));
        AskAgain();
        game.Tap(way);
        game.Pass(1);
        Assert.False(game.Shows("more for level 2"));
        AskAgain();

        void AskAgain()
        {
            game.Press(Key.Escape);
            game.Pass(1);
            game.Tap("ClickerToggle");
            game.Walk("Level");
            Assert.True(game.Shows("more for level 2"));
        }
    }
}
