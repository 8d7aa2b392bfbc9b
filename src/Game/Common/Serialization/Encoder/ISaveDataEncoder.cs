namespace Common.Serialization.Encoder;

/// Stands between an object's JSON and the text that is kept.
public interface ISaveDataEncoder
{
    string? Encode(string? data);
    string? Decode(string? data);
}

/// Keeps the JSON as it is.
public sealed class StubEncoder : ISaveDataEncoder
{
    public string? Encode(string? data) => data;
    public string? Decode(string? data) => data;
}
