using Newtonsoft.Json;

namespace App.Core.Segmentation;

/// What is known of the player for each kind of segment.
[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class SegmentationData : IData
{
    private List<SegmentData>? m_Segments = [];

    public List<SegmentData> Segments => m_Segments ??= [];

    public string Name() => nameof(SegmentationData);
    public void WhenCreateNewData() => m_Segments = [];
    public void BeforeSerialize() { }
}

[JsonObject(MemberSerialization.Fields)]
public sealed class SegmentData
{
    private string m_Key = "";
    private List<PropertyData>? m_Properties;

    public string Key { get => m_Key; set => m_Key = value; }
    public List<PropertyData>? Properties { get => m_Properties; set => m_Properties = value; }
}

[JsonObject(MemberSerialization.Fields)]
public sealed class PropertyData
{
    private string m_Key = "";
    private double m_Value;

    public string Key { get => m_Key; set => m_Key = value; }
    public double Value { get => m_Value; set => m_Value = value; }
}
