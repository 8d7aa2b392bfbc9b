using System.Numerics;
using App.Core.Alerts;
using App.Core.Investments.Market;
using App.Core.ResetProgress.Runtime;
using Newtonsoft.Json;

namespace App.Core.Investments.Crypto;

/// The player's coins, and what trading them brought him.
[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class CryptoData : IResettableData
{
    /// One for every coin there ever was.
    public List<Crypto> Crypto { get => field ??= []; private set; }
    public NewAlertData NewAlertData { get => field ??= new(); private set; }
    /// Below zero for an unlucky trader.
    public BigInteger TotalTradeIncome { get; set; }

    public void WhenCreateNewData() => (Crypto, NewAlertData, TotalTradeIncome) = ([], new(), 0);
}

/// One coin as the player knows it.
public sealed class Crypto : TradedRecord
{
    public string Name { get; set; } = "";
    /// Of those the exchange has, so many are with the player. What he pays things with does not come back to it.
    public long CountInUse { get; set; }
}
