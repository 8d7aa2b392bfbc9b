using System.Reflection;
using Newtonsoft.Json;
using Newtonsoft.Json.Serialization;

namespace Common.Serialization.Json;

/// The only classes that a "$type" in a text can name, each by its `SavedName`.
public sealed class SavedTypes(IEnumerable<Type> types) : ISerializationBinder
{
    private readonly Dictionary<string, Type> m_ByName = types
        .Select(type => (type, type.GetCustomAttribute<SavedNameAttribute>()?.Name))
        .Where(x => x.Name != null)
        .ToDictionary(x => x.Name!, x => x.type);

    public static SavedTypes OfTheGame { get; } = new(typeof(SavedTypes).Assembly.GetTypes());

    public Type BindToType(string? assemblyName, string typeName) =>
        m_ByName.GetValueOrDefault(typeName) ?? throw new JsonSerializationException($"no class is saved as {typeName}");

    public void BindToName(Type serializedType, out string? assemblyName, out string? typeName)
    {
        assemblyName = null;
        typeName = serializedType.GetCustomAttribute<SavedNameAttribute>()?.Name
            ?? throw new JsonSerializationException($"{serializedType} has no {nameof(SavedNameAttribute)}");
    }
}
