using System.Numerics;
using App.Core.Alerts;
using App.Core.Investments.Market;
using App.Core.ResetProgress.Runtime;
using Newtonsoft.Json;

namespace App.Core.Investments.Crypto;

/// <summary>The player's coins, and what trading them brought.</summary>
[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class CryptoData : IResettableData
{
    /// <summary>One for every coin there ever was.</summary>
    public List<Crypto> Crypto { get => field ??= []; private set; }
    public NewAlertData NewAlertData { get => field ??= new(); private set; }
    /// <summary>The gain of all sales, below zero for an unlucky trader.</summary>
    public BigInteger TotalTradeIncome { get; set; }

    public void WhenCreateNewData() => (Crypto, NewAlertData, TotalTradeIncome) = ([], new(), 0);
}

/// <summary>One coin as the player knows it.</summary>
public sealed class Crypto : TradedRecord
{
    public string Name { get; set; } = "";
    /// <summary>The coins of the exchange that the player has taken. Those that pay for things do not come back to it.</summary>
    public long CountInUse { get; set; }
}
