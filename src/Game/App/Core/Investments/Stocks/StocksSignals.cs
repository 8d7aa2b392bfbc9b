using System.Numerics;

namespace App.Core.Investments.Stocks;

/// So many shares of a company.
public sealed record TransactionStockInfo(string CompanyName, BigInteger Count);

/// The player wants to see a company.
public sealed class StockClickSignal : ISignal<StockInfo>;

// [string: the company] He wants to choose how many.
public sealed class StartBuyStockSignal : ISignal<string>;
public sealed class StartSellStockSignal : ISignal<string>;

// [TransactionStockInfo] He has chosen.
public sealed class BuyStockSignal : ISignal<TransactionStockInfo>;
public sealed class SellStockSignal : ISignal<TransactionStockInfo>;

/// He has bought.
public sealed class CompleteBuyStocksSignal : ISignal<TransactionStockInfo>;

/// The prices have moved.
public sealed class StocksPriceChangedSignal;
