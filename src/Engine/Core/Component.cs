using System.Collections;

namespace Engine;

/// <summary>Gives an object behaviour. A component that was not attached to an object makes its own on first use.</summary>
public abstract class Component : IMortal
{
    private Node? m_node;
    private bool m_enabled = true;
    private bool m_created, m_started;

    public Node Node
    {
        get
        {
            if (m_node == null) new Node(GetType().Name).Attach(this);
            return m_node!;
        }
    }

    public string Name { get => Node.Name; set => Node.Name = value; }
    public bool IsGone { get; private set; }

    /// <summary>True between the enabled hook and the disabled hook.</summary>
    public bool IsAwake { get; private set; }

    public bool Enabled
    {
        get => m_enabled;
        set
        {
            if (m_enabled == value) return;
            m_enabled = value;
            Node.WishesChanged();
            Node.PictureChanged();
            if (value) Activate(); else Deactivate();
        }
    }

    /// <summary>The running game. Code that runs before the object hangs in one takes the current one.</summary>
    protected Runtime Runtime => m_node?.Runtime ?? Runtime.Current;

    // ---- hooks

    /// <summary>Runs as soon as the component belongs to an object, long before the game runs it.</summary>
    protected virtual void OnAttached() { }

    /// <summary>Runs once, when the object is first active in a running game.</summary>
    protected internal virtual void OnCreated() { }
    /// <summary>Every time the component becomes active, inside the call that makes it so.</summary>
    protected internal virtual void OnEnabled() { }
    /// <summary>Runs once, before the first frame's updates after the first activation.</summary>
    protected internal virtual void OnStarted() { }
    protected internal virtual void OnDisabled() { }
    /// <summary>Runs once, also when the object was never shown.</summary>
    protected internal virtual void OnDestroyed() { }

    // ---- tasks

    /// <summary>The first step runs inside the call. Tasks go on while the object is hidden and end with the component.</summary>
    public TaskHandle StartTask(IEnumerator routine) => Runtime.Tasks.Start(this, routine);
    public void StopTask(TaskHandle? task) => task?.Stop();
    public void StopAllTasks() => Runtime.Tasks.StopAll(this);

    public TaskHandle CallLater(Action call, double seconds)
    {
        return StartTask(Later());
        IEnumerator Later()
        {
            yield return Wait.Seconds(seconds);
            call();
        }
    }

    // ---- for the object

    internal void AttachTo(Node node)
    {
        // Setters called before this may have made an object of its own: an empty one is left behind.
        if (m_node is { } own && (own.Runtime != null || own.Parent != null || own.Children.Count > 0 || own.Components.Count > 1))
            throw new InvalidOperationException($"{GetType().Name} already belongs to {own.Name}");
        m_node = node;
        OnAttached();
    }

    internal void Activate()
    {
        if (!MayActivate) return;
        var hooks = Node.Runtime!.Hooks;
        if (!m_created)
        {
            m_created = true;
            hooks.Call(this, "created", OnCreated);
            // The hook may have hidden the object, or hidden and shown it.
            if (!MayActivate) return;
        }
        IsAwake = true;
        hooks.Register(this);
        // The size may have changed while the component was not listening.
        if (this is IRectListener listener) Node.Runtime.Layout.RectChanged(listener, null);
        if (!m_started) hooks.AwaitStart(this);
        hooks.Call(this, "enabled", OnEnabled);
    }

    private bool MayActivate => !IsAwake && m_enabled && !IsGone && Node is { Runtime: not null, ActiveInHierarchy: true };

    internal void Start()
    {
        if (m_started || !IsAwake) return;
        m_started = true;
        Node.Runtime!.Hooks.Call(this, "started", OnStarted);
    }

    internal void Deactivate()
    {
        if (!IsAwake) return;
        IsAwake = false;
        var hooks = Node.Runtime!.Hooks;
        hooks.Unregister(this);
        hooks.Call(this, "disabled", OnDisabled);
    }

    internal void DestroyNow()
    {
        if (IsGone) return;
        var runtime = Node.Runtime;
        if (runtime != null)
        {
            Deactivate();
            runtime.Hooks.Call(this, "destroyed", OnDestroyed);
            runtime.Tasks.StopAll(this);
        }
        IsGone = true;
    }
}

public interface IUpdate { void Update(); }

/// <summary>Turns, drifts or glows without end. Rests between larger steps while nobody plays, so that a game left open costs little.</summary>
public interface IEndlessMovement { void Move(float seconds); }

/// <summary>Runs after updates, tweens and tasks: for what follows them, such as scroll views.</summary>
public interface ILateUpdate { void LateUpdate(); }

/// <summary>Hears that the window can be seen, or no longer can.</summary>
public interface IFocusListener
{
    void OnFocus(bool hasFocus);
    /// <summary>Lower hears first.</summary>
    int FocusOrder => 0;
}

/// <summary>Hears that the size of its rectangle changed, or what it is when the component becomes active.</summary>
public interface IRectListener { void OnRectChanged(); }
