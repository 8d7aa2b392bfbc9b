using Newtonsoft.Json;

namespace Core.MoneyRefs;

/// The configuration "MoneyRefs".
public sealed class ListMoneyRefDto
{
    [JsonProperty("refs")] private MoneyRefDto[]? m_MoneyRefs = null;
    public IReadOnlyList<MoneyRefDto> MoneyRefs => m_MoneyRefs ?? [];
}

/// A price as products and offers name it: by its id.
public sealed class MoneyRefDto
{
    [JsonProperty("id")] private int m_Id = 0;
    [JsonProperty("cost")] private float m_Cost = 0;
    [JsonProperty("en")] private string m_En = "";

    public int Id => m_Id;
    /// In US dollars.
    public float Cost => m_Cost;
    /// As it is shown while the store has not told its own.
    public string En => m_En;
}
