using App.Core.Investments.Crypto.Signal;

namespace App.Core.Investments.Crypto;

/// <summary>The player's coins as a currency. `…InUse`: the coins come from the exchange, or go back to it.</summary>
public interface ICryptoCurrencyController
{
    Result<CryptoInfo> GetCryptoInfo(string cryptoName);
    void Add(TransactionCryptoInfo transactionCryptoInfo, bool addInUse);
    /// <summary>False, and nothing changes, when there are too few.</summary>
    bool Spend(TransactionCryptoInfo transactionCryptoInfo, bool spendInUse);
}
