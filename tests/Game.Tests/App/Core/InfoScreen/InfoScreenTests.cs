using App.Core.InfoScreen;
using App.Core.RateUs.Scripts.Signals;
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
        // What the player learns by tapping comes only when asked for.
        Open<BusinessOpenedSignal>("Textile");
        Assert.False(game.Shows("Your workshop"));
        Open<ShowInfoScreenSignal>("RaidsMain"); // four steps
        Assert.True(game.Shows("And you can raid them, too."));
        Assert.Empty(game.Errors);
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
            Assert.InRange(screen.Steps.Length, 1, 4);
            Assert.DoesNotContain("not found", LocalizeStub.Localize(screen.Title));
            foreach (var step in screen.Steps)
            {
                Assert.DoesNotContain("not found", LocalizeStub.Localize(step.Text));
                Assert.True(game.Get<AssetLoader>().LoadSync<Sprite>(step.IconName).IsExist, $"{key}: {step.IconName}");
            }
        }
    }
}
