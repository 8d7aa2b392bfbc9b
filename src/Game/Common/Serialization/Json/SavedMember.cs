using System.Collections;
using System.Reflection;
using Newtonsoft.Json.Serialization;

namespace Common.Serialization.Json;

/// <summary>
/// A member of a saved record that holds an object, a list or a text. What the file lacks is empty, unless the class
/// declares it as nullable: nobody has to ask whether a list is there.
/// </summary>
internal sealed class SavedMember(FieldInfo field, IValueProvider access)
{
    private readonly Lazy<NullabilityInfo> m_Nullability = new(() => new NullabilityInfoContext().Create(field));

    /// <summary>Fills what the text lacked, once the record was read.</summary>
    public void Complete(object record, IContractResolver rules)
    {
        var value = access.GetValue(record);
        if (value == null && MustBeThere(m_Nullability.Value)) access.SetValue(record, Empty(field.FieldType, rules));
        else if (value is IList { IsFixedSize: false } list && list.Contains(null) && MustEntriesBeThere) DropEmpty(list);
        else if (value is IDictionary map && map.Values.Cast<object?>().Contains(null) && MustEntriesBeThere) DropEmpty(map);
    }

    /// <summary>A list or map with a class of its own does not tell what it holds: none of them has empty entries.</summary>
    private bool MustEntriesBeThere => m_Nullability.Value.GenericTypeArguments is not [.., var entry] || MustBeThere(entry);

    private static bool MustBeThere(NullabilityInfo value) => value.WriteState == NullabilityState.NotNull;

    private static object? Empty(Type type, IContractResolver rules)
    {
        if (type == typeof(string)) return "";
        var isList = rules.ResolveContract(type) is JsonArrayContract;
        return isList || !type.IsAbstract ? new RuledJson().Read(isList ? "[]" : "{}", type) : null;
    }

    private void DropEmpty(IList list)
    {
        Report();
        for (var i = list.Count - 1; i >= 0; i--)
            if (list[i] == null) list.RemoveAt(i);
    }

    private void DropEmpty(IDictionary map)
    {
        Report();
        foreach (var key in map.Keys.Cast<object>().ToArray())
            if (map[key] == null) map.Remove(key);
    }

    private void Report() => Log.Error(null, $"Serialization >>> {field.DeclaringType!.Name}.{field.Name} had an empty entry");
}
