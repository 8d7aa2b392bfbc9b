using App.Core.Currency;
using App.Core.Investments.Crypto;
using App.Core.Investments.Crypto.Signal;
using App.Core.Investments.Market;
using App.Core.Investments.Stocks;
using Common.EventManager;
using Driver;

namespace Gallery;

/// <summary>The investments tab, the share market and the coin exchange.</summary>
public static class InvestmentShots
{
    public static IEnumerable<Shot> All =>
    [
        Shot.Played("investments", game => { OpenStocks(game); game.Walk("Filter 2"); }),
        Shot.Played("stocks", game => OpenStocks(game)),
        Shot.Played("stocks-sorted", game => { OpenStocks(game); game.Walk("Filter 2", "dividend ↓"); }),
        Shot.Played("stock", game => { OpenStocks(game); game.Walk("Umber Paints"); }),
        Shot.Played("stock-cheap", game => { OpenStocks(game); game.Walk("Peat & Pine"); }),
        Shot.Played("stock-buy", game => { OpenStocks(game); game.Walk("Umber Paints", "Buy", "Max"); }),
        Shot.Played("stock-mine", game => { OpenStocks(game, until: () => IsLively(Share(game, "Amperine"))); game.Walk("Filter 2", "Amperine"); }),
        Shot.Played("stock-sell", game => { OpenStocks(game); game.Walk("Filter 2", "Umber Paints", "Sell", "Max"); }),
        Shot.Played("stocks-raided", game => { OpenStocks(game); Raid(game, 450); }),
        Shot.Played("stock-locked", game => { OpenStocks(game); game.Walk("Umber Paints", "Buy"); Raid(game, -5); }),
        Shot.Played("stocks-rich", game => { BuyAll(game); game.Walk("InvestmentsToggle", "Filter 2"); }),
        Shot.Played("stock-rich", game => { BuyAll(game); game.Walk("InvestmentsToggle", "Filter 2", "Sparrow Post"); }),
        Shot.Played("crypto-rich", game => { BuyAll(game); game.Walk("InvestmentsToggle", "CryptoToggle", "Filter 2"); game.Pass(61); }),
        Shot.Played("stocks-none", game => game.Walk("InvestmentsToggle", "Filter 2")),
        Shot.Played("crypto", game => { OpenCrypto(game); game.Walk("Filter 2"); }),
        Shot.Played("crypto-exchange", game => { OpenCrypto(game); game.Walk("price ↓"); }),
        Shot.Played("coin", game => { OpenCrypto(game); game.Walk("Scavo"); }),
        Shot.Played("coin-cheap", game => { OpenCrypto(game); game.Walk("Pockel"); }),
        Shot.Played("coin-buy", game => { OpenCrypto(game); game.Walk("Scavo", "Buy", "Max"); }),
        Shot.Played("coin-mine", game => { OpenCrypto(game); game.Walk("Filter 2", "Scavo"); }),
        Shot.Played("coin-sell", game => { OpenCrypto(game); game.Walk("Filter 2", "Scavo", "Sell", "Max"); }),
    ];

    /// <summary>Some time after he bought his shares, when `until` holds.</summary>
    internal static void OpenStocks(GameDriver game, Func<bool>? until = null)
    {
        game.Get<SoftCurrencyController>().Add(1_842_035_075);
        foreach (var (company, count) in new[]
        {
            ("Peat & Pine", 50_000),
            ("Lantern Foods", 45_000),
            ("Sparrow Post", 12_000),
            ("Fernhill Paper", 8_000),
            ("Umber Paints", 8_000),
            ("Tidewell Ferries", 4_000),
            ("Hollow Oak", 2_500),
            ("Amperine", 26_000)
        })
            EventManagerWithContextClean.Trigger<BuyStockSignal, TransactionStockInfo>(new TransactionStockInfo(company, count));
        ComeBack(game, until ?? (() => HaveRisen(game.Get<StocksData>().Stocks)));
        game.Walk("InvestmentsToggle");
    }

    internal static void OpenCrypto(GameDriver game)
    {
        game.Get<SoftCurrencyController>().Add(1_842_035_075);
        foreach (var (coin, count) in new[]
        {
            ("Pockel", 120_000),
            ("Driftel", 6_000),
            ("Scavo", 900),
            ("Korva", 400),
            ("Nimbrel", 90),
            ("Servon", 28),
            ("Ostrel", 12),
            ("Taligo", 5),
            ("Umbrix", 3)
        })
            EventManagerWithContextClean.Trigger<BuyCryptoSignal, TransactionCryptoInfo>(new TransactionCryptoInfo(coin, count));
        ComeBack(game, () => HaveRisen(game.Get<CryptoData>().Crypto));
        game.Walk("InvestmentsToggle", "CryptoToggle");
        // What coins have gained is counted with the next step of their market.
        game.Pass(61);
    }

    /// <summary>Every half hour, until the prices stand so; then he holds what he has in most pictures.</summary>
    private static void ComeBack(GameDriver game, Func<bool> until)
    {
        for (var visit = 0; visit < 5000 && !until(); visit++) game.Away(1800);
        // A rich player is met with offers.
        for (var second = 0; second < 10; second++)
        {
            game.Pass(1);
            if (game.Find("Buy") != null) game.Press(Engine.Key.Escape);
        }
        Purse.Hold(game, 1_842_035_075);
    }

    private static Stock Share(GameDriver game, string company) =>
        game.Get<StocksData>().Stocks.Single(stock => stock.Company == company);

    /// <summary>Tells whether most of them, but not all, have risen by 1 to 10 percent since he bought them.</summary>
    private static bool HaveRisen(IEnumerable<TradedRecord> records)
    {
        var held = records.Where(record => record.Count > 0).ToArray();
        var gain = (double)held.Sum(record => record.Price * record.Count) / held.Sum(record => record.LastPrice * record.Count);
        return gain is > 1.01 and < 1.1 && held.Count(record => record.Price < record.LastPrice) is 1 or 2;
    }

    /// <summary>Tells whether the price turned within the last hour, and stands above what he paid.</summary>
    private static bool IsLively(TradedRecord record)
    {
        var prices = record.PriceHistory.Append(record.Price).ToArray();
        var (lowest, span) = (prices.Min(), prices.Max() - prices.Min());
        return Array.IndexOf(prices, lowest) is > 6 and < 24
            && prices[0] - lowest > span / 4
            && prices[0] - lowest < span / 2
            && record.Price == prices.Max()
            && record.Price > record.LastPrice
            && span > record.Price / 150;
    }

    private static void BuyAll(GameDriver game)
    {
        game.Get<SoftCurrencyController>().Add(System.Numerics.BigInteger.Pow(10, 30));
        foreach (var stock in game.Get<StocksData>().Stocks)
            EventManagerWithContextClean.Trigger<BuyStockSignal, TransactionStockInfo>(new TransactionStockInfo(stock.Company, 40_000));
        foreach (var coin in game.Get<CryptoData>().Crypto)
            EventManagerWithContextClean.Trigger<BuyCryptoSignal, TransactionCryptoInfo>(new TransactionCryptoInfo(coin.Name, 10_000_000));
    }

    private static void Raid(GameDriver game, int secondsToLock)
    {
        game.Raid(game.Get<StocksController>(), secondsToLock, 1_234_500);
        game.Pass(1);
    }
}
