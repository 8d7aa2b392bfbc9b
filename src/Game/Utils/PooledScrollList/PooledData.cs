namespace Utils;

/// One entry of a long list. Its type names the view that shows it.
public abstract class PooledData(Type elementType)
{
    public Type ElementType { get; } = elementType;
}

/// Shows one entry of a long list, and later another one.
public abstract class PooledView : Component
{
    public PooledData? Data { get; private set; }

    /// Draws the entry.
    public virtual void SetData(PooledData data) => Data = data;
}
