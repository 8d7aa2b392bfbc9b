using App.Core.SceneManagers.CoreScene;
using App.Core.SceneManagers.MetaScene;
using Common.ApplicationQuit.Signals;
using Common.EventManager;
using Core.Scene;
using Driver;
using Engine;
using Hivorn;
using TemplateEvents;
using Xunit;

namespace Game.Tests;

public class SceneChangeTests
{
    [Fact]
    public void The_core_scene_leaves_nothing_behind_when_it_is_loaded_again()
    {
        using var game = new GameDriver();
        AwaitCoreScene(game);
        game.Pass(3);
        // Another thread reads the music, in its own time.
        Assert.True(SpinWait.SpinUntil(() => game.Until(() => !Count(game).Contains("StartMusic", StringComparison.Ordinal), 0.1), TimeSpan.FromSeconds(20)));
        var first = Count(game);
        for (var reload = 1; reload <= 3; reload++)
        {
            Reload(game);
            AwaitCoreScene(game);
            // A request on its way passes; what was left behind stays.
            game.Until(() => Count(game) == first, 5);
            Assert.Equal(first, Count(game));
        }
        Assert.Empty(game.Errors);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_looks_away_while_the_game_loads_is_missed_once_it_has(bool isReload)
    {
        using var game = new GameDriver();
        if (isReload)
        {
            AwaitCoreScene(game);
            Reload(game);
        }
        game.Until(() => ApplicationContext.GetContext() != null);
        var heard = new List<string>();
        EventManagerWithContextClean.Listen<LostFocusSignal>(heard, () => heard.Add("lost"), removeOnSceneChanged: false);
        EventManagerWithContextClean.Listen<GetFocusSignal>(heard, () => heard.Add("back"), removeOnSceneChanged: false);

        // Away and back while it loads: nothing happened. Still away when it is ready: told then.
        foreach (var isVisible in (bool[])[false, true, false])
        {
            game.Host.Send(new HostEvent.Visible(isVisible));
            game.Frame();
        }
        Assert.Empty(heard);
        AwaitCoreScene(game);
        game.Frame();
        Assert.Equal(["lost"], heard);

        game.Host.Send(new HostEvent.Visible(true));
        game.Frame();
        Assert.Equal(["lost", "back"], heard);
    }

    [Fact]
    public void A_game_that_is_closed_while_it_loads_does_not_come_back()
    {
        using var game = new GameDriver();
        AwaitCoreScene(game);
        Reload(game);
        var heard = new List<string>();
        EventManagerWithContextClean.Listen<LostFocusSignal>(heard, () => heard.Add("lost"));
        EventManagerWithContextClean.Listen<GetFocusSignal>(heard, () => heard.Add("back"));
        game.Game.Dispose();
        Assert.Equal(["lost"], heard);
    }

    [Fact]
    public void Reloads_that_overtake_each_other_leave_one_scene_that_hears_of_focus()
    {
        using var game = new GameDriver();
        AwaitCoreScene(game);
        var scenes = game.Get<SceneController>();
        // Into the start of the scene, and into the moment between ready and active.
        for (var frames = 0; frames < 12; frames++)
        {
            scenes.LoadScene(SceneNames.Core);
            for (var i = 0; i < frames; i++) game.Frame();
        }
        game.Pass(2);
        AwaitCoreScene(game);
        game.Frame();
        game.Host.Send(new HostEvent.Visible(false));
        game.Frame();
        Assert.False(game.Game.Focus.HasFocus);
        Assert.Single(game.Game.Scenes.FindAll<CoreSceneManager>());
    }

    [Fact]
    public void A_button_leads_from_the_third_scene_into_the_game()
    {
        using var game = new GameDriver();
        AwaitCoreScene(game);
        game.Pass(1);
        var old = game.Get<CoreSceneManager>();
        var button = (MetaTransitButtonController)ApplicationContext.GetContext()!.ConfigureObject(new MetaTransitButtonController());
        game.Get<Core.Canvases.PopupCanvas>().GetTransform().Add(button);
        button.Initing();
        game.Tap("CoreButton");
        Assert.True(game.Until(() => !old.Alive()));
        AwaitCoreScene(game);
        Assert.Empty(game.Errors);
    }

    private static void Reload(GameDriver game)
    {
        var old = game.Get<CoreSceneManager>();
        game.Get<SceneController>().LoadSceneWithDelay(SceneNames.Core);
        Assert.True(game.Until(() => !old.Alive()), string.Join("\n", game.Lines));
    }

    private static void AwaitCoreScene(GameDriver game) => Assert.True(
        game.Until(() => game.Game.Scenes.FindAll<CoreSceneManager>().Any(manager => manager.StartUp!.IsFinished)), string.Join("\n", game.Lines));

    private static string Count(GameDriver game)
    {
        var bus = (EventManagerWithContextClean)game.Get<IEventManager>();
        var objects = game.Game.Scenes.AllRoots.SelectMany(root => root.GetAllInChildren<Component>()).Select(component => component.Node).Distinct();
        return $"""
            subscriptions: {bus.SubscriptionCount}
            tasks: {string.Join(", ", game.Game.Tasks.Running.Select(task => $"{task}").Order())}
            tweens: {game.Game.Tweens.Count}
            objects: {string.Join(", ", objects.GroupBy(node => node.Name).OrderBy(group => group.Key).Select(group => $"{group.Key} {group.Count()}"))}
            """;
    }
}
