using Newtonsoft.Json;

namespace App.Core.Segmentation;

/// <summary>What is known of the player for each kind of segment.</summary>
[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class SegmentationData : IData
{
    public List<SegmentData> Segments { get; private set; } = [];

    public void WhenCreateNewData() => Segments = [];
}

[JsonObject(MemberSerialization.Fields)]
public sealed class SegmentData
{
    public string Key { get; set; } = "";
    public List<PropertyData> Properties { get; set; } = [];
}

[JsonObject(MemberSerialization.Fields)]
public sealed class PropertyData
{
    public string Key { get; set; } = "";
    public double Value { get; set; }
}
