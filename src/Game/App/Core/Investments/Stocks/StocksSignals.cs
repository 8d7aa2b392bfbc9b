using System.Numerics;

namespace App.Core.Investments.Stocks;

/// <summary>A number of shares of a company.</summary>
public sealed record TransactionStockInfo(string CompanyName, BigInteger Count);

/// <summary>The player wants to see a company.</summary>
public sealed class StockClickSignal : ISignal<StockInfo>;

// [string: the company] The player wants to choose how many.
public sealed class StartBuyStockSignal : ISignal<string>;
public sealed class StartSellStockSignal : ISignal<string>;

// [TransactionStockInfo] The player has chosen.
public sealed class BuyStockSignal : ISignal<TransactionStockInfo>;
public sealed class SellStockSignal : ISignal<TransactionStockInfo>;

/// <summary>The shares are bought.</summary>
public sealed class CompleteBuyStocksSignal : ISignal<TransactionStockInfo>;

/// <summary>The prices have moved.</summary>
public sealed class StocksPriceChangedSignal;
