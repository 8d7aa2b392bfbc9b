namespace Utils;

/// <summary>Views that are used again instead of being made anew.</summary>
public sealed class SmartPool<T> where T : Component
{
    private readonly Func<T> m_Template;
    private readonly Node? m_DefaultParent;
    /// <summary>All elements, in the order they were made; the flag tells which of them rest.</summary>
    private readonly List<(T Value, bool InPool)> m_List = [];

    /// <summary>`template` makes a view; those that rest hang hidden under `defaultParent`.</summary>
    public SmartPool(Func<T> template, Node? defaultParent = null, int startSize = 0)
    {
        m_Template = template;
        m_DefaultParent = defaultParent;
        for (var i = 0; i < startSize; i++) ExtendPull();
    }

    public event Action<T>? OnItemCreated, OnItemPop;

    public int TotalCount => m_List.Count;
    /// <summary>Despite its name, the number of elements that rest in the pool.</summary>
    public int ActiveCount => m_List.Count(x => x.InPool);
    public List<T> ActiveElements => [.. m_List.Where(x => !x.InPool).Select(x => x.Value)];

    /// <summary>The first element that rests, or a new one.</summary>
    public T Pop(Node? parent = null)
    {
        var index = m_List.FindIndex(x => x.InPool);
        if (index < 0) index = ExtendPull();
        var element = m_List[index].Value;
        m_List[index] = (element, false);
        if (parent != null) element.Node.SetParent(parent);
        (element as IPoolBeforePopListener)?.BeforePopFromPool();
        SetActive(element, true);
        (element as IPoolPopListener)?.OnPopFromPool();
        OnItemPop?.Invoke(element);
        return element;
    }

    /// <summary>`init` is called for those that had to be made.</summary>
    public List<T> Pop(int count, Action<T>? init = null)
    {
        var elements = new List<T>(count);
        for (var i = 0; i < count; i++)
        {
            var known = TotalCount;
            elements.Add(Pop());
            if (TotalCount > known) init?.Invoke(elements[i]);
        }
        return elements;
    }

    /// <summary>Nothing happens to an element that rests already, or that is not from this pool.</summary>
    public void ReturnItemInPull(T element)
    {
        var index = m_List.FindIndex(x => !x.InPool && ReferenceEquals(x.Value, element));
        if (index < 0) return;
        (element as IPoolReturnListener)?.BeforeReturnInPool();
        m_List[index] = (element, true);
        SetActive(element, false);
        if (m_DefaultParent != null) element.Node.SetParent(m_DefaultParent);
    }

    public void ReturnAllItems()
    {
        foreach (var element in ActiveElements) ReturnItemInPull(element);
    }

    public void ClearPool()
    {
        foreach (var (element, _) in m_List) element.Node.Destroy();
        m_List.Clear();
    }

    /// <summary>Makes one more element, which rests; answers its index.</summary>
    public int ExtendPull()
    {
        var element = HivornUtils.Instantiate(m_Template);
        SetActive(element, false);
        if (m_DefaultParent != null) element.Node.SetParent(m_DefaultParent);
        if (element is IPoolReturner returner) returner.ReturnInPool = () => ReturnItemInPull(element);
        m_List.Add((element, true));
        OnItemCreated?.Invoke(element);
        return m_List.Count - 1;
    }

    private static void SetActive(T element, bool isActive)
    {
        if (element is IPoolActivatable own) own.SetActiveForPool(isActive);
        else element.Node.SetActive(isActive);
    }
}

/// <summary>Can go back to its pool by itself.</summary>
public interface IPoolReturner { Action? ReturnInPool { get; set; } }

/// <summary>Shows and hides itself in its own way.</summary>
public interface IPoolActivatable
{
    bool IsActiveForPool { get; }
    void SetActiveForPool(bool isActive);
}

/// <summary>Hears that it will be used again, while it is still hidden.</summary>
public interface IPoolBeforePopListener { void BeforePopFromPool(); }

/// <summary>Hears that it is used again, when it is shown already.</summary>
public interface IPoolPopListener { void OnPopFromPool(); }

/// <summary>Hears that it goes to rest, while it is still shown.</summary>
public interface IPoolReturnListener { void BeforeReturnInPool(); }
