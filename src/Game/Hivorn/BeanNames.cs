namespace Hivorn;

/// <summary>The name under which a class or an interface is known to the container.</summary>
public static class BeanNames
{
    public static string Of(Type type) => type.FullName ?? type.Name;
}
