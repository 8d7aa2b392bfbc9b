using App.Core.InfoScreen;
using App.Core.RateUs.Scripts.Signals;
using App.Core.Windows;
using Common.Config;
using Driver;
using Engine;
using Hivorn;
using OrvexPlugins.Localization;
using ResourceManager;
using TemplateEvents;
using Xunit;

namespace Game.Tests;

public class InfoScreenTests
{
    private static T Bean<T>() => ApplicationContext.GetContext()!.GetBean<T>();

    private static void Await(GameDriver game) =>
        Assert.True(game.Until(() => ApplicationContext.GetContext()?.GetBean<IWindowsManager>().IsReady() ?? false), string.Join("\n", game.Errors));

    [Fact]
    public void A_feature_explains_itself_once_and_whenever_it_is_asked()
    {
        using var game = new GameDriver();
        Await(game);
        void Open<TSignal>(string key)
        {
            Bean<IEventManager>().TriggerEvent<TSignal, string>(key);
            game.Pass(1);
        }
        Open<BusinessOpenedSignal>("Textile");
        Assert.True(game.Shows("Your workshop"));
        game.Tap("CloseButton");
        game.Pass(1);
        Assert.False(game.Shows("Your workshop"));

        game.Restart();
        Await(game);
        Open<BusinessOpenedSignal>("Textile");
        Assert.False(game.Shows("Your workshop"));
        Open<ShowInfoScreenSignal>("RaidsMain"); // four steps
        Assert.True(game.Shows("A lawsuit lets you strike back."));
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void Every_explanation_has_its_texts_and_pictures()
    {
        using var game = new GameDriver();
        Await(game);
        Assert.True(Bean<ConfigLoader>().LoadConfig<InfoScreensDto>("InfoScreensConfig", out var screens));
        Assert.NotEmpty(screens.Descriptions);
        foreach (var (key, screen) in screens.Descriptions)
        {
            Assert.InRange(screen.Steps.Length, 1, 4);
            Assert.DoesNotContain("not found", LocalizeStub.Localize(screen.Title));
            foreach (var step in screen.Steps)
            {
                Assert.DoesNotContain("not found", LocalizeStub.Localize(step.Text));
                Assert.True(Bean<AssetLoader>().LoadSync<Sprite>(step.IconName).IsExist, $"{key}: {step.IconName}");
            }
        }
    }
}
