/*
 * Runs one game after another on the same temporary folder, so that tests can see what outlives a
 * restart. Each Start builds a fresh TestRun and MainDataManager, and only the folder and the
 * clock pass from one run to the next. Records are read through the current Store, so one fetched
 * before a Start belongs to the ended run.
 */
using App.Core.ResetProgress.Runtime;
using Common.Data;
using Common.Serialization.Encoder;
using Common.Serialization.Json;
using Engine.Tests;
using Newtonsoft.Json;

namespace Game.Tests;

/// <summary>A folder of saved files, and a game with two records that is started on it again and again.</summary>
internal sealed class SavedGame : IDisposable
{
    private readonly string m_folder = Directory.CreateTempSubdirectory("quorvi-").FullName;
    private DateTimeOffset m_now = new(2026, 3, 2, 9, 0, 0, TimeSpan.Zero);
    /// <summary>
    /// Null between runs, which lets Kill be called before the first run and again after the last.
    /// </summary>
    private TestRun? m_run;

    public SavedGame(int money = 0)
    {
        // Purse reads from Store, so the store has to be built before the money is set.
        Start();
        Purse.Money = money;
    }

    public MainDataManager Store { get; private set; } = null!;
    public PurseData Purse => Store.GetData<PurseData>();
    public ShopsData Shops => Store.GetData<ShopsData>();
    public TestRun Run => m_run!;

    /// <summary>Ends the running game without a word, as a kill does, and starts the next one.</summary>
    public void Start(TimeSpan clockMoves = default, Func<IData[]>? records = null)
    {
        // Kill comes first because it copies the host's clock into m_now, to which clockMoves is
        // then added.
        Kill();
        m_run = new TestRun(m_folder);
        m_run.Host.UtcNow = m_now += clockMoves;
        Store = new MainDataManager(
            new JsonMemorySerializer(new StubEncoder()),
            new JsonFileSerializer(),
            [.. records?.Invoke() ?? [new PurseData(), new ShopsData()]]);
        Store.Init();
    }

    /// <summary>
    /// Four frames a second, rounded up: 1.1 seconds become 5 frames, or 1.25 seconds.
    /// </summary>
    public void Play(double seconds) => m_run!.Frames((int)Math.Ceiling(seconds * 4), 0.25);

    public string PathOf(string file) => Path.Combine(m_folder, "Data", file);
    public string[] FilesLike(string pattern) => Directory.GetFiles(Path.Combine(m_folder, "Data"), pattern);

    public void Dispose()
    {
        Kill();
        Directory.Delete(m_folder, true);
    }

    private void Kill()
    {
        if (m_run == null) return;
        m_now = m_run.Host.UtcNow;
        m_run.Dispose();
        m_run = null;
    }
}

[JsonObject(MemberSerialization.Fields)]
internal sealed class PurseData : IData, IResettableData
{
    public long Money;
    public object? Odd;

    public void WhenCreateNewData() => Money = 5;
    public void Reset() => Money = 0;
}

/// <summary>Takes its shops from a living owner before every save.</summary>
[JsonObject(MemberSerialization.Fields)]
internal sealed class ShopsData : IData, IResettableData
{
    public List<string> Names = [];
    [NonSerialized] public Func<List<string>>? Owner;

    /// <summary>
    /// Without an owner, or when it returns null, the names stay as they are.
    /// </summary>
    public void BeforeSerialize() => Names = Owner?.Invoke() ?? Names;
    public void Reset() => Names = [];
}
