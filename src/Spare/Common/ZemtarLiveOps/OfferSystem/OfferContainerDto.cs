using Newtonsoft.Json;

namespace Common.ZemtarLiveOps.OfferSystem;

/// <summary>A number of one thing.</summary>
public sealed class OfferContainerDto
{
    [JsonProperty("key")] private string m_Key = "";
    [JsonProperty("count")] private int m_Count = 0;

    public string Key => m_Key;
    public int Count => m_Count;
}
