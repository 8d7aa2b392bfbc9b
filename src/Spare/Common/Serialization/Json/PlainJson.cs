namespace Common.Serialization.Json;

/// <summary>JSON of the platform's own writer, with nothing but public members. Neither of the two forms reads all that the other wrote.</summary>
public sealed class PlainJson : IJsonForm
{
    private static readonly System.Text.Json.JsonSerializerOptions s_options = new() { IncludeFields = true };

    public string Write(object? data) => System.Text.Json.JsonSerializer.Serialize(data, s_options);
    public object? Read(string text, Type type) => text == "" ? null : System.Text.Json.JsonSerializer.Deserialize(text, type, s_options);
}
