using Newtonsoft.Json;

namespace Common.Serialization.Json;

/// One way to write objects as JSON. What cannot be written or read raises an error.
public interface IJsonForm
{
    string Write(object? data);
    object? Read(string text, Type type);
}

/// The game's own, by the rules of `JsonSettings`.
public sealed class RuledJson : IJsonForm
{
    private readonly JsonSettings m_JsonSettings = new();

    public string Write(object? data) => JsonConvert.SerializeObject(data, m_JsonSettings.GetStandardSettings());
    public object? Read(string text, Type type) => JsonConvert.DeserializeObject(text, type, m_JsonSettings.GetStandardSettings());
}

/// The platform's, with nothing but public members. Neither of the two reads all that the other wrote.
public sealed class PlainJson : IJsonForm
{
    private static readonly System.Text.Json.JsonSerializerOptions s_options = new() { IncludeFields = true };

    public string Write(object? data) => System.Text.Json.JsonSerializer.Serialize(data, s_options);
    public object? Read(string text, Type type) => text == "" ? null : System.Text.Json.JsonSerializer.Deserialize(text, type, s_options);
}
