using App.Core.Currency;
using Common.Data;
using Core.Scene;
using Driver;
using Hivorn;
using Xunit;

namespace Game.Tests;

public class ResetTests
{
    [Theory, InlineData(false), InlineData(true)]
    public void After_a_reset_the_player_is_new_also_when_he_closes_the_window_meanwhile(bool closes)
    {
        using var game = new GameDriver();
        game.Play();
        Money.Add(50000);
        var isReset = false;
        Get<SceneController>().LoadSceneWithDelay(SceneNames.Core, () =>
        {
            Get<MainDataManager>().ResetAllData();
            isReset = true;
        });
        game.Until(() => isReset);
        // The old scene still earns.
        Money.Add(700);

        if (closes) game.Restart();
        else game.Pass(10);
        game.Play();

        Assert.Equal(0, Money.Value);
        Money.Add(5);
        game.Restart();
        game.Play();
        Assert.Equal(5, Money.Value);
    }

    private static SoftCurrencyController Money => Get<SoftCurrencyController>();
    private static T Get<T>() => ApplicationContext.GetContext()!.GetBean<T>();
}
