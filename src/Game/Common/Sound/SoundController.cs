using System.Collections;

namespace Common.Sound;

/// <summary>Every sound of the game. Effects are loaded when they are first heard, and may sound over each other.</summary>
[ComponentBean(Context = typeof(GlobalContext)), Stage(typeof(StartSceneInitPhase), 50), IgnoreOtherStages]
public sealed class SoundController : Component, IControlEntity, ISoundController, IUpdate
{
    private const string MusicKey = "music_background";
    /// <summary>Our piece is soft, and the small speakers of a laptop keep its bass to themselves.</summary>
    private const float MusicVolume = 1;
    private const double SweepDelay = 0.5;

    private sealed class Registered { public SoundController? Controller; }

    [Inject] private AssetLoader m_AssetLoader = null!;
    [Inject] private IDataManager m_DataManager = null!;
    [Inject] private IEventManager m_EventManager = null!;

    private readonly Dictionary<string, Engine.Sound> m_Clips = [];
    private readonly SoundTracker m_Tracker = new();
    private readonly Stack<SoundNode> m_FreeNodes = new();
    private SoundSettings m_Settings = new(new SoundData());
    private MusicNode? m_Music;

    public static ISoundController Instance
    {
        get
        {
            if (Runtime.Current.State<Registered>().Controller is { } controller) return controller;
            Log.Info(null, "SoundController not ready, so no sound!");
            return new MockSoundController();
        }
    }

    // Writing a switch changes nothing that plays; the signals do.
    public bool IsMusicActive { get => m_Settings.Data.IsMusicActive; set => m_Settings.Data.IsMusicActive = value; }
    public bool IsSoundActive { get => m_Settings.Data.IsSoundActive; set => m_Settings.Data.IsSoundActive = value; }
    public bool IsVibrationActive { get => m_Settings.Data.IsVibrationActive; set => m_Settings.Data.IsVibrationActive = value; }

    // ---- life

    public OperationStatus PreInit()
    {
        Node.SurviveSceneLoads();
        Runtime.State<Registered>().Controller = this;
        return OperationStatus.Done;
    }

    public OperationStatus Initing()
    {
        m_Settings = new SoundSettings(m_DataManager.GetData<SoundData>());
        m_Settings.Listen(m_EventManager, OnMusicChanged);
        m_EventManager.Subscribe<PlaySoundSignal, string>(this, key => PlaySound(key), removeOnSceneChanged: false);
        Node.Attach(new ButtonClickSound());
        StartTask(StartMusic());
        StartTask(Sweep());
        return OperationStatus.Done;
    }

    protected override void OnDestroyed()
    {
        m_Tracker.StopAll();
        while (m_FreeNodes.TryPop(out var node)) node.Dispose();
    }

    // ---- music

    /// <summary>The piece is long: another thread reads it, so that nobody waits for it.</summary>
    private IEnumerator StartMusic()
    {
        var assets = AssetCatalog.Current;
        var reading = Task.Run(() => assets.Load<Engine.Sound>(MusicKey));
        yield return Wait.Until(() => reading.IsCompleted);
        m_Music = Node.Attach(new MusicNode { VolumeMultiplier = MusicVolume, Volume = m_Settings.MusicVolume });
        if (reading.Result is { } piece) m_Music.Play([piece]);
        else Log.Error(null, $"Can't load music clip for key: {MusicKey}");
    }

    /// <summary>The music goes on unheard, so that it comes back where it would be.</summary>
    private void OnMusicChanged()
    {
        if (m_Music != null) m_Music.Volume = m_Settings.MusicVolume;
    }

    // ---- effects

    public void PlaySound(string soundKey, float? volume = null, float pitch = 1, bool canLayerOnItself = true)
    {
        if (canLayerOnItself || !m_Tracker.IsPlaying(soundKey)) Play(soundKey, null, pitch);
    }

    public void PlayLoopSound(string soundKey, float time, float? volume = null, float pitch = 1) => Play(soundKey, time, pitch);

    private void Play(string key, float? loopTime, float pitch)
    {
        if (m_Settings.SoundVolume <= 0 || FindClip(key) is not { } clip) return;
        if (!m_FreeNodes.TryPop(out var node)) node = new SoundNode(Runtime.Host.Sound.CreatePlayer(), m_FreeNodes.Push);
        m_Tracker.Track(new SoundInstance(key, node, loopTime ?? clip.Length / pitch, isLooped: loopTime != null));
        node.Play(clip, m_Settings.SoundVolume, pitch, isLooped: loopTime != null);
    }

    private Engine.Sound? FindClip(string key)
    {
        if (m_Clips.TryGetValue(key, out var known)) return known;
        var clip = m_AssetLoader.LoadSync<Engine.Sound>(key);
        if (clip.IsExist) return m_Clips[key] = clip.Object;
        Log.Error(null, $"SoundController >>> can't find sound = {key}");
        return null;
    }

    public void Stop(string soundName, float stoppingSpeed = 0) => m_Tracker.Stop(soundName, stoppingSpeed);
    public void PauseLoopedSounds() => m_Tracker.SetPaused(true);
    public void UnpauseLoopedSounds() => m_Tracker.SetPaused(false);
    public void Update() => m_Tracker.Fade();

    private IEnumerator Sweep()
    {
        while (true)
        {
            yield return Wait.RealSeconds(SweepDelay);
            m_Tracker.EndExpired();
        }
    }
}
