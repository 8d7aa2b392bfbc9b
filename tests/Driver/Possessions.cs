using System.Numerics;
using App.Core.Businesses;
using App.Core.Currency;
using App.Core.Investments.Crypto;
using App.Core.Investments.Estates;
using App.Core.Investments.Stocks;
using App.Core.Items;
using App.Core.SkipIt;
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

    /// <summary>Balance in cents.</summary>
    public static BigInteger Money(this GameDriver game) => game.Get<SoftCurrencyController>().Value;

    /// <summary>The oldest first.</summary>
    public static IReadOnlyList<T> Businesses<T>(this GameDriver game) where T : IBusiness => game.Get<BusinessesController>().GetBusinesses<T>(_ => true);

    /// <summary>Everything but money, each thing by its name with its number or its worth.</summary>
    public static Dictionary<string, BigInteger> Owned(this GameDriver game)
    {
        var all = new Dictionary<string, BigInteger>();
        foreach (var business in game.Businesses<IBusiness>()) Add(business.FullName(), business.GetCapitalization());
        foreach (var estate in game.Get<EstateController>().Estates.Where(estate => estate.IsOwned)) Add(estate.Estate.Id, 1 + estate.CountPurchasedUpgrades);
        foreach (var item in game.Catalogues().SelectMany(items => items.GetOwnedItems())) Add($"{item.GroupName} {item.ItemName}", 1);
        foreach (var stock in game.Get<StocksData>().Stocks) Add(stock.Company, stock.Count);
        foreach (var coin in game.Get<CryptoData>().Crypto) Add(coin.Name, coin.Count);
        Add("tickets", game.Get<SkipItCurrencyController>().Value);
        return all;

        void Add(string name, BigInteger count)
        {
            if (count > 0) all[name] = all.GetValueOrDefault(name) + count;
        }
    }

    /// <summary>What the businesses hold that comes and goes.</summary>
    public static Dictionary<string, BigInteger> HeldByBusinesses(this GameDriver game) => game.Businesses<IBusiness>()
        .SelectMany(business => HeldBy(business).Select(held => (Name: $"{held.What} of {business.FullName()}", held.Count)))
        .GroupBy(held => held.Name)
        .ToDictionary(held => held.Key, held => held.Aggregate(BigInteger.Zero, (sum, one) => sum + one.Count));

    private static (string What, BigInteger Count)[] HeldBy(IBusiness business) => business switch
    {
        Fleet fleet => [("vehicles", fleet.Vehicles.Count)],
        Cinema studio => [("people", studio.Staff.Count), ("films", studio.Data.Projects.Count)],
        Jewelry house => [("jewels", house.Projects.Count), .. house.Data.StoredResources.Select(stored => (stored.Key, stored.Value))],
        _ => [],
    };

    public static ItemTypeController[] Catalogues(this GameDriver game) =>
        [game.Get<TransportController>(), game.Get<CollectionsController>(), game.Get<NftController>()];

    public static string FullName(this IBusiness business) => $"{business.GetData().GetCompanyType()} {business.GetDisplayName()}";

    /// <summary>Price in cents.</summary>
    public static BigInteger PriceOf(this GameDriver game, string companyType) => TypeOf(game, companyType).Price;

    private static BusinessDto TypeOf(GameDriver game, string companyType) =>
        game.Get<BusinessesController>().GetBusinessDto(companyType) ?? throw new ArgumentException($"there is no company type {companyType}");

    /// <summary>Buys a business without the way through the windows.</summary>
    public static void BuyBusiness(this GameDriver game, string companyType, string name = "Test")
    {
        var type = TypeOf(game, companyType);
        var count = game.Businesses<IBusiness>().Count;
        EventManagerWithContextClean.Trigger<CompleteCreateBusinessSignal, CreateBusinessInfo>(new(name, type));
        if (game.Businesses<IBusiness>().Count == count)
            throw new InvalidOperationException($"{companyType} costs {type.Price / 100} dollars, the player has {game.Money() / 100} and {count} businesses");
    }

    /// <summary>With everybody who is free.</summary>
    public static void StartFilm(this Cinema studio, int film = 0) => EventManagerWithContextClean.Trigger<StartCinemaProjectSignal, StartCinemaProjectInfo>(
        new(studio, studio.Films[film], studio.Films[film].CalculateProjectTime(studio.Data.Employees), [.. studio.Data.Employees]));
}
