namespace Utils;

/// <summary>One entry of a long list. Its type names the view that shows it.</summary>
public abstract class PooledData(Type elementType)
{
    public Type ElementType { get; } = elementType;
}

/// <summary>Shows one entry of a long list, and later another one.</summary>
public abstract class PooledView : Component
{
    public PooledData? Data { get; private set; }

    /// <summary>Draws the entry.</summary>
    public virtual void SetData(PooledData data) => Data = data;
}

/// <summary>Knows the entries of a list that asks for them itself.</summary>
public abstract class PooledDataProvider : Component
{
    public abstract List<PooledData> GetData();
}
