namespace Common.Serialization.Encoder;

/// <summary>Stands between an object's JSON and the text that is kept.</summary>
public interface ISaveDataEncoder
{
    string? Encode(string? data);
    string? Decode(string? data);
}

/// <summary>Keeps the JSON as it is.</summary>
public sealed class StubEncoder : ISaveDataEncoder
{
    public string? Encode(string? data) => data;
    public string? Decode(string? data) => data;
}
