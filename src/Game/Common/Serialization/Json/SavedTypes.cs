using System.Reflection;
using Newtonsoft.Json;
using Newtonsoft.Json.Serialization;

namespace Common.Serialization.Json;

/// <summary>The only classes that a "$type" in a text can name, each by its `SavedName`.</summary>
public sealed class SavedTypes : ISerializationBinder
{
    private readonly Dictionary<string, Type> m_ByName = [];
    private readonly Dictionary<Type, string> m_Names = [];

    public SavedTypes(IEnumerable<Type> types)
    {
        foreach (var type in types)
        {
            if (type.GetCustomAttribute<SavedNameAttribute>() is not { } saved) continue;
            m_ByName.Add(saved.Name, type);
            m_Names.Add(type, saved.Name);
        }
    }

    public static SavedTypes OfTheGame { get; } = new(typeof(SavedTypes).Assembly.GetTypes());

    public bool Knows(string? name) => name != null && m_ByName.ContainsKey(name);

    public Type BindToType(string? assemblyName, string typeName) =>
        m_ByName.GetValueOrDefault(typeName) ?? throw new JsonSerializationException($"no class is saved as {typeName}");

    /// <summary>Gives the saved name. What could not be read back is not written either.</summary>
    public void BindToName(Type serializedType, out string? assemblyName, out string? typeName)
    {
        assemblyName = null;
        typeName = m_Names.GetValueOrDefault(serializedType) ?? throw new JsonSerializationException($"{serializedType} has no {nameof(SavedNameAttribute)}");
    }
}
