using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using ErrorEventArgs = Newtonsoft.Json.Serialization.ErrorEventArgs;

namespace Common.Serialization.Json;

/// <summary>One way to write objects as JSON. What cannot be written or read raises an error.</summary>
public interface IJsonForm
{
    string Write(object? data);
    object? Read(string text, Type type);
    /// <summary>From a text that `Read` refuses: all of it that can be read.</summary>
    object? ReadDamaged(string text, Type type) => Read(text, type);
}

/// <summary>The game's own, by the rules of `JsonSettings`.</summary>
public sealed class RuledJson(SavedTypes? savedTypes = null) : IJsonForm
{
    private readonly JsonSettings m_JsonSettings = new(savedTypes);

    public string Write(object? data) => JsonConvert.SerializeObject(data, m_JsonSettings.GetStandardSettings());
    public object? Read(string text, Type type)
    {
        using var reader = new JsonTextReader(new StringReader(text));
        return Read(reader, type, Unread.In(() => JToken.Parse(text), mayStay: error => error.InnerException is UnknownClassException));
    }

    public object? ReadDamaged(string text, Type type)
    {
        // Read ahead as a whole: this reader knows where it goes on after an error.
        var whole = JToken.Parse(text);
        return Read(whole.CreateReader(), type, Unread.In(() => whole, mayStay: _ => true));
    }

    private object? Read(Newtonsoft.Json.JsonReader reader, Type type, EventHandler<ErrorEventArgs> onError)
    {
        var settings = m_JsonSettings.GetStandardSettings();
        settings.Error = onError;
        settings.CheckAdditionalContent = true;
        return JsonSerializer.Create(settings).Deserialize(reader, type);
    }
}

/// <summary>The platform's, with nothing but public members. Neither of the two reads all that the other wrote.</summary>
public sealed class PlainJson : IJsonForm
{
    private static readonly System.Text.Json.JsonSerializerOptions s_options = new() { IncludeFields = true };

    public string Write(object? data) => System.Text.Json.JsonSerializer.Serialize(data, s_options);
    public object? Read(string text, Type type) => text == "" ? null : System.Text.Json.JsonSerializer.Deserialize(text, type, s_options);
}
