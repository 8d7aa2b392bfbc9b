using App.Core.Investments.Crypto.Signal;

namespace App.Core.Investments.Crypto;

/// The player's coins as a currency. `…InUse`: the coins come from the exchange, or go back to it.
public interface ICryptoCurrencyController
{
    Result<CryptoInfo> GetCryptoInfo(string cryptoName);
    void Add(TransactionCryptoInfo transactionCryptoInfo, bool addInUse);
    /// False, and nothing changes, when there are too few.
    bool Spend(TransactionCryptoInfo transactionCryptoInfo, bool spendInUse);
}
