using System.Reflection;

namespace Hivorn;

/// <summary>Creation of the beans, and the passes that fill and initialise them.</summary>
public sealed partial class SimpleObjectFactory
{
    private const string Unregistered = "an object that is not registered";

    private readonly Dictionary<string, HashSet<string>> m_CachedBeansInjectToBeans = [];
    /// <summary>The processors, each with the classes it cares for, or none for all.</summary>
    private (Type[]? Classes, IBeanPostProcessor Processor)[] m_PostProcessors = [];

    public void CreateBeans()
    {
        foreach (var (name, definition) in m_BeanDefinitionsContainer)
        {
            if (!m_Scopes.TryGetValue(definition.Scope, out var scope)) throw new HivornException($"there is no scope with name: {definition.Scope}");
            AddBean(name, scope.Get(definition, this) ?? throw new HivornException($"error in creation bean, can't find suitable constructor for: {name}"));
        }
        AddBean(BeanNames.Of(typeof(IObjectFactory)), this);
        ((InjectBeanPostProcessor)m_BeansContainer[InjectBeanPostProcessor.Name]).Use(this);
    }

    private void AddBean(string name, object bean)
    {
        if (!m_BeansContainer.TryAdd(name, bean)) throw new HivornException($"bean has already existed with same name: {name}");
        m_BeansContext[name] = typeof(GlobalContext);
    }

    public object? GetNewObject(BeanDefinition definition)
    {
        if (definition.BeanClass is not { } type) return m_BeanRecipes[definition.BeanName].Invoke();
        var constructors = type.GetConstructors();
        if (constructors.Length > 0 && constructors.All(constructor => constructor.GetParameters().Length > 0))
            throw new HivornException($"bean hasn't default constructor: {definition.BeanName}");
        return Activator.CreateInstance(type, nonPublic: true);
    }

    // ---- configuration

    public void ConfigureBeans()
    {
        m_PostProcessors = [.. from processor in m_BeansContainer.Values.OfType<IBeanPostProcessor>()
                               let classes = processor.GetType().GetCustomAttribute<FastBeanPostProcessorAttribute>(false)?.ProcessTypes
                               orderby classes != null, (processor as IOrdered)?.Order ?? 0
                               select (classes, processor)];
        var names = m_BeansContainer.Keys.ToArray();
        InjectAgain(names, ConfigBeansFromKeyList(names));
    }

    public void ConfigureBeansInContext(Type context) =>
        ConfigBeansFromKeyList(m_BeansContext.Where(entry => entry.Value == context).Select(entry => entry.Key).ToArray());

    /// <summary>Every bean has its fields before the first init method runs. Answers with the beans that were replaced.</summary>
    private List<string> ConfigBeansFromKeyList(string[] names)
    {
        names = names.Where(name => m_BeansContainer[name] is not SupplierObject).ToArray();
        foreach (var name in names) m_BeansContainer[name] = Before(m_BeansContainer[name], name);
        foreach (var name in names) InvokeInitMethod(m_BeansContainer[name], name);
        var replaced = new List<string>();
        foreach (var name in names)
        {
            var bean = m_BeansContainer[name];
            m_BeansContainer[name] = After(bean, name);
            if (m_BeansContainer[name].GetType() != bean.GetType()) replaced.Add(name);
        }
        return replaced;
    }

    /// <summary>Beans that hold a replaced bean get the new one.</summary>
    private void InjectAgain(string[] names, List<string> replaced)
    {
        if (replaced.Count == 0) return;
        var receivers = replaced.SelectMany(name => m_CachedBeansInjectToBeans.GetValueOrDefault(name) ?? []).ToHashSet();
        var injector = (InjectBeanPostProcessor)m_BeansContainer[InjectBeanPostProcessor.Name];
        foreach (var name in names.Where(receivers.Contains)) injector.InjectBean(m_BeansContainer[name], name);
    }

    public void SaveBeanInjectPath(string beanName, string key)
    {
        foreach (var name in m_MapInterfaceToBeans.GetValueOrDefault(key) ?? [])
        {
            if (!m_CachedBeansInjectToBeans.TryGetValue(name, out var receivers)) m_CachedBeansInjectToBeans[name] = receivers = [];
            receivers.Add(beanName);
        }
    }

    public object ConfigureBean(string name, object bean)
    {
        bean = Before(bean, name);
        InvokeInitMethod(bean, name);
        return After(bean, name);
    }

    public object ConfigureObject(Component component) =>
        ConfigureBean(
            component.GetType().GetCustomAttribute<ComponentBeanAttribute>(false) is { } bean ? GetNameFromComponentBean(bean, component) : Unregistered,
            component);

    private object Before(object bean, string name) =>
        ProcessorsOf(bean).Aggregate(bean, (kept, processor) => processor.PostProcessBeforeInitialization(kept, name));

    private object After(object bean, string name) =>
        ProcessorsOf(bean).Aggregate(bean, (kept, processor) => processor.PostProcessAfterInitialization(kept, name));

    private IEnumerable<IBeanPostProcessor> ProcessorsOf(object bean) =>
        m_PostProcessors.Where(one => one.Classes == null || one.Classes.Any(type => type.IsInstanceOfType(bean))).Select(one => one.Processor);

    // ---- init and destroy methods

    private void InvokeInitMethod(object bean, string name)
    {
        if (m_BeanDefinitionsContainer.TryGetValue(name, out var definition)) Invoke(bean, definition.BeanClass, definition.InitMethodName);
        else Invoke(bean, bean.GetType(), FoundInitAndDestroyMethods(bean.GetType()).Init);
    }

    private void InvokeDestroyMethod(object bean, string name)
    {
        if (m_BeanDefinitionsContainer.TryGetValue(name, out var definition))
            Invoke(bean, definition.BeanClass, definition.DestroyMethodName ?? Marked<DestroyAttribute>(bean.GetType()));
        else Invoke(bean, bean.GetType(), FoundInitAndDestroyMethods(bean.GetType()).Destroy);
    }

    private static void Invoke(object bean, Type? type, string? method)
    {
        if (type == null || string.IsNullOrEmpty(method)) return;
        var found = type.GetMethod(method, []) ?? throw new HivornException($"Cant get Init method in class {type.FullName} maybe It is private");
        found.Invoke(bean, BindingFlags.DoNotWrapExceptions, null, null, null);
    }

    private static (string? Init, string? Destroy) FoundInitAndDestroyMethods(Type type)
    {
        if (type.GetCustomAttribute<ControllerAttribute>(false) is { } bean) return (bean.InitMethod, bean.DestroyMethod);
        return (Marked<InitAttribute>(type), Marked<DestroyAttribute>(type));
    }

    private static string? Marked<T>(Type type) where T : Attribute => type.GetMethods().FirstOrDefault(method => method.IsDefined(typeof(T)))?.Name;
}
