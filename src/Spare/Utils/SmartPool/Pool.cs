namespace Utils;

/// <summary>A pool whose resting elements hang under an object of their own.</summary>
public sealed class Pool<T> : IDisposable where T : Component
{
    private readonly Node m_ParentObject, m_PoolRoot;
    private readonly SmartPool<T> m_Items;

    public Pool(Func<T> itemTemplate, Node parentObject, int capacity)
    {
        m_ParentObject = parentObject;
        m_PoolRoot = parentObject.Add(new Node($"[{typeof(T).Name}] Pool"));
        m_Items = new SmartPool<T>(itemTemplate, m_PoolRoot, capacity);
    }

    /// <summary>Of those that rest.</summary>
    public int Count => m_Items.ActiveCount;

    public T GetNext() => m_Items.Pop(m_ParentObject);

    /// <summary>A view comes back to the middle of its parent, upright.</summary>
    public void Return(T item)
    {
        m_Items.ReturnItemInPull(item);
        (item.Node.LocalPosition, item.Node.Rotation) = (default, 0);
    }

    /// <summary>Those in use stay with whoever has them.</summary>
    public void Dispose() => m_PoolRoot.Destroy();
}
