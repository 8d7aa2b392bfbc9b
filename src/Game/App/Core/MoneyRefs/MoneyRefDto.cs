using Newtonsoft.Json;

namespace Core.MoneyRefs;

/// <summary>The configuration "MoneyRefs".</summary>
public sealed class ListMoneyRefDto
{
    [JsonProperty("refs")] private MoneyRefDto[]? m_MoneyRefs = null;
    public IReadOnlyList<MoneyRefDto> MoneyRefs => m_MoneyRefs ?? [];
}

/// <summary>A price as products and offers name it: by its id.</summary>
public sealed class MoneyRefDto
{
    [JsonProperty("id")] private int m_Id = 0;
    [JsonProperty("cost")] private float m_Cost = 0;
    [JsonProperty("en")] private string m_En = "";

    public int Id => m_Id;
    /// <summary>The price in US dollars.</summary>
    public float Cost => m_Cost;
    /// <summary>The text shown until the store has told the product's own price.</summary>
    public string En => m_En;
}
