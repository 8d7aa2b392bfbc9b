using System.Reflection;

namespace App.Core.Windows;

/// <summary>A window's address is the name of its class. Only one whose constructor takes arguments stands in its feature's templates.</summary>
internal sealed class WindowTemplates : ITemplates
{
    public void Register(TemplateList templates)
    {
        foreach (var type in typeof(WindowTemplates).Assembly.GetTypes())
            if (type.IsSubclassOf(typeof(WindowView)) && !type.IsAbstract && type.GetConstructor([]) != null)
                templates.Add(type.Name, () => Make(type));
    }

    private static WindowView Make(Type type) =>
        (WindowView)Activator.CreateInstance(type, BindingFlags.Instance | BindingFlags.Public | BindingFlags.DoNotWrapExceptions, null, null, null)!;
}
