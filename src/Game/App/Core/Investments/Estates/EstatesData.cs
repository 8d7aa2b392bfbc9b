using System.Numerics;
using App.Core.Alerts;
using App.Core.ResetProgress.Runtime;
using Newtonsoft.Json;

namespace App.Core.Investments.Estates;

/// <summary>The player's real estate.</summary>
[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class EstatesData : IResettableData
{
    /// <summary>All that was ever bought, in that order.</summary>
    public List<EstateData> Estates { get => field ??= []; private set; }
    /// <summary>By country.</summary>
    public SerializableDictionary<string, NewAlertData> NewAlertData { get => field ??= []; private set; }
    public BigInteger TotalIncome { get; set; }
    /// <summary>On estates, without what was built on them.</summary>
    public BigInteger MoneySpent { get; set; }

    public void WhenCreateNewData() => (Estates, NewAlertData, TotalIncome, MoneySpent) = ([], [], 0, 0);
}

/// <summary>What is saved of one estate.</summary>
[JsonObject(MemberSerialization.Fields)]
public sealed class EstateData(string id)
{
    public string Id { get; } = id;
    /// <summary>False after it was sold.</summary>
    public bool IsPurchased { get; set; }
    /// <summary>What was built, in that order; it stays when the estate is sold.</summary>
    public List<string> Upgrades => field ??= [];
}
