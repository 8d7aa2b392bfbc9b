using System.Numerics;

namespace Hivorn;

/// <summary>Objects that are made while the game runs, with the services that they need.</summary>
public static class HivornUtils
{
    /// <summary>Makes an object from its template and fills it, and what its `TemplateBeanContainer` lists, before it joins the running game.</summary>
    public static T Instantiate<T>(Func<T> template, Vector2 position = default, float rotation = 0, Node? parent = null) where T : Component
    {
        var copy = template();
        copy.Node.AnchoredPosition = position;
        copy.Node.Rotation = rotation;
        if (ApplicationContext.GetContext() is { } context)
        {
            copy = (T)context.ConfigureObject(copy);
            foreach (var part in copy.Node.Get<TemplateBeanContainer>()?.GetBeanList() ?? [])
                foreach (var component in part.Components.ToArray())
                    context.ConfigureObject(component);
        }
        if (parent != null) copy.Node.SetParent(parent);
        return copy;
    }
}

/// <summary>Lists the parts of a template that need services, too.</summary>
public sealed class TemplateBeanContainer(params Node[] beans) : Component
{
    private readonly Node[] m_Beans = beans;

    public IReadOnlyList<Node> GetBeanList() => m_Beans;
}
