using System.Numerics;
using App.Core.Businesses;
using App.Core.Currency;
using Common.EventManager;

namespace Driver;

/// <summary>What the player owns.</summary>
public static class Possessions
{
    /// <summary>A new player with so many dollars.</summary>
    public static GameDriver Rich(BigInteger dollars)
    {
        var game = new GameDriver();
        game.Play();
        game.Get<SoftCurrencyController>().Add(dollars * 100);
        return game;
    }

    /// <summary>In cents.</summary>
    public static BigInteger Money(this GameDriver game) => game.Get<SoftCurrencyController>().Value;

    /// <summary>The oldest first.</summary>
    public static IReadOnlyList<T> Businesses<T>(this GameDriver game) where T : IBusiness => game.Get<BusinessesController>().GetBusinesses<T>(_ => true);

    /// <summary>For its price, without the way through the windows.</summary>
    public static void BuyBusiness(this GameDriver game, string companyType, string name = "Test") =>
        EventManagerWithContextClean.Trigger<CompleteCreateBusinessSignal, CreateBusinessInfo>(
            new(name, game.Get<BusinessesController>().GetBusinessDto(companyType)!));
}
