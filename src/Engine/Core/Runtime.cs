namespace Engine;

/// <summary>
/// One running game: its scene, its time, and all that code reaches through static members. Several can run side by side, each on its own thread.
/// </summary>
public sealed class Runtime : IDisposable
{
    /// <summary>A longer gap between two frames means that the computer slept.</summary>
    private const double SleepGap = 10;

    [ThreadStatic] private static Runtime? s_current;

    private readonly Dictionary<Type, object> m_states = [];
    private readonly List<Node> m_dying = [];
    private readonly Clock m_clock;
    private readonly Random m_seeds;
    private bool m_isHalfDone;

    public Runtime(IHost host)
    {
        s_current = this;
        Host = host;
        m_clock = new Clock(host);
        m_seeds = new Random(host.Seed);
        Tasks = new TaskScheduler(m_clock);
        Preferences = new Preferences(host);
        Scenes = new Scenes(this);
        Focus = new Focus(this);
        Pace = new Pace(this);
        Renderer = new Renderer(this);
        Pointer = new PointerInput(this);
        Keyboard = new KeyboardInput(this);
    }

    public static Runtime Current => s_current ?? throw new InvalidOperationException("no game is running on this thread");
    public static Runtime? CurrentOrNone => s_current;

    public IHost Host { get; }
    public Scenes Scenes { get; }
    public Focus Focus { get; }
    public Pace Pace { get; }
    public TaskScheduler Tasks { get; }
    public Tweens Tweens { get; } = new();
    public Preferences Preferences { get; }
    public Renderer Renderer { get; }
    public PointerInput Pointer { get; }
    public KeyboardInput Keyboard { get; }
    public Layout Layout { get; } = new();
    internal Hooks Hooks { get; } = new();
    internal MainLoopContext Awaited { get; } = new();

    // What each of these counts stands in `Clock`.
    public double Time => m_clock.Time;
    public double FrameTime => m_clock.FrameTime;
    public double FrameTimeUnscaled => m_clock.FrameTimeUnscaled;
    public double TimeScale { get => m_clock.TimeScale; set => m_clock.TimeScale = value; }
    public double RealSinceStart => m_clock.RealSinceStart;
    public long FrameNumber => m_clock.FrameNumber;
    public bool IsClosed { get; private set; }
    /// <summary>Set with the first frame in which the player can do something. Until then nothing slows the frames down.</summary>
    public bool IsPlayable { get; set; }

    public event Action<LogLine>? Logged;
    /// <summary>Right before the end, after focus was lost: the last chance to save.</summary>
    public Listeners Closing { get; } = new();

    /// <summary>All chance in a game comes from here, so that the host's seed repeats it.</summary>
    public static Random NewRandom() => new(Current.m_seeds.Next());

    /// <summary>What a static facade keeps for this game alone.</summary>
    public T State<T>() where T : class, new()
    {
        if (m_states.TryGetValue(typeof(T), out var state)) return (T)state;
        var made = new T();
        m_states[typeof(T)] = made;
        return made;
    }

    /// <summary>The main loop's body.</summary>
    public void Frame()
    {
        // What the system shows in the middle of a frame may call for another one.
        if (IsClosed || m_isHalfDone) return;
        s_current = this;
        using var _ = Awaited.Enter();

        // The system may play whole frames in here, or end the game.
        var events = Host.TakeEvents();
        if (IsClosed) return;
        m_isHalfDone = true;
        try { Play(events); }
        finally { m_isHalfDone = false; }
    }

    private void Play(IReadOnlyList<HostEvent> events)
    {
        var passed = m_clock.Advance();
        Scenes.ActivateWhatIsReady();
        if (passed >= SleepGap) Focus.Slept();
        Focus.Hear(events);
        if (IsClosed) return;
        Awaited.Run();
        Pointer.Frame(events);
        Pace.Frame(events.Count > 0);
        Hooks.Start();
        Hooks.Update(Pace.EndlessStep);
        Tweens.Frame(Time, Pace.EndlessStep > 0);
        Tasks.Frame();
        Hooks.LateUpdate();
        Layout.Frame();
        Renderer.Frame();
        Tasks.FrameEnd();
        DropDestroyed();
    }

    /// <summary>Calls it on the main loop, between two frames. From any thread.</summary>
    public void Post(Action call) => Awaited.Post(_ => call(), null);

    /// <summary>Focus is lost first, so that features rest and the game is saved.</summary>
    public void Quit()
    {
        if (IsClosed) return;
        Focus.Close();
        Closing.Raise();
        IsClosed = true;
    }

    public void Dispose()
    {
        var before = s_current;
        s_current = this;
        using (Awaited.Enter())
        {
            Quit();
            Scenes.Clear();
            Preferences.Save();
        }
        Renderer.Dispose();
        Host.Dispose();
        s_current = before == this ? null : before;
    }

    internal void DestroyAtEndOfFrame(Node node) => m_dying.Add(node);

    internal void DropDestroyed()
    {
        if (m_dying.Count == 0) return;
        Pointer.DropHidden();
        for (var i = 0; i < m_dying.Count; i++) m_dying[i].DestroyNow();
        m_dying.Clear();
    }

    internal void Hear(LogLine line)
    {
        if (Logged == null) { Log.Unheard(line); return; }
        try { Logged(line); }
        catch (Exception e) { Console.Error.WriteLine($"{line}\nnot written to the log: {e}"); }
    }
}
