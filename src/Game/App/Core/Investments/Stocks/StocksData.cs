using System.Numerics;
using App.Core.Alerts;
using App.Core.Investments.Market;
using App.Core.ResetProgress.Runtime;
using Newtonsoft.Json;

namespace App.Core.Investments.Stocks;

/// <summary>The player's shares, and what they brought.</summary>
[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class StocksData : IResettableData
{
    /// <summary>One for every company there ever was.</summary>
    public List<Stock> Stocks { get => field ??= []; private set; }
    public NewAlertData NewAlertData { get => field ??= new(); private set; }
    public BigInteger TotalDividendsIncome { get; set; }
    /// <summary>The gain of all sales, below zero for an unlucky trader.</summary>
    public BigInteger TotalTradeIncome { get; set; }

    public void WhenCreateNewData() => (Stocks, NewAlertData, TotalDividendsIncome, TotalTradeIncome) = ([], new(), 0, 0);
}

/// <summary>One company as the player knows it.</summary>
public sealed class Stock : TradedRecord
{
    public string Company { get; set; } = "";
}
