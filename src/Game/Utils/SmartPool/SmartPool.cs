using System.Numerics;

namespace Utils;

/// <summary>Views that are used again instead of being made anew.</summary>
public sealed class SmartPool<T> where T : Component
{
    /// <summary>All elements, in the order they were made; the flag tells which of them rest.</summary>
    private readonly List<(T Value, bool InPool)> m_List = [];

    /// <summary>`template` makes a view; those that rest hang hidden under `defaultParent`.</summary>
    public SmartPool(Func<T> template, Node? defaultParent = null, int startSize = 0, bool useDefaultTransformValidation = false)
    {
        (CurrentTemplate, CurrentParent, UseDefaultTransformValidation) = (template, defaultParent, useDefaultTransformValidation);
        for (var i = 0; i < startSize; i++) ExtendPull();
    }

    /// <summary>The latter hears only of elements that listen themselves (`IPoolPopListener`).</summary>
    public event Action<T>? OnItemCreated, OnItemPop;

    public Func<T> CurrentTemplate { get; }
    public Node? CurrentParent { get; }
    /// <summary>New elements stand in the middle of their parent, in their full size, whatever their template says.</summary>
    public bool UseDefaultTransformValidation { get; }
    public int TotalCount => m_List.Count;
    /// <summary>Despite its name, the number of elements that rest in the pool.</summary>
    public int ActiveCount => m_List.Count(x => x.InPool);
    public List<T> ActiveElements => [.. m_List.Where(x => !x.InPool).Select(x => x.Value)];

    /// <summary>The first element that rests, or a new one.</summary>
    public T Pop()
    {
        var element = Take();
        (element as IPoolBeforePopListener)?.BeforePopFromPool();
        Use(element);
        return element;
    }

    /// <summary>The element comes to its new parent from where it is, in its full size.</summary>
    public T Pop(Node parent)
    {
        var element = Pop();
        element.Node.SetParent(parent, keepWorld: true);
        element.Node.LocalScale = Vector2.One;
        return element;
    }

    /// <summary>`init` is called for those that had to be made, if they listen (`IPoolPopListener`). None hears of it before.</summary>
    public List<T> Pop(int count, Action<T>? init = null)
    {
        var elements = new List<T>(count);
        for (var i = 0; i < count; i++)
        {
            var known = TotalCount;
            var element = Take();
            Use(element);
            elements.Add(element);
            if (TotalCount > known && element is IPoolPopListener) init?.Invoke(element);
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
        if (CurrentParent != null) element.Node.SetParent(CurrentParent, keepWorld: true);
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
        var element = HivornUtils.Instantiate(CurrentTemplate);
        SetActive(element, false);
        if (CurrentParent != null) element.Node.SetParent(CurrentParent);
        if (UseDefaultTransformValidation) (element.Node.LocalPosition, element.Node.LocalScale) = (Vector2.Zero, Vector2.One);
        if (element is IPoolReturner returner) returner.ReturnInPool = () => ReturnItemInPull(element);
        m_List.Add((element, true));
        OnItemCreated?.Invoke(element);
        return m_List.Count - 1;
    }

    private T Take()
    {
        var index = m_List.FindIndex(x => x.InPool);
        if (index < 0) index = ExtendPull();
        m_List[index] = m_List[index] with { InPool = false };
        return m_List[index].Value;
    }

    private void Use(T element)
    {
        SetActive(element, true);
        if (element is not IPoolPopListener listener) return;
        listener.OnPopFromPool();
        OnItemPop?.Invoke(element);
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
