using System.Numerics;
using App.Core.Currency;
using App.Core.Investments.Crypto.Signal;

namespace App.Core.Investments.Crypto;

/// <summary>The service that owns the player's coins.</summary>
[ComponentBean, InScene(SceneNames.Core)]
public sealed class CryptoCurrencyController : Component, ICryptoCurrencyController
{
    [Inject] private IEventManager m_EventManager = null!;
    [Inject] private SoftCurrencyController m_SoftCurrencyController = null!;
    private IReadOnlyDictionary<string, CryptoInfo> m_CryptoInfos = new Dictionary<string, CryptoInfo>();

    /// <summary>Called by the exchange once it has its coins.</summary>
    public void SetCryptoInfos(IReadOnlyDictionary<string, CryptoInfo> cryptoInfos) => m_CryptoInfos = cryptoInfos;

    public Result<CryptoInfo> GetCryptoInfo(string cryptoName) =>
        new(m_CryptoInfos.GetValueOrDefault(cryptoName), m_CryptoInfos.ContainsKey(cryptoName));

    public void Add(TransactionCryptoInfo transactionCryptoInfo, bool addInUse)
    {
        if (transactionCryptoInfo.Count.Sign <= 0 || !m_CryptoInfos.TryGetValue(transactionCryptoInfo.CryptoName, out var info)) return;
        var (crypto, supply) = (info.Crypto, info.CryptoDto.Count);
        crypto.Count = (long)BigInteger.Min(crypto.Count + transactionCryptoInfo.Count, supply);
        if (addInUse) crypto.CountInUse = (long)BigInteger.Min(crypto.CountInUse + transactionCryptoInfo.Count, supply);
        m_EventManager.TriggerEvent<EarnCryptoCurrencySignal, TransactionCryptoInfo>(transactionCryptoInfo);
        m_EventManager.TriggerEvent<ChangeCryptoCurrencySignal, TransactionCryptoInfo>(transactionCryptoInfo);
    }

    public bool Spend(TransactionCryptoInfo transactionCryptoInfo, bool spendInUse)
    {
        if (transactionCryptoInfo.Count.Sign <= 0 || !m_CryptoInfos.TryGetValue(transactionCryptoInfo.CryptoName, out var info)) return false;
        var crypto = info.Crypto;
        if (crypto.Count < transactionCryptoInfo.Count)
        {
            Log.Info(null, $"CryptoCurrencyController {transactionCryptoInfo.CryptoName} not enough currency to spend");
            return false;
        }
        var count = (long)transactionCryptoInfo.Count;
        crypto.Count -= count;
        if (spendInUse) crypto.CountInUse = Math.Max(crypto.CountInUse - count, 0);
        m_EventManager.TriggerEvent<SpendCryptoCurrencySignal, TransactionCryptoInfo>(transactionCryptoInfo);
        m_EventManager.TriggerEvent<ChangeCryptoCurrencySignal, TransactionCryptoInfo>(transactionCryptoInfo);
        return true;
    }

    // ---- the exchange

    public bool Buy(TransactionCryptoInfo order)
    {
        if (!m_CryptoInfos.TryGetValue(order.CryptoName, out var info) || !m_SoftCurrencyController.Spend(order.Count * info.Price)) return false;
        Add(order, addInUse: true);
        return true;
    }

    public bool Sell(TransactionCryptoInfo order)
    {
        if (!Spend(order, spendInUse: true)) return false;
        m_SoftCurrencyController.Add(order.Count * m_CryptoInfos[order.CryptoName].Price);
        return true;
    }
}
