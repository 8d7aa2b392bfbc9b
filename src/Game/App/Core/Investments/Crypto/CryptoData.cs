using System.Numerics;
using App.Core.Alerts;
using App.Core.Investments.Market;
using App.Core.ResetProgress.Runtime;
using Newtonsoft.Json;

namespace App.Core.Investments.Crypto;

/// <summary>The player's coins, and what trading them brought him.</summary>
[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class CryptoData : IResettableData
{
    /// <summary>One for every coin there ever was.</summary>
    public List<Crypto> Crypto { get => field ??= []; private set; }
    public NewAlertData NewAlertData { get => field ??= new(); private set; }
    /// <summary>Below zero for an unlucky trader.</summary>
    public BigInteger TotalTradeIncome { get; set; }

    public void WhenCreateNewData() => (Crypto, NewAlertData, TotalTradeIncome) = ([], new(), 0);
}

/// <summary>One coin as the player knows it.</summary>
public sealed class Crypto : TradedRecord
{
    public string Name { get; set; } = "";
    /// <summary>Of those the exchange has, so many are with the player. What he pays things with does not come back to it.</summary>
    public long CountInUse { get; set; }
}
