using System.Numerics;
using App.Core.Currency;
using App.Core.SkipIt;
using Driver;

namespace Gallery;

/// <summary>What a player has in hand when his picture is taken.</summary>
public static class Purse
{
    /// <summary>Dollars and cents in one number: 18_420_350_75.</summary>
    public static void Hold(GameDriver game, BigInteger cents, int tickets = 12)
    {
        var money = game.Get<SoftCurrencyController>();
        if (money.Value > cents) money.Spend(money.Value - cents, withoutNotify: true);
        else money.Add(cents - money.Value);
        var purse = game.Get<SkipItCurrencyController>();
        if (purse.Value > tickets) purse.Spend(purse.Value - tickets, (_, _) => { });
        else if (purse.Value < tickets) purse.Add(tickets - purse.Value, SkipItType.Paid);
        game.Frame();
    }

    /// <summary>Plays to the middle of a good game, and opens the profile.</summary>
    public static void OpenProfile(GameDriver game)
    {
        BusinessShots.Grow(game);
        game.Pass(6);
        game.Walk("ProfileToggle");
        Hold(game, 18_420_350_75);
        game.Pass(4);
        Shot.PutAwayNews(game);
    }
}
