namespace Hivorn;

/// <summary>Decides what is stored for a bean.</summary>
public interface IScope
{
    object? Get(BeanDefinition definition, IObjectFactory objectFactory);
}

/// <summary>One object, made at once.</summary>
public sealed class SingletonScope : IScope
{
    public object? Get(BeanDefinition definition, IObjectFactory objectFactory) => objectFactory.GetNewObject(definition);
}

/// <summary>A new object at every look-up.</summary>
public sealed class PrototypeScope : IScope
{
    public object Get(BeanDefinition definition, IObjectFactory objectFactory) =>
        new SupplierObject(() => objectFactory.GetNewObject(definition));
}

/// <summary>Stands in the registry for a bean that is made anew at every look-up.</summary>
public sealed class SupplierObject(Func<object?> supplier)
{
    public object? Get() => supplier();
}
