namespace Hivorn;

/// <summary>What the container's own parts need of the registry.</summary>
public interface IObjectFactory
{
    object GetBean(string name, string? qualifier = null);
    object[]? GetBeansByInterface(Type type);
    object ConfigureBean(string name, object bean);
    object? GetNewObject(BeanDefinition definition);
    void AddScope(string name, IScope scope);
    /// <summary>Remembers who received a bean, in case the bean is replaced.</summary>
    void SaveBeanInjectPath(string beanName, string key);
}
