using App.Core.InfoScreen;
using App.Core.RateUs.Scripts.Signals;
using App.Core.Windows;
using Common.Config;
using Driver;
using Engine;
using OrvexPlugins.Localization;
using ResourceManager;
using TemplateEvents;
using Xunit;

namespace Game.Tests;

public class InfoScreenTests
{
    [Fact]
    public void A_feature_explains_itself_once_and_whenever_it_is_asked()
    {
        using var game = new GameDriver();
        game.Play();
        void Open<TSignal>(string key) where TSignal : ISignal<string>
        {
            game.Get<IEventManager>().TriggerEvent<TSignal, string>(key);
            game.Pass(1);
        }
        Open<BusinessOpenedSignal>("Jewelry");
        Assert.True(game.Shows("Fine work"));
        game.Walk("CloseButton");
        Assert.False(game.Shows("Fine work"));

        game.Restart();
        game.Play();
        Open<BusinessOpenedSignal>("Jewelry");
        Assert.False(game.Shows("Fine work"));
        Open<ShowInfoScreenSignal>("Jewelry");
        Assert.True(game.Shows("Fine work"));
        Assert.Empty(game.Errors);
        // A feature that nobody explains is asked once.
        Open<ShowFeatureInfoScreenSignal>("Weather");
        Open<ShowFeatureInfoScreenSignal>("Weather");
        Assert.Contains("InfoScreen config not found (Weather)", Assert.Single(game.Errors));
    }

    /// <summary>Explanations of more than three steps have a screen of their own; with fewer the rest of the places is hidden.</summary>
    [Theory, InlineData(2, "InfoScreen"), InlineData(3, "InfoScreen"), InlineData(4, "InfoScreen4")]
    public void An_explanation_is_as_long_as_its_steps(int steps, string window)
    {
        var step = """{ "text": "info/Textile/1", "icon_name": "info_Textile_1" }""";
        using var content = new ChangedContent(("InfoScreensConfig.json",
            $$"""{ "descriptions": { "Test": { "title": "info/Textile", "steps": [{{string.Join(',', Enumerable.Repeat(step, steps))}}] } } }"""));
        using var game = new GameDriver(content: content.Folder);
        game.Play();
        game.Get<IEventManager>().TriggerEvent<ShowInfoScreenSignal, string>("Test");
        game.Pass(1);
        Assert.True(game.Get<IWindowsManager>().HasWindowInStack(window));
        Assert.Equal(steps, game.Shown.Count(node => node.Name.StartsWith("Step", StringComparison.Ordinal) && node.Name != "Steps"));
    }

    [Fact]
    public void Every_explanation_has_its_texts_and_pictures()
    {
        using var game = new GameDriver();
        game.Play();
        Assert.True(game.Get<ConfigLoader>().LoadConfig<InfoScreensDto>("InfoScreensConfig", out var screens));
        Assert.NotEmpty(screens.Descriptions);
        foreach (var (key, screen) in screens.Descriptions)
        {
            Assert.InRange(screen.Steps.Length, 2, 4);
            Assert.DoesNotContain("not found", LocalizeStub.Localize(screen.Title));
            foreach (var step in screen.Steps)
            {
                Assert.DoesNotContain("not found", LocalizeStub.Localize(step.Text));
                Assert.True(game.Get<AssetLoader>().LoadSync<Sprite>(step.IconName).IsExist, $"{key}: {step.IconName}");
            }
        }
    }
}
