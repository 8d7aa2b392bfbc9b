using System.Numerics;
using App.Core.Clicker.Controller;
using App.Core.Clicker.Data;
using App.Core.Currency;
using Common.Platform;
using Driver;
using Xunit;

namespace Game.Tests;

/// <summary>Live-ops entries that can be read, but with which nobody could play.</summary>
public class UselessEntriesTests
{
    [Theory]
    [InlineData("{}")]
    [InlineData("""{"speed":3,"levels":[]}""")]
    [InlineData("""{"speed":3,"levels":[null]}""")]
    [InlineData("""{"speed":3,"auto_clicker":{"duration":60,"interval_ms":100},"levels":[{"level":1,"upgrade_price":25,"payments":{"min_payment":1,"max_payment":2}}]}""")]
    public void The_clicker_keeps_its_level_and_its_numbers(string entry)
    {
        using var game = new GameDriver();
        game.Play();
        game.Get<SoftCurrencyController>().Add(100_000_000);
        for (var i = 0; i < 12; i++) game.Get<ClickerController>().Upgrade();
        var pay = LowestPay();

        game.Restart();
        WebAccess.Current.Embedded = new ServicesWith($"\"ClickerConfig\":{entry}");
        game.Play();
        Assert.Equal((12, pay), (game.Get<ClickerController>().Level, LowestPay()));

        game.Restart();
        game.Play();
        Assert.Equal((12, pay), (game.Get<ClickerController>().Level, LowestPay()));
        Assert.True(game.Get<ClickerData>().Levels.Count > 12);

        BigInteger LowestPay() => game.Get<ClickerData>().Levels[12].Payments.At(0);
    }

    [Theory]
    [InlineData("""  "FomoRewardConfig":{"enabled":true,"order":[]}  """)]
    [InlineData("""  "FomoRewardConfig":{"enabled":true,"interval":1,"duration":1,"order":[null]}  """)]
    [InlineData("""  "InstantIncomeConfig":{"enabled":true}, "AutoClickBlockConfig":{"enabled":true}, "moneyrefs":{"refs":[]}  """)]
    public void Other_features_take_their_shipped_settings(string entries)
    {
        using var game = new GameDriver();
        WebAccess.Current.Embedded = new ServicesWith(entries);
        game.Play();
        game.Get<SoftCurrencyController>().Add(100_000_000);
        game.Walk("Upgrade");
        Assert.NotNull(game.Find("income"));
        Assert.True(game.Get<Core.MoneyRefs.MoneyRefsController>().GetOfferRefDto(1).IsExist);
        Assert.DoesNotContain(game.Errors, error => !error.Contains("of no use") && !error.Contains("holds null"));
    }
}
