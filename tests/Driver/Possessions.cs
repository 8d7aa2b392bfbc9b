using System.Numerics;
using App.Core.Businesses;
using App.Core.Currency;
using Common.EventManager;

namespace Driver;

/// What the player owns.
public static class Possessions
{
    /// A new player with so many dollars.
    public static GameDriver Rich(BigInteger dollars)
    {
        var game = new GameDriver();
        game.Play();
        game.Get<SoftCurrencyController>().Add(dollars * 100);
        return game;
    }

    /// In cents.
    public static BigInteger Money(this GameDriver game) => game.Get<SoftCurrencyController>().Value;

    /// The oldest first.
    public static IReadOnlyList<T> Businesses<T>(this GameDriver game) where T : IBusiness => game.Get<BusinessesController>().GetBusinesses<T>(_ => true);

    /// For its price, without the way through the windows.
    public static void BuyBusiness(this GameDriver game, string companyType, string name = "Test") =>
        EventManagerWithContextClean.Trigger<CompleteCreateBusinessSignal, CreateBusinessInfo>(new(name, game.Get<BusinessesController>().GetBusinessDto(companyType)!));
}
