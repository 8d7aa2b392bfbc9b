using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using ErrorEventArgs = Newtonsoft.Json.Serialization.ErrorEventArgs;

namespace Common.Serialization.Json;

/// <summary>One way to write objects as JSON. What cannot be written or read raises an error.</summary>
public interface IJsonForm
{
    string Write(object? data);
    object? Read(string text, Type type);
    /// <summary>Leaves out the values that cannot be read. The text itself must be whole.</summary>
    object? ReadLeniently(string text, Type type) => Read(text, type);
}

/// <summary>JSON by the rules of `JsonSettings`: all that the game saves and reads.</summary>
public sealed class RuledJson(SavedTypes? savedTypes = null) : IJsonForm
{
    private readonly JsonSettings m_JsonSettings = new(savedTypes);

    public string Write(object? data) => JsonConvert.SerializeObject(data, m_JsonSettings.GetStandardSettings());

    public object? Read(string text, Type type)
    {
        using var reader = new JsonTextReader(new StringReader(text));
        return Read(reader, type);
    }

    public object? ReadLeniently(string text, Type type)
    {
        // Parsed into a tree first: its reader can go on after an error.
        var whole = (JToken?)Read(text, typeof(JToken));
        return whole == null ? null : Read(whole.CreateReader(), type, (_, args) =>
        {
            args.ErrorContext.Handled = true;
            Log.Error(null, $"Serialization >>> {args.ErrorContext.Path} is left out: {args.ErrorContext.Error.Message}");
        });
    }

    /// <summary>
    /// Leaves out entries of lists that are empty, cannot be read or say that they are of no use; `onLeftOut` hears of each. So one slip in a long
    /// configuration costs that entry alone.
    /// </summary>
    public object? ReadEntries(string text, Type type, Action<string> onLeftOut)
    {
        // Nearly every text is without a slip, and can be read in one go.
        if (!text.Contains("null") && !text.Contains("{}"))
            try { return Read(text, type); }
            catch (Exception) { } // A mistyped price is no JsonException.

        var whole = JToken.Parse(text);
        foreach (var entry in EmptyEntries(whole).ToArray())
        {
            onLeftOut($"{entry.Path} is empty");
            entry.Remove();
        }
        return Read(whole.CreateReader(), type, (_, args) =>
        {
            if (args.CurrentObject is not System.Collections.IList) return;
            args.ErrorContext.Handled = true;
            onLeftOut(args.ErrorContext.Error.Message);
        });
    }

    /// <summary>A hole in a list would reach the features.</summary>
    public static IEnumerable<JToken> EmptyEntries(JToken whole) =>
        (whole as JContainer)?.DescendantsAndSelf().Where(one => one.Parent is JArray && one is { Type: JTokenType.Null } or JObject { Count: 0 }) ?? [];

    private object? Read(Newtonsoft.Json.JsonReader reader, Type type, EventHandler<ErrorEventArgs>? onError = null)
    {
        var settings = m_JsonSettings.GetStandardSettings();
        settings.Error = onError;
        settings.CheckAdditionalContent = true;
        return JsonSerializer.Create(settings).Deserialize(reader, type);
    }
}
