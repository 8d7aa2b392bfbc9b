using System.Numerics;
using App.Core.Currency;
using App.Core.SkipIt;

namespace Driver;

/// <summary>What a player has in hand.</summary>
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
}
