using System.Numerics;
using App.Core.Alerts;
using App.Core.Investments.Market;
using App.Core.ResetProgress.Runtime;
using Newtonsoft.Json;

namespace App.Core.Investments.Stocks;

/// The player's shares, and what they brought him.
[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class StocksData : IResettableData
{
    /// One for every company there ever was.
    public List<Stock> Stocks { get => field ??= []; private set; }
    public NewAlertData NewAlertData { get => field ??= new(); private set; }
    public BigInteger TotalDividendsIncome { get; set; }
    /// Below zero for an unlucky trader.
    public BigInteger TotalTradeIncome { get; set; }

    public void WhenCreateNewData() => (Stocks, NewAlertData, TotalDividendsIncome, TotalTradeIncome) = ([], new(), 0, 0);
}

/// One company as the player knows it.
public sealed class Stock : TradedRecord
{
    public string Company { get; set; } = "";
}
