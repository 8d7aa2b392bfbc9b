using System.Numerics;
using App.Core.AutoClickBlock;
using App.Core.Clicker.Signal;
using App.Core.Currency;
using Driver;
using Xunit;

namespace Game.Tests;

public class MachineTests
{
    /// <summary>The game has run for a month: moments must still be told apart.</summary>
    private const double Start = 30 * 24 * 3600;

    private static bool Judge(IClickerCriteriaChecker checker, int taps, float gap, float wander = 0)
    {
        for (var i = 0; i < taps; i++) checker.RecordClick(new ClickEventInfo(new Vector2(wander * (i % 2), 0), Start + i * gap));
        return checker.IsTrue;
    }

    [Fact]
    public void Each_criterion_looks_at_the_last_taps()
    {
        Assert.True(Judge(new FrequencyChecker(new(true, 10, 8)), 10, 0.13f));
        Assert.False(Judge(new FrequencyChecker(new(true, 10, 8)), 10, 0.17f));
        Assert.False(Judge(new FrequencyChecker(new(false, 10, 8)), 10, 0.01f));
        Assert.True(Judge(new IntervalChecker(new(true, 5, 0.01f)), 6, 0.2f));
        Assert.False(Judge(new IntervalChecker(new(true, 5, 0.01f)), 5, 0.2f));
        Assert.True(Judge(new PositionChecker(new(true, 5, 10, 1)), 6, 0.2f, 8));
        Assert.False(Judge(new PositionChecker(new(true, 5, 10, 1)), 4, 0.2f));
        Assert.False(Judge(new PositionChecker(new(true, 5, 10, 1)), 6, 0.2f, 30));
    }

    [Fact]
    public void A_machine_rests_for_three_seconds_and_then_earns_again()
    {
        using var content = new ChangedContent(("AutoClickBlockConfig.json", """
            { "enabled": true, "record_time": 2, "position_criteria": {}, "interval_criteria": {}, "frequency_criteria": { "enabled": true, "click_count": 10, "min_frequency": 5 } }
            """));
        using var game = new GameDriver(content: content.Folder);
        game.Play();
        for (var i = 0; i < 25; i++) { game.Tap("Tap"); game.Pass(0.05); }
        Assert.True(game.Until(() => game.Shows("Let your finger rest"), 3));
        var money = game.Get<SoftCurrencyController>();
        // Also when the game is minimised meanwhile.
        game.Away(30);
        var before = money.Value;
        game.Get<App.Core.Clicker.Controller.ClickerController>().Click();
        Assert.Equal(before, money.Value);
        game.Pass(4);
        Assert.False(game.Shows("Let your finger rest"));
        game.Tap("Tap");
        Assert.True(money.Value > before);
    }
}
