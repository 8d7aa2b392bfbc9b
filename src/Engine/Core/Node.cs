namespace Engine;

/// <summary>An object of the game: a name, a parent, ordered children, an active flag, an anchored rectangle, and components that give it behaviour.</summary>
public sealed partial class Node : IMortal
{
    private readonly List<Node> m_children = [];
    private readonly List<Component> m_components = [];
    private bool m_activeSelf = true;

    public Node(string name = "Node") => Name = name;

    public string Name { get; set; }
    public Node? Parent { get; private set; }
    public IReadOnlyList<Node> Children => m_children;
    public IReadOnlyList<Component> Components => m_components;

    /// <summary>The running game this object hangs in; none while its tree is still being built.</summary>
    public Runtime? Runtime { get; private set; }
    public bool IsGone { get; private set; }
    internal bool IsDying { get; private set; }

    public bool ActiveSelf => m_activeSelf;
    public bool ActiveInHierarchy
    {
        get
        {
            for (var node = this; node != null; node = node.Parent)
                if (!node.m_activeSelf) return false;
            return true;
        }
    }

    public void SetActive(bool active)
    {
        if (m_activeSelf == active || (active && IsDying)) return;
        m_activeSelf = active;
        Parent?.LayoutChanged();
        PictureChanged();
        // Also below a hidden parent: while that is being hidden, some of its children are still awake.
        if (!active) Deactivate();
        // A hook that heard of it may have shown the object again.
        if (m_activeSelf && Parent is not { ActiveInHierarchy: false }) Activate();
    }

    // ---- components

    public T Attach<T>(T component) where T : Component
    {
        component.AttachTo(this);
        m_components.Add(component);
        if (Arrangement.Concerns(component))
        {
            (Arrangement ??= new Arrangement(this)).Take(component);
            WishesChanged();
        }
        component.Activate();
        return component;
    }

    /// <summary>Makes the component's own object a child of this one.</summary>
    public T Add<T>(T child) where T : Component
    {
        child.Node.SetParent(this);
        return child;
    }

    public Node Add(Node child)
    {
        child.SetParent(this);
        return child;
    }

    public T? Get<T>() where T : class
    {
        foreach (var component in m_components)
            if (component is T found) return found;
        return null;
    }

    public T? GetInChildren<T>(bool includeInactive = true) where T : class =>
        GetAllInChildren<T>(includeInactive).FirstOrDefault();

    /// <summary>Depth first, this object included.</summary>
    public IEnumerable<T> GetAllInChildren<T>(bool includeInactive = true) where T : class
    {
        if (!includeInactive && !m_activeSelf) yield break;
        foreach (var component in m_components.ToArray())
            if (component is T found) yield return found;
        foreach (var child in m_children.ToArray())
            foreach (var found in child.GetAllInChildren<T>(includeInactive))
                yield return found;
    }

    public T? GetInParents<T>() where T : class
    {
        for (var node = this; node != null; node = node.Parent)
            if (node.Get<T>() is { } found) return found;
        return null;
    }

    // ---- tree

    /// <summary>Hangs the object below another. Without a parent, one of the running game stands at the root of its scene.</summary>
    public void SetParent(Node? parent, bool keepWorld = false)
    {
        if (parent == Parent || IsGone) return;
        if (parent is { IsGone: true }) { Destroy(); return; }
        if (parent?.IsIn(this) == true) throw new InvalidOperationException($"{Name} cannot hang under itself");
        var place = keepWorld ? WorldPlace : default;
        var runtime = parent == null ? Runtime : parent.Runtime;
        if (runtime == null || parent is { ActiveInHierarchy: false }) Deactivate();
        PictureChanged();
        if (Parent != null) Parent.m_children.Remove(this);
        else Runtime?.Scenes.RemoveRoot(this);
        Parent?.LayoutChanged();
        Parent = parent;
        if (parent != null) parent.m_children.Add(this);
        else runtime?.Scenes.KeepRoot(this);
        parent?.LayoutChanged();
        ForgetRect();
        if (keepWorld) WorldPlace = place;

        // The hooks called above may have added children that are awake.
        if (!ActiveInHierarchy) Deactivate();
        if (runtime != Runtime) Enter(runtime);
        Activate();
        PictureChanged();
    }

    /// <summary>Whether this is that object, or hangs somewhere below it.</summary>
    public bool IsIn(Node outer)
    {
        var node = this;
        while (node != null && node != outer) node = node.Parent;
        return node != null;
    }

    public int SiblingIndex
    {
        get => Parent?.m_children.IndexOf(this) ?? 0;
        set
        {
            if (Parent == null || IsGone) return;
            var siblings = Parent.m_children;
            var from = siblings.IndexOf(this);
            var to = Math.Clamp(value, 0, siblings.Count - 1);
            if (from == to) return;
            siblings.RemoveAt(from);
            siblings.Insert(to, this);
            Parent.LayoutChanged();
            PictureChanged();
        }
    }

    public void SetFirst() => SiblingIndex = 0;
    public void SetLast() => SiblingIndex = int.MaxValue;

    /// <summary>Finds a descendant by its path ("Panel/Buttons/Buy").</summary>
    public Node? Find(string path)
    {
        var node = this;
        foreach (var name in path.Split('/'))
        {
            node = node.m_children.Find(child => child.Name == name);
            if (node == null) return null;
        }
        return node;
    }

    public string Path => Parent == null ? Name : $"{Parent.Path}/{Name}";
    public override string ToString() => Name;

    // ---- life

    /// <summary>Keeps this root object, and all below it, through changes of the scene.</summary>
    public void SurviveSceneLoads()
    {
        if (Runtime == null) throw new InvalidOperationException($"{Name} is not in a running game");
        SetParent(null);
        Runtime.Scenes.Persist(this);
    }

    /// <summary>Inactive at once, gone at the end of the frame.</summary>
    public void Destroy()
    {
        if (IsDying || IsGone) return;
        SetActive(false);
        IsDying = true;
        if (Runtime == null) DestroyNow();
        else Runtime.DestroyAtEndOfFrame(this);
    }

    /// <summary>Called by the runtime alone, at the end of the frame or with its scene.</summary>
    internal void DestroyNow()
    {
        if (IsGone) return;
        m_activeSelf = false;
        foreach (var child in m_children.ToArray()) child.DestroyNow();
        // Counted anew each time: hooks may add components and children meanwhile.
        for (var i = 0; i < m_components.Count; i++) m_components[i].DestroyNow();
        while (m_children.Count > 0) m_children[0].DestroyNow();
        if (Parent is { IsGone: false } parent)
        {
            parent.m_children.Remove(this);
            parent.LayoutChanged();
        }
        else if (Parent == null) Runtime?.Scenes.RemoveRoot(this);
        IsGone = IsDying = true;
        Runtime?.Layout.Drop(this);
        Runtime = null;
    }

    /// <summary>Takes the tree into a running game; hooks follow with Activate.</summary>
    internal void Enter(Runtime? runtime)
    {
        if (Arrangement is { IsPending: true })
        {
            Runtime?.Layout.Drop(this);
            runtime?.Layout.Await(this);
        }
        Runtime = runtime;
        foreach (var child in m_children) child.Enter(runtime);
    }

    /// <summary>Each component asks anew whether it may: the hooks of others change the tree.</summary>
    internal void Activate()
    {
        if (Runtime == null || !m_activeSelf) return;
        foreach (var component in m_components.ToArray()) component.Activate();
        foreach (var child in m_children.ToArray()) child.Activate();
    }

    internal void Deactivate()
    {
        if (Runtime == null) return;
        foreach (var component in m_components.ToArray()) component.Deactivate();
        foreach (var child in m_children.ToArray())
            if (child.m_activeSelf) child.Deactivate();
    }
}
