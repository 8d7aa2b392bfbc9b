using System.Numerics;

namespace Utils;

/// <summary>Views that are used again instead of being made anew.</summary>
public sealed class SmartPool<T> where T : Component
{
    /// <summary>All elements, in the order they were made.</summary>
    private readonly List<SmartPullNode> m_List = [];

    /// <summary>`template` makes a view; those that rest hang hidden under `defaultParent`.</summary>
    public SmartPool(Func<T> template, Node? defaultParent = null, int startSize = 0, bool useDefaultTransformValidation = false)
    {
        (CurrentTemplate, CurrentParent, UseDefaultTransformValidation) = (template, defaultParent, useDefaultTransformValidation);
        ExtendPull(startSize);
    }

    /// <summary>The same with a template that makes each view in its own way.</summary>
    public SmartPool(IPoolCreationable template, Node? defaultParent = null, int startSize = 0)
        : this(() => (T)template.Create(), defaultParent, startSize) { }

    /// <summary>An element, and whether it rests in the pool.</summary>
    public sealed class SmartPullNode(T value)
    {
        public T Value => value;
        public bool InPool { get; internal set; } = true;
    }

    /// <summary>`OnItemPop` hears only of elements that listen themselves (`IPoolPopListener`).</summary>
    public event Action<T>? OnItemCreated, OnItemPop;

    public Func<T> CurrentTemplate { get; }
    public Node? CurrentParent { get; }
    /// <summary>New elements stand in the middle of their parent, in their full size, whatever their template says.</summary>
    public bool UseDefaultTransformValidation { get; private set; }
    public int TotalCount => m_List.Count;
    /// <summary>Despite its name, the number of elements that rest in the pool.</summary>
    public int ActiveCount => m_List.Count(x => x.InPool);
    public List<T> ActiveElements => [.. m_List.Where(x => !x.InPool).Select(x => x.Value)];

    public SmartPool<T> ActivateDefaultTransformValidation()
    {
        UseDefaultTransformValidation = true;
        return this;
    }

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
        Place(element, parent);
        return element;
    }

    /// <summary>The element does not hear of it before. Answers whether it had to be made and listens (`IPoolPopListener`).</summary>
    public bool Pop(out T element)
    {
        var known = TotalCount;
        element = Take();
        Use(element);
        return TotalCount > known && element is IPoolPopListener;
    }

    public bool Pop(Node parent, out T element)
    {
        var isNew = Pop(out element);
        Place(element, parent);
        return isNew;
    }

    /// <summary>`init` is called for those that had to be made and listen.</summary>
    public List<T> Pop(int count, Action<T>? init = null)
    {
        var elements = new List<T>(count);
        for (var i = 0; i < count; i++)
        {
            if (Pop(out var element)) init?.Invoke(element);
            elements.Add(element);
        }
        return elements;
    }

    /// <summary>Nothing happens to an element that rests already, or that is not from this pool.</summary>
    public void ReturnItemInPull(T element)
    {
        if (m_List.Find(x => !x.InPool && ReferenceEquals(x.Value, element)) is not { } node) return;
        (element as IPoolReturnListener)?.BeforeReturnInPool();
        node.InPool = true;
        SetActive(element, false);
        if (CurrentParent != null) element.Node.SetParent(CurrentParent, keepWorld: true);
    }

    public void ReturnAllItems()
    {
        foreach (var element in ActiveElements) ReturnItemInPull(element);
    }

    public void ClearPool()
    {
        foreach (var node in m_List) node.Value.Node.Destroy();
        m_List.Clear();
    }

    public SmartPullNode[] ExtendPull(int size)
    {
        var nodes = new SmartPullNode[size];
        for (var i = 0; i < size; i++) nodes[i] = ExtendPull();
        return nodes;
    }

    /// <summary>Makes one more element, which rests.</summary>
    public SmartPullNode ExtendPull()
    {
        var element = HivornUtils.Instantiate(CurrentTemplate);
        SetActive(element, false);
        if (CurrentParent != null) element.Node.SetParent(CurrentParent);
        if (UseDefaultTransformValidation) (element.Node.LocalPosition, element.Node.LocalScale) = (Vector2.Zero, Vector2.One);
        if (element is IPoolReturner returner) returner.ReturnInPool = () => ReturnItemInPull(element);
        var node = new SmartPullNode(element);
        m_List.Add(node);
        OnItemCreated?.Invoke(element);
        return node;
    }

    private T Take()
    {
        var node = m_List.Find(x => x.InPool) ?? ExtendPull();
        node.InPool = false;
        return node.Value;
    }

    private static void Place(T element, Node parent)
    {
        element.Node.SetParent(parent, keepWorld: true);
        element.Node.LocalScale = Vector2.One;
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

/// <summary>A template that makes a pool's elements itself.</summary>
public interface IPoolCreationable { Component Create(); }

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
