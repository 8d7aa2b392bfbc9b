namespace Common.Plugins;

/// <summary>Whether something is there, and not destroyed.</summary>
public static class ObjectTools
{
    public static bool IsNull(object? thing) => !thing.Alive();
    public static bool IsNotNull(object? thing) => thing.Alive();
}
