namespace Engine;

/// <summary>The objects of the running game: those of the current scene, and those that survive its change.</summary>
public sealed class Scenes
{
    private readonly Runtime m_runtime;
    private readonly Dictionary<string, Func<IEnumerable<Node>>> m_definitions = [];
    private readonly List<Node> m_roots = [];
    private readonly List<Node> m_persistent = [];
    private SceneLoad? m_loading;

    internal Scenes(Runtime runtime) => m_runtime = runtime;

    public string? Current { get; private set; }
    public IReadOnlyList<Node> Roots => m_roots;
    /// <summary>The scene's objects first, then those that survived earlier ones.</summary>
    public IEnumerable<Node> AllRoots => m_roots.Concat(m_persistent);

    /// <summary>The old scene is gone, the new one does not exist yet.</summary>
    public Listeners Unloaded { get; } = new();

    /// <summary>The function builds the whole tree; its first object's hooks run first.</summary>
    public void Define(string name, Func<IEnumerable<Node>> build) => m_definitions[name] = build;

    /// <summary>Takes the place of the current scene, between two frames, as soon as it is ready and allowed to.</summary>
    public SceneLoad Load(string name)
    {
        if (!m_definitions.ContainsKey(name)) throw new ArgumentException($"there is no scene {name}");
        // The earlier load is given up: whoever waits for it goes on.
        if (m_loading != null) m_loading.IsFinished = true;
        return m_loading = new SceneLoad(name);
    }

    /// <summary>A new object at the root of the current scene.</summary>
    public Node AddRoot(Node node)
    {
        if (node.Runtime != null) throw new InvalidOperationException($"{node.Name} is in a running game already");
        m_roots.Add(node);
        node.Enter(m_runtime);
        node.Activate();
        return node;
    }

    /// <summary>Depth first over all objects; "first one found" means the first here.</summary>
    public IEnumerable<T> FindAll<T>(bool includeInactive = false) where T : class =>
        AllRoots.ToArray().SelectMany(root => root.GetAllInChildren<T>(includeInactive));

    internal void ActivateWhatIsReady()
    {
        if (m_loading is not { } load) return;
        if (load.Progress < SceneLoad.Ready) { load.Progress = SceneLoad.Ready; return; }
        if (!load.AllowActivation) return;
        m_loading = null;

        m_runtime.Pointer.ReleaseAll();
        m_runtime.DropDestroyed();
        foreach (var root in m_roots.ToArray()) root.DestroyNow();
        Unloaded.Raise();

        Current = load.Name;
        var roots = m_definitions[load.Name]().ToArray();
        m_roots.AddRange(roots);
        foreach (var root in roots) root.Enter(m_runtime);
        foreach (var root in roots) root.Activate();
        m_runtime.Renderer.AllChanged();

        load.Progress = 1;
        load.IsFinished = true;
    }

    internal void Persist(Node root)
    {
        m_roots.Remove(root);
        if (!m_persistent.Contains(root)) m_persistent.Add(root);
    }

    internal void KeepRoot(Node root) => m_roots.Add(root);

    internal void RemoveRoot(Node root)
    {
        m_roots.Remove(root);
        m_persistent.Remove(root);
    }

    internal void Clear()
    {
        foreach (var root in AllRoots.ToArray()) root.DestroyNow();
        m_runtime.DropDestroyed();
    }
}

/// <summary>A scene on its way: stands at `Ready` until it may take over.</summary>
public sealed class SceneLoad(string name) : IFinished
{
    public const float Ready = 0.9f;

    public string Name { get; } = name;
    public float Progress { get; internal set; }
    public bool AllowActivation { get; set; } = true;
    public bool IsFinished { get; internal set; }
}
