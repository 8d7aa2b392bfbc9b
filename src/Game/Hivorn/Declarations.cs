namespace Hivorn;

/// <summary>A service that the container creates once and keeps for the whole run.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class ControllerAttribute : Attribute
{
    /// <summary>The bean's name; the class's own when empty.</summary>
    public string Value { get; set; } = "";
    /// <summary>Names the bean after that class.</summary>
    public Type? TypeOf { get; set => Value = BeanNames.Of((field = value)!); }
    /// <summary>Public methods without arguments; the first is called when every bean has its fields.</summary>
    public string? InitMethod { get; set; }
    public string? DestroyMethod { get; set; }
}

/// <summary>A component of a scene that others can have injected.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class ComponentBeanAttribute : Attribute
{
    public string Value { get; set; } = "";
    public Type? TypeOf { get; set => Value = BeanNames.Of((field = value)!); }
    /// <summary>
    /// How long it lives: `SceneContext` when nothing is given. Never `GlobalContext` for a component of the core scene, which is loaded again and again.
    /// </summary>
    public Type? Context { get; set; }
    /// <summary>Names the bean after its object, so that several of one class can stand side by side.</summary>
    public bool NameByObject { get; set; }
    public string? InitMethod { get; set; }
    public string? DestroyMethod { get; set; }
}

/// <summary>The container fills this field: by its type, or, for a `List&lt;T>`, with everything that implements T.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class InjectAttribute : Attribute;

/// <summary>Chooses among several beans of one interface by name.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class QualifierAttribute(string value) : Attribute
{
    public string Value { get; } = value;
}

/// <summary>A class whose methods marked `Bean` make beans that no class declaration provides.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class ConfiguratorAttribute : Attribute;

/// <summary>Makes a bean that is found by the method's return type.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class BeanAttribute : Attribute
{
    /// <summary>The class to create instead of calling the method.</summary>
    public Type? Impl { get; set; }
    public string Scope { get; set; } = BeanDefinition.SingeltonScope;
}

/// <summary>Called on objects that are configured without being registered, when they have their fields.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class InitAttribute : Attribute;

/// <summary>Called when the bean leaves the container, unless its declaration names another method.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class DestroyAttribute : Attribute;

/// <summary>A post-processor for beans of these classes and interfaces alone; it sees them after the others have.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class FastBeanPostProcessorAttribute : Attribute
{
    public Type[] ProcessTypes { get; set; } = [];
    public Type ProcessType { get => ProcessTypes[0]; set => ProcessTypes = [value]; }
}
