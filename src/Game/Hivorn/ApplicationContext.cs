namespace Hivorn;

/// <summary>The container of a running game.</summary>
public sealed class ApplicationContext : IApplicationContext
{
    private readonly SimpleObjectFactory m_ObjectFactory = new();
    private readonly IReadOnlyList<Type> m_Classes;

    /// <summary>`classes` are the services and configurators, in the order in which they are created.</summary>
    public ApplicationContext(IReadOnlyList<Type> classes)
    {
        m_Classes = classes;
        Runtime.Current.State<Running>().Context = this;
    }

    /// <summary>The one made last; none before the first.</summary>
    public static IApplicationContext? GetContext() => Runtime.Current.State<Running>().Context;

    public object GetBean(string name, string? qualifier = null) => m_ObjectFactory.GetBean(name, qualifier);
    public T GetBean<T>(string? qualifier = null) => (T)m_ObjectFactory.GetBean(BeanNames.Of(typeof(T)), qualifier);
    public T[]? GetBeansByInterface<T>() => m_ObjectFactory.GetBeansByInterface(typeof(T))?.Cast<T>().ToArray();

    public void InitContext(IEnumerable<Component> components)
    {
        foreach (var type in m_Classes) m_ObjectFactory.Register(type);
        m_ObjectFactory.Register(typeof(InjectBeanPostProcessor));
        m_ObjectFactory.CreateBeans();
        m_ObjectFactory.AddComponentsToBeans(components);
        m_ObjectFactory.ConfigureBeans();
    }

    /// <summary>Adds a way to make beans; only before the context is initialised.</summary>
    public void AddScope(string name, IScope scope) => m_ObjectFactory.AddScope(name, scope);
    public void AddComponentsToBeans(IEnumerable<Component> components) => m_ObjectFactory.AddComponentsToBeans(components);
    public object ConfigureObject(Component component) => m_ObjectFactory.ConfigureObject(component);
    public void ConfigureBeansInContext(Type context) => m_ObjectFactory.ConfigureBeansInContext(context);
    public void ClearBeansFromContext(Type context) => m_ObjectFactory.ClearBeansFromContext(context);

    private sealed class Running
    {
        public IApplicationContext? Context;
    }
}
