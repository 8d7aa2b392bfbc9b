namespace Hivorn;

/// The container: creates every service, fills its fields, and hands it out.
public interface IApplicationContext
{
    object GetBean(string name, string? qualifier = null);
    T GetBean<T>(string? qualifier = null);
    /// None when nothing implements it.
    T[]? GetBeansByInterface<T>();

    /// Builds the container: all beans, and the scene's components.
    void InitContext(IEnumerable<Component> components);
    /// Registers a later scene's components.
    void AddComponentsToBeans(IEnumerable<Component> components);
    /// Fills and initialises an object that is not registered.
    object ConfigureObject(Component component);
    void ConfigureBeansInContext(Type context);
    void ClearBeansFromContext(Type context);
}
