namespace Utils;

/// <summary>A plain queue of views: the one that has rested longest comes first.</summary>
public sealed class Pool<T> : IDisposable where T : Component
{
    private readonly Func<T> m_ItemTemplate;
    private readonly Node m_ParentObject, m_PoolRoot;
    private readonly Queue<T> m_ItemsQueue = new();

    public Pool(Func<T> itemTemplate, Node parentObject, int capacity)
    {
        (m_ItemTemplate, m_ParentObject) = (itemTemplate, parentObject);
        m_PoolRoot = parentObject.Add(new Node($"[{typeof(T).Name}] Pool"));
        for (var i = 0; i < capacity; i++) Return(itemTemplate());
    }

    /// <summary>The number of those that rest.</summary>
    public int Count => m_ItemsQueue.Count;

    public T GetNext()
    {
        if (!m_ItemsQueue.TryDequeue(out var item)) return m_ParentObject.Add(m_ItemTemplate());
        item.Node.SetParent(m_ParentObject);
        item.Node.SetActive(true);
        return item;
    }

    /// <summary>A view comes back to the middle of its parent, upright.</summary>
    public void Return(T item)
    {
        if (m_ItemsQueue.Contains(item)) return;
        item.Node.SetActive(false);
        (item.Node.LocalPosition, item.Node.Rotation) = (default, 0);
        item.Node.SetParent(m_PoolRoot);
        m_ItemsQueue.Enqueue(item);
    }

    /// <summary>Destroys what rests in the pool; the others stay with whoever has them.</summary>
    public void Dispose()
    {
        m_PoolRoot.Destroy();
        m_ItemsQueue.Clear();
    }
}
