using System.Reflection;

namespace Hivorn;

/// <summary>Fills the fields that are marked `Inject`.</summary>
[Controller(Value = Name)]
public sealed class InjectBeanPostProcessor : IBeanPostProcessor, IOrdered
{
    public const string Name = "InjectBeanPostProcessor";

    private readonly Dictionary<Type, FieldInfo[]> m_CacheField = [];
    private IObjectFactory m_ObjectFactory = null!;

    public int Order => int.MaxValue;

    internal void Use(IObjectFactory objectFactory) => m_ObjectFactory = objectFactory;

    public object PostProcessBeforeInitialization(object bean, string beanName) => InjectBean(bean, beanName);
    public object PostProcessAfterInitialization(object bean, string beanName) => bean;

    public object InjectBean(object bean, string beanName)
    {
        if (!m_CacheField.TryGetValue(bean.GetType(), out var fields))
            m_CacheField[bean.GetType()] = fields = [.. FieldsOf(bean.GetType()).Where(field => field.IsDefined(typeof(InjectAttribute)))];
        foreach (var field in fields) InjectToField(bean, field, beanName);
        return bean;
    }

    /// <summary>The fields of a class, and the private ones of its base classes.</summary>
    private static IEnumerable<FieldInfo> FieldsOf(Type? type)
    {
        for (; type != null; type = type.BaseType)
            foreach (var field in type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
                yield return field;
    }

    private void InjectToField(object bean, FieldInfo field, string beanName)
    {
        var type = field.FieldType;
        if (!type.IsGenericType)
        {
            var name = BeanNames.Of(type);
            try { field.SetValue(bean, m_ObjectFactory.GetBean(name, field.GetCustomAttribute<QualifierAttribute>()?.Value)); }
            catch (HivornException)
            {
                Log.Error(nameof(InjectBeanPostProcessor), $"{bean.GetType().FullName} needs {name} in {field.Name}");
                throw;
            }
            m_ObjectFactory.SaveBeanInjectPath(beanName, name);
        }
        else if (type.GetGenericTypeDefinition() == typeof(List<>))
        {
            var element = type.GetGenericArguments()[0];
            var list = (System.Collections.IList)Activator.CreateInstance(type)!;
            var beans = m_ObjectFactory.GetBeansByInterface(element);
            if (beans == null)
                Log.Warning(nameof(InjectBeanPostProcessor), $"nothing implements {element.FullName}: {bean.GetType().FullName} has an empty list");
            foreach (var implementer in beans ?? []) list.Add(implementer);
            field.SetValue(bean, list);
        }
    }
}
