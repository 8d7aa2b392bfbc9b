using System.Numerics;
using App.Core.Alerts;
using App.Core.ResetProgress.Runtime;
using Newtonsoft.Json;

namespace App.Core.Investments.Estates;

/// <summary>The player's real estate.</summary>
[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class EstatesData : IResettableData
{
    /// <summary>The estates that were ever bought, in that order.</summary>
    public List<EstateData> Estates { get => field ??= []; private set; }
    /// <summary>The state of each country's mark, by its name.</summary>
    public SerializableDictionary<string, NewAlertData> NewAlertData { get => field ??= []; private set; }
    public BigInteger TotalIncome { get; set; }
    /// <summary>The money spent on estates, without what was built on them.</summary>
    public BigInteger MoneySpent { get; set; }

    public void WhenCreateNewData() => (Estates, NewAlertData, TotalIncome, MoneySpent) = ([], [], 0, 0);
}

/// <summary>The saved record of one estate.</summary>
[JsonObject(MemberSerialization.Fields)]
public sealed class EstateData(string id)
{
    public string Id { get; } = id;
    /// <summary>Whether the player owns it now.</summary>
    public bool IsPurchased { get; set; }
    /// <summary>The upgrades that were built, in that order; they stay when the estate is sold.</summary>
    public List<string> Upgrades => field ??= [];
}
