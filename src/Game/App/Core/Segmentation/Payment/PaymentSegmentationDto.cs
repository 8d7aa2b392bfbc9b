using Newtonsoft.Json;

namespace App.Core.Segmentation.Payment;

/// <summary>The configuration "PaymentSegmentation".</summary>
public sealed class PaymentSegmentationDto
{
    [JsonProperty("segments")] private SegmentDto[]? m_Segments = null;
    public IReadOnlyList<SegmentDto> Segments => m_Segments ?? [];
}

/// <summary>A player belongs to the first segment none of whose limits is exceeded.</summary>
public sealed class SegmentDto
{
    [JsonProperty("id")] private string m_Id = "";
    [JsonProperty("properties")] private PropertyDto[]? m_Properties = null;

    public string Id => m_Id;
    public IReadOnlyList<PropertyDto> Properties => m_Properties ?? [];
}

public sealed class PropertyDto
{
    [JsonProperty("key")] private string m_Key = "";
    [JsonProperty("value")] private double m_Value = 0;

    public string Key => m_Key;
    public double Value => m_Value;
}
