using System.Numerics;
using App.Core.Alerts;
using App.Core.ResetProgress.Runtime;
using Newtonsoft.Json;

namespace App.Core.Investments.Estates;

/// The player's real estate.
[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class EstatesData : IData, IResettableData
{
    private List<EstateData>? m_Estates;
    private Dictionary<string, NewAlertData>? m_NewAlertData;

    /// All that was ever bought, in that order.
    public List<EstateData> Estates => m_Estates ??= [];
    /// By country.
    public Dictionary<string, NewAlertData> NewAlertData => m_NewAlertData ??= [];
    public BigInteger TotalIncome { get; set; }
    /// On estates, without what was built on them.
    public BigInteger MoneySpent { get; set; }

    public string Name() => nameof(EstatesData);
    public void WhenCreateNewData() => (m_Estates, m_NewAlertData, TotalIncome, MoneySpent) = ([], [], 0, 0);
    public void BeforeSerialize() { }
    public void Reset() => WhenCreateNewData();
}

[JsonObject(MemberSerialization.Fields)]
public sealed class EstateData(string id)
{
    private List<string>? m_Upgrades;

    public string Id { get; } = id;
    /// False after it was sold.
    public bool IsPurchased { get; set; }
    /// What was built, in that order; it stays when the estate is sold.
    public List<string> Upgrades => m_Upgrades ??= [];
}
