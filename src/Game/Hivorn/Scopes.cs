namespace Hivorn;

/// Decides what is stored for a bean.
public interface IScope
{
    object? Get(BeanDefinition definition, IObjectFactory objectFactory);
}

/// One object, made at once.
public sealed class SingletonScope : IScope
{
    public object? Get(BeanDefinition definition, IObjectFactory objectFactory) => objectFactory.GetNewObject(definition);
}

/// A new object at every look-up.
public sealed class PrototypeScope : IScope
{
    public object Get(BeanDefinition definition, IObjectFactory objectFactory) =>
        new SupplierObject(() => objectFactory.GetNewObject(definition));
}

/// Stands in the registry for a bean that is made anew at every look-up.
public sealed class SupplierObject(Func<object?> supplier)
{
    public object? Get() => supplier();
}
