namespace Hivorn;

/// <summary>What the container knows of a bean before it exists.</summary>
public sealed class BeanDefinition
{
    public const string SingeltonScope = "Singelton";
    public const string PrototypeScope = "Prototype";

    public required string BeanName { get; init; }
    /// <summary>None for a bean made by a configurator's method.</summary>
    public Type? BeanClass { get; init; }
    public string Scope { get; init; } = SingeltonScope;
    public string? InitMethodName { get; init; }
    public string? DestroyMethodName { get; init; }
}
