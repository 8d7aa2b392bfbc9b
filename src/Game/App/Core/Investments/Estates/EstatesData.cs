using System.Numerics;
using App.Core.Alerts;
using App.Core.ResetProgress.Runtime;
using Newtonsoft.Json;

namespace App.Core.Investments.Estates;

/// The player's real estate.
[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class EstatesData : IResettableData
{
    /// All that was ever bought, in that order.
    public List<EstateData> Estates { get => field ??= []; private set; }
    /// By country.
    public Dictionary<string, NewAlertData> NewAlertData { get => field ??= []; private set; }
    public BigInteger TotalIncome { get; set; }
    /// On estates, without what was built on them.
    public BigInteger MoneySpent { get; set; }

    public void WhenCreateNewData() => (Estates, NewAlertData, TotalIncome, MoneySpent) = ([], [], 0, 0);
}

/// What is saved of one estate.
[JsonObject(MemberSerialization.Fields)]
public sealed class EstateData(string id)
{
    public string Id { get; } = id;
    /// False after it was sold.
    public bool IsPurchased { get; set; }
    /// What was built, in that order; it stays when the estate is sold.
    public List<string> Upgrades => field ??= [];
}
