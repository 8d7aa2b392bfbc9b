using App.Core.Currency;
using App.Core.Investments.Crypto;
using App.Core.Investments.Crypto.Signal;
using App.Core.Investments.Stocks;
using App.Core.Raid;
using Common.Data;
using Common.EventManager;
using Driver;
using Utils.Timer;

namespace Gallery;

/// The investments tab, the share market and the coin exchange.
public static class InvestmentShots
{
    public static IEnumerable<Shot> All =>
    [
        Shot.Played("investments", game => game.Walk("InvestmentsToggle")),
        Shot.Played("stocks", game => OpenStocks(game)),
        Shot.Played("stocks-mine", game => { OpenStocks(game); game.Walk("Filter 2"); }),
        Shot.Played("stock", game => { OpenStocks(game); game.Walk("Umber Paints"); }),
        Shot.Played("stock-buy", game => { OpenStocks(game); game.Walk("Umber Paints", "Buy", "Max"); }),
        Shot.Played("stock-mine", game => { OpenStocks(game); game.Walk("Filter 2", "Umber Paints"); }),
        Shot.Played("stock-sell", game => { OpenStocks(game); game.Walk("Filter 2", "Umber Paints", "Sell", "Max"); }),
        Shot.Played("stocks-raided", game => { OpenStocks(game); Raid(game, 450); }),
        Shot.Played("stock-locked", game => { OpenStocks(game); game.Walk("Umber Paints", "Buy"); Raid(game, -5); }),
        Shot.Played("stocks-rich", game => { BuyAll(game); game.Walk("InvestmentsToggle", "Filter 2"); }),
        Shot.Played("stock-rich", game => { BuyAll(game); game.Walk("InvestmentsToggle", "Filter 2", "Sparrow Post"); }),
        Shot.Played("crypto-rich", game => { BuyAll(game); game.Walk("InvestmentsToggle", "CryptoToggle", "Filter 2"); game.Pass(61); }),
        Shot.Played("stocks-none", game => game.Walk("InvestmentsToggle", "Filter 2")),
        Shot.Played("crypto", game => OpenCrypto(game)),
        Shot.Played("crypto-wallet", game => { OpenCrypto(game); game.Walk("Filter 2"); }),
        Shot.Played("coin", game => { OpenCrypto(game); game.Walk("Scavo"); }),
        Shot.Played("coin-buy", game => { OpenCrypto(game); game.Walk("Scavo", "Buy", "Max"); }),
        Shot.Played("coin-mine", game => { OpenCrypto(game); game.Walk("Filter 2", "Scavo"); }),
        Shot.Played("coin-sell", game => { OpenCrypto(game); game.Walk("Filter 2", "Scavo", "Sell", "Max"); }),
    ];

    internal static void OpenStocks(GameDriver game)
    {
        game.Get<SoftCurrencyController>().Add(1_842_035_075);
        foreach (var (company, count) in new[] { ("Peat & Pine", 50_000), ("Lantern Foods", 45_000), ("Sparrow Post", 12_000), ("Umber Paints", 8_000), ("Amperine", 1_200) })
            EventManagerWithContextClean.Trigger<BuyStockSignal, TransactionStockInfo>(new TransactionStockInfo(company, count));
        game.Walk("InvestmentsToggle");
        game.Pass(125);
    }

    internal static void OpenCrypto(GameDriver game)
    {
        game.Get<SoftCurrencyController>().Add(1_842_035_075);
        foreach (var (coin, count) in new[] { ("Pockel", 120_000), ("Scavo", 1_240), ("Korva", 640), ("Servon", 28) })
            EventManagerWithContextClean.Trigger<BuyCryptoSignal, TransactionCryptoInfo>(new TransactionCryptoInfo(coin, count));
        game.Walk("InvestmentsToggle", "CryptoToggle");
        game.Pass(125);
    }

    private static void BuyAll(GameDriver game)
    {
        game.Get<SoftCurrencyController>().Add(System.Numerics.BigInteger.Pow(10, 30));
        foreach (var stock in game.Get<MainDataManager>().GetData<StocksData>().Stocks)
            EventManagerWithContextClean.Trigger<BuyStockSignal, TransactionStockInfo>(new TransactionStockInfo(stock.Company, 40_000));
        foreach (var coin in game.Get<MainDataManager>().GetData<CryptoData>().Crypto)
            EventManagerWithContextClean.Trigger<BuyCryptoSignal, TransactionCryptoInfo>(new TransactionCryptoInfo(coin.Name, 10_000_000));
    }

    private static void Raid(GameDriver game, int secondsToLock)
    {
        game.Raid(game.Get<StocksController>(), secondsToLock, 1_234_500);
        game.Pass(1);
    }
}
