using System.Reflection;

namespace Hivorn;

/// <summary>The container's registry: which beans there are, how they are made, who implements what. All maps keep the order of registration.</summary>
public sealed partial class SimpleObjectFactory : IObjectFactory
{
    private readonly OrderedDictionary<string, object> m_BeansContainer = [];
    private readonly OrderedDictionary<string, BeanDefinition> m_BeanDefinitionsContainer = [];
    private readonly Dictionary<string, List<string>> m_MapInterfaceToBeans = [];
    private readonly Dictionary<string, BeanRecipeObject> m_BeanRecipes = [];
    private readonly OrderedDictionary<string, Type> m_BeansContext = [];
    private readonly Dictionary<string, IScope> m_Scopes = new()
    {
        [BeanDefinition.SingeltonScope] = new SingletonScope(),
        [BeanDefinition.PrototypeScope] = new PrototypeScope(),
    };

    // ---- look-up

    public object GetBean(string name, string? qualifier = null)
    {
        // Implementers win over a bean that a configurator made for the interface itself.
        if (m_MapInterfaceToBeans.TryGetValue(name, out var candidates) && candidates.Count > 0)
        {
            if (candidates.Count == 1) return PrototypeCheck(candidates[0]);
            if (string.IsNullOrEmpty(qualifier)) throw new HivornException($"there are 2 or more candidate beans for type: {name}");
            if (candidates.Contains(qualifier)) return PrototypeCheck(qualifier);
            throw new HivornException($"there are no candidate beans with qualifier name: {qualifier} bean name: {name}");
        }
        if (m_BeansContainer.ContainsKey(name)) return PrototypeCheck(name);
        throw new HivornException($"bean doesn't exist in context with name: {name}");
    }

    public object[]? GetBeansByInterface(Type type) =>
        m_MapInterfaceToBeans.TryGetValue(BeanNames.Of(type), out var names) ? names.Select(PrototypeCheck).ToArray() : null;

    /// <summary>A prototype is made anew for whoever asks.</summary>
    private object PrototypeCheck(string name) =>
        m_BeansContainer[name] is SupplierObject supplier ? ConfigureBean(name, supplier.Get()!) : m_BeansContainer[name];

    // ---- registration

    public void Register(Type type)
    {
        if (type.IsDefined(typeof(ConfiguratorAttribute), false)) RegisterRecipes(type);
        else if (type.GetCustomAttribute<ControllerAttribute>(false) is { } bean)
            AddBeanDefinition(NameOr(bean.Value, type), type, BeanDefinition.SingeltonScope, bean.InitMethod, bean.DestroyMethod);
    }

    private void RegisterRecipes(Type type)
    {
        var configurator = Activator.CreateInstance(type)!;
        foreach (var method in type.GetMethods(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
        {
            if (method.GetCustomAttribute<BeanAttribute>() is not { } bean) continue;
            if (bean.Impl != null)
            {
                var (init, destroy) = FoundInitAndDestroyMethods(bean.Impl);
                AddBeanDefinition(BeanNames.Of(bean.Impl), bean.Impl, bean.Scope, init, destroy);
                continue;
            }
            AddBeanRecipe(configurator, method, BeanNames.Of(method.ReturnType));
            AddBeanDefinition(BeanNames.Of(method.ReturnType), null, bean.Scope, null, null);
        }
    }

    private void AddBeanRecipe(object configurator, MethodInfo method, string name)
    {
        if (!m_BeanRecipes.TryAdd(name, new BeanRecipeObject(configurator, method)))
            throw new HivornException($"recipe with that name already exists: {name}");
    }

    public void AddBeanDefinition(string name, Type? implementation, string scope, string? initMethod, string? destroyMethod)
    {
        var definition = new BeanDefinition
        {
            BeanName = name,
            BeanClass = implementation,
            Scope = scope,
            InitMethodName = initMethod,
            DestroyMethodName = destroyMethod
        };
        if (!m_BeanDefinitionsContainer.TryAdd(name, definition)) throw new HivornException($"beanDefinition with name: {name} already exist");
        foreach (var contract in ContractsOf(implementation))
        {
            if (!m_MapInterfaceToBeans.TryGetValue(BeanNames.Of(contract), out var names))
                m_MapInterfaceToBeans[BeanNames.Of(contract)] = names = [];
            names.Add(name);
        }
    }

    /// <summary>A list can be asked for by what its beans implement or extend.</summary>
    private static IEnumerable<Type> ContractsOf(Type? type)
    {
        foreach (var contract in type?.GetInterfaces() ?? []) yield return contract;
        for (var extended = type?.BaseType; extended != null && extended != typeof(object) && extended != typeof(Component); extended = extended.BaseType)
            yield return extended;
    }

    public void AddScope(string name, IScope scope) => m_Scopes.Add(name, scope);
    public void RemoveScope(string name) => m_Scopes.Remove(name);

    public void AddComponentsToBeans(IEnumerable<Component> components)
    {
        foreach (var component in components)
        {
            if (!component.Alive()) continue;
            if (component is SelfConfiguringComponent { Node.ActiveInHierarchy: false } waiting)
            {
                waiting.SetInactiveOnStart();
                continue;
            }
            if (component.GetType().GetCustomAttribute<ComponentBeanAttribute>(false) is not { } bean) continue;
            var name = GetNameFromComponentBean(bean, component);
            if (!m_BeansContainer.TryAdd(name, component)) throw new HivornException($"bean with name: {name} already exists in context");
            AddBeanDefinition(name, component.GetType(), BeanDefinition.SingeltonScope, bean.InitMethod, bean.DestroyMethod);
            m_BeansContext[name] = bean.Context ?? typeof(SceneContext);
        }
    }

    public void ClearBeansFromContext(Type context)
    {
        foreach (var name in m_BeansContext.Where(entry => entry.Value == context).Select(entry => entry.Key).ToArray())
        {
            InvokeDestroyMethod(m_BeansContainer[name], name);
            m_BeansContainer.Remove(name);
            m_BeansContext.Remove(name);
            m_BeanDefinitionsContainer.Remove(name);
            foreach (var names in m_MapInterfaceToBeans.Values) names.Remove(name);
        }
    }

    private static string GetNameFromComponentBean(ComponentBeanAttribute bean, Component component) =>
        bean.NameByObject
            ? $"object.{component.Node.Name}.{System.Runtime.CompilerServices.RuntimeHelpers.GetHashCode(component.Node)}"
            : NameOr(bean.Value, component.GetType());

    private static string NameOr(string value, Type type) => value.Length > 0 ? value : BeanNames.Of(type);
}

/// <summary>A configurator's method that makes a bean.</summary>
internal sealed class BeanRecipeObject(object configurator, MethodInfo method)
{
    public object? Invoke() => method.Invoke(configurator, BindingFlags.DoNotWrapExceptions, null, null, null);
}
