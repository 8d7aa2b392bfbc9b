using System.Reflection;
using Hivorn;

namespace Game.Tests;

/// <summary>Fills the injected fields of one object, for tests that need only a few services.</summary>
internal static class Wiring
{
    public static T With<T>(this T target, params object[] services) where T : notnull
    {
        foreach (var field in target.GetType().GetFields(BindingFlags.Instance | BindingFlags.NonPublic))
            if (field.IsDefined(typeof(InjectAttribute)) && services.FirstOrDefault(field.FieldType.IsInstanceOfType) is { } service)
                field.SetValue(target, service);
        return target;
    }
}
