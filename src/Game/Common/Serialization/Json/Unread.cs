using System.Collections;
using System.Runtime.CompilerServices;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Newtonsoft.Json.Serialization;
using ErrorEventArgs = Newtonsoft.Json.Serialization.ErrorEventArgs;

namespace Common.Serialization.Json;

/// <summary>
/// What this game cannot read in a saved record, such as an object of a class that only a newer game has.
/// The unread part stays with the object that held it, and is written again with it.
/// </summary>
internal static class Unread
{
    private sealed record Part(string Member, string Key, JToken Text);

    // Weak, so that it ends with its record.
    private static readonly ConditionalWeakTable<object, List<Part>> s_parts = [];

    /// <summary>A handler for the errors of one reading: parts that `mayStay` are set aside, all others end it.</summary>
    public static EventHandler<ErrorEventArgs> In(Func<JToken> text, Predicate<Exception> mayStay)
    {
        JToken? whole = null;
        return (_, args) =>
        {
            var error = args.ErrorContext;
            if (error.OriginalObject is not { } holder || !mayStay(error.Error)) return;
            whole ??= text();
            if (Find(whole, error) is not { } part) return;
            error.Handled = true;
            Log.Error(null, $"Serialization >>> {part.Path} stays unread: {(error.Error.InnerException ?? error.Error).Message}");
            var member = error.Member?.ToString() ?? "";
            s_parts.GetOrCreateValue(holder).Add(new Part(holder is IEnumerable ? "" : member, member, part));
        };
    }

    /// <summary>The error is met somewhere inside the part.</summary>
    private static JToken? Find(JToken whole, ErrorContext error)
    {
        var place = whole.SelectToken(error.Path);
        while (place != null && !IsMember(place, error.Member)) place = place.Parent;
        return place;
    }

    private static bool IsMember(JToken place, object? member) => place.Parent switch
    {
        JArray list => member is int index && list.IndexOf(place) == index,
        JProperty property => property.Name == member as string,
        _ => false,
    };

    /// <summary>What was found in a list belongs to the record that has the list: another list may take its place.</summary>
    public static void Move(object list, object record, string member)
    {
        if (!s_parts.TryGetValue(list, out var parts)) return;
        s_parts.Remove(list);
        s_parts.GetOrCreateValue(record).AddRange(parts.Select(part => part with { Member = member }));
    }

    /// <summary>The value to write.</summary>
    public static object? JoinWith(object? value, object record, string member)
    {
        if (!s_parts.TryGetValue(record, out var all)) return value;
        var parts = all.FindAll(part => part.Member == member);
        if (parts.Count == 0) return value;
        return value switch
        {
            null => parts[0].Text,
            IEnumerable and not string => new Joined(value, parts),
            _ => value,
        };
    }

    /// <summary>The record starts over.</summary>
    public static void Forget(object record) => s_parts.Remove(record);

    [JsonConverter(typeof(JoinedConverter))]
    private sealed record Joined(object Value, List<Part> Parts);

    private sealed class JoinedConverter : JsonConverter<Joined>
    {
        public override bool CanRead => false;
        public override Joined ReadJson(Newtonsoft.Json.JsonReader reader, Type objectType,
            Joined? existingValue, bool hasExistingValue, JsonSerializer serializer) => throw new NotSupportedException();

        public override void WriteJson(JsonWriter writer, Joined? value, JsonSerializer serializer)
        {
            var text = JToken.FromObject(value!.Value, serializer);
            foreach (var part in value.Parts)
                if (text is JArray list) list.Add(part.Text);
                else (text as JObject)?.TryAdd(part.Key, part.Text);
            text.WriteTo(writer);
        }
    }
}
