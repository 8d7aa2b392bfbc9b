using App.Core.Currency;
using Common.EventManager;
using Driver;
using Utils;
using Xunit;

namespace Game.Tests;

public class SecondNotifierTests
{
    [Fact]
    public void A_second_tells_once_that_the_money_changed()
    {
        using var game = new GameDriver();
        game.Play();
        var told = 0;
        EventManagerWithContextClean.Listen<SecondPassedWithCurrencyChangedSignal>(this, () => told++);
        var money = game.Get<SoftCurrencyController>();

        money.Add(300);
        money.Add(200);
        game.Pass(3);
        Assert.Equal(1, told);

        money.Add(5);
        money.Spend(5);
        game.Pass(3);
        Assert.Equal(1, told);
    }
}
