using System.Numerics;

namespace App.Core.Investments.Crypto.Signal;

/// <summary>A number of whole coins.</summary>
public sealed record TransactionCryptoInfo(string CryptoName, BigInteger Count);

// The player wants to see a coin, on the exchange or in the wallet.
public sealed class OpenCryptoMarketSignal : ISignal<CryptoInfo>;
public sealed class OpenCryptoInfoSignal : ISignal<CryptoInfo>;

/// <summary>[the coin's name] The player wants to choose how many to buy.</summary>
public sealed class StartBuyCryptoSignal : ISignal<string>;

// The player has chosen; the coins are bought.
public sealed class BuyCryptoSignal : ISignal<TransactionCryptoInfo>;
public sealed class CompleteBuyCryptoSignal : ISignal<TransactionCryptoInfo>;

// Coins came or went, by a trade or as the price of a thing; then the third, for those who need not know which.
public sealed class EarnCryptoCurrencySignal : ISignal<TransactionCryptoInfo>;
public sealed class SpendCryptoCurrencySignal : ISignal<TransactionCryptoInfo>;
public sealed class ChangeCryptoCurrencySignal : ISignal<TransactionCryptoInfo>;

/// <summary>The prices have moved.</summary>
public sealed class CryptoPriceChangedSignal;
