using System.Numerics;
using App.Core.Alerts;
using App.Core.Investments.Market;
using App.Core.ResetProgress.Runtime;
using Newtonsoft.Json;

namespace App.Core.Investments.Crypto;

/// The player's coins, and what trading them brought him.
[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class CryptoData : IData, IResettableData
{
    private List<Crypto>? m_Crypto;
    private NewAlertData? m_NewAlertData;

    /// One for every coin there ever was.
    public List<Crypto> Crypto => m_Crypto ??= [];
    public NewAlertData NewAlertData => m_NewAlertData ??= new();
    /// Below zero for an unlucky trader.
    public BigInteger TotalTradeIncome { get; set; }

    public string Name() => nameof(CryptoData);
    public void WhenCreateNewData() => (m_Crypto, m_NewAlertData, TotalTradeIncome) = ([], new(), 0);
    public void BeforeSerialize() { }
    public void Reset() => WhenCreateNewData();
}

/// One coin as the player knows it.
public sealed class Crypto : TradedRecord
{
    public string Name { get; set; } = "";
    /// Of those the exchange has, so many are with the player. What he pays things with does not come back to it.
    public long CountInUse { get; set; }
}
