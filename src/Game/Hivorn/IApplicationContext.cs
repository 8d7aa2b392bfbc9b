namespace Hivorn;

/// <summary>The container: creates every service, fills its fields, and hands it out.</summary>
public interface IApplicationContext
{
    object GetBean(string name, string? qualifier = null);
    T GetBean<T>(string? qualifier = null);
    /// <summary>All beans that implement T; none when there is no such bean.</summary>
    T[]? GetBeansByInterface<T>();

    /// <summary>Builds the container: all beans, and the scene's components.</summary>
    void InitContext(IEnumerable<Component> components);
    /// <summary>Registers a later scene's components.</summary>
    void AddComponentsToBeans(IEnumerable<Component> components);
    /// <summary>Fills and initialises an object that is not registered.</summary>
    object ConfigureObject(Component component);
    void ConfigureBeansInContext(Type context);
    void ClearBeansFromContext(Type context);
}
