namespace Hivorn;

/// A service that the container creates once and keeps for the whole run.
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class ControllerAttribute : Attribute
{
    /// The bean's name; the class's own when empty.
    public string Value { get; set; } = "";
    /// Names the bean after that class.
    public Type? TypeOf { get; set => Value = BeanNames.Of((field = value)!); }
    /// Public methods without arguments; the first is called when every bean has its fields.
    public string? InitMethod { get; set; }
    public string? DestroyMethod { get; set; }
}

/// A component of a scene that others can have injected.
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class ComponentBeanAttribute : Attribute
{
    public string Value { get; set; } = "";
    public Type? TypeOf { get; set => Value = BeanNames.Of((field = value)!); }
    /// How long it lives: `SceneContext` when nothing is given. Never `GlobalContext` for a component of the core scene, which is loaded again and again.
    public Type? Context { get; set; }
    /// Each object gives a bean of its own.
    public bool NameByObject { get; set; }
    public string? InitMethod { get; set; }
    public string? DestroyMethod { get; set; }
}

/// The container fills this field: by its type, or, for a `List<T>`, with everything that implements T.
[AttributeUsage(AttributeTargets.Field)]
public sealed class InjectAttribute : Attribute;

/// Chooses among several beans of one interface by name.
[AttributeUsage(AttributeTargets.Field)]
public sealed class QualifierAttribute(string value) : Attribute
{
    public string Value { get; } = value;
}

/// A class whose methods marked `Bean` make beans that no class declaration provides.
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class ConfiguratorAttribute : Attribute;

/// Makes a bean that is found by the method's return type.
[AttributeUsage(AttributeTargets.Method)]
public sealed class BeanAttribute : Attribute
{
    /// The class to create instead of calling the method.
    public Type? Impl { get; set; }
    public string Scope { get; set; } = BeanDefinition.SingeltonScope;
}

/// Called on objects that are configured without being registered, when they have their fields.
[AttributeUsage(AttributeTargets.Method)]
public sealed class InitAttribute : Attribute;

/// Called when the bean leaves the container, unless its declaration names another method.
[AttributeUsage(AttributeTargets.Method)]
public sealed class DestroyAttribute : Attribute;

/// A post-processor for beans of these classes and interfaces alone; it sees them after the others have.
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class FastBeanPostProcessorAttribute : Attribute
{
    public Type[] ProcessTypes { get; set; } = [];
    public Type ProcessType { get => ProcessTypes[0]; set => ProcessTypes = [value]; }
}
