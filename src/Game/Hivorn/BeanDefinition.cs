namespace Hivorn;

/// What the container knows of a bean before it exists.
public sealed class BeanDefinition
{
    public const string SingeltonScope = "Singelton";
    public const string PrototypeScope = "Prototype";

    public required string BeanName { get; init; }
    /// None for a bean made by a configurator's method.
    public Type? BeanClass { get; init; }
    public string Scope { get; init; } = SingeltonScope;
    public string? InitMethodName { get; init; }
    public string? DestroyMethodName { get; init; }
}
