using System.Numerics;
using App.Core.Alerts;
using App.Core.Investments.Market;
using App.Core.ResetProgress.Runtime;
using Newtonsoft.Json;

namespace App.Core.Investments.Stocks;

/// The player's shares, and what they brought him.
[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class StocksData : IData, IResettableData
{
    private List<Stock>? m_Stocks;
    private NewAlertData? m_NewAlertData;

    /// One for every company there ever was.
    public List<Stock> Stocks => m_Stocks ??= [];
    public NewAlertData NewAlertData => m_NewAlertData ??= new();
    public BigInteger TotalDividendsIncome { get; set; }
    /// Below zero for an unlucky trader.
    public BigInteger TotalTradeIncome { get; set; }

    public string Name() => nameof(StocksData);
    public void WhenCreateNewData() => (m_Stocks, m_NewAlertData, TotalDividendsIncome, TotalTradeIncome) = ([], new(), 0, 0);
    public void BeforeSerialize() { }
    public void Reset() => WhenCreateNewData();
}

/// One company as the player knows it.
public sealed class Stock : TradedRecord
{
    public string Company { get; set; } = "";
}
