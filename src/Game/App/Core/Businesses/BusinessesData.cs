using System.Numerics;
using App.Core.Alerts;
using App.Core.ResetProgress.Runtime;
using Newtonsoft.Json;

namespace App.Core.Businesses;

/// <summary>The player's businesses.</summary>
[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class BusinessesData : IData, IResettableData
{
    private const int Tiers = 4;

    private BusinessTotalBoost? m_TotalBoost;
    private BusinessTotalBoost?[] m_TotalBoosts = new BusinessTotalBoost?[Tiers];
    // Saved files carry it under the name of a generated field.
    [JsonProperty("<AddedCapacity>k__BackingField")] private int m_AddedCapacity;

    public BigInteger TotalIncome { get; set; }
    [field: JsonProperty("m_Businesses", ItemConverterType = typeof(BusinessDataConverter))] public List<IBusinessData> Businesses { get; set; } = [];
    public SerializableDictionary<string, NewAlertData> NewAlertsDatas { get; private set; } = [];
    public int AddedCapacity { get => m_AddedCapacity; set => m_AddedCapacity = value; }

    public void WhenCreateNewData()
    {
        (TotalIncome, m_AddedCapacity, m_TotalBoost) = (0, 0, null);
        (Businesses, m_TotalBoosts, NewAlertsDatas) = ([], new BusinessTotalBoost?[Tiers], []);
    }

    /// <summary>The businesses put their records in.</summary>
    public void BeforeSerialize() => EventManagerWithContextClean.Trigger<BeforeSerializeBusinessDataSignal>();

    /// <summary>The boost of all businesses; there is a place for each tier.</summary>
    public BusinessTotalBoost? GetTotalBoost(int index) => index is >= 0 and < Tiers ? TotalBoosts[index] : null;

    public void SetTotalBoost(int index, BusinessTotalBoost? boost)
    {
        if (index is >= 0 and < Tiers) TotalBoosts[index] = boost;
    }

    private BusinessTotalBoost?[] TotalBoosts => m_TotalBoosts is { Length: Tiers } ? m_TotalBoosts : m_TotalBoosts = new BusinessTotalBoost?[Tiers];
}
