using System.Reflection;

namespace MasterFSM;

/// <summary>Marks a field that a proxy fills. Its controller needs no other word about that proxy.</summary>
public abstract class ProxyFieldAttribute(Type proxy) : Attribute
{
    public Type Proxy => proxy;

    /// <summary>The marked fields of a class and of those it is made from.</summary>
    public static IEnumerable<(FieldInfo Field, T Mark)> Find<T>(Type? type) where T : ProxyFieldAttribute
    {
        for (; type != null && type != typeof(Component); type = type.BaseType)
            foreach (var field in type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
                if (field.IsDefined(typeof(T))) yield return (field, field.GetCustomAttribute<T>()!);
    }
}
