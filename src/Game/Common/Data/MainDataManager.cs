using System.Collections;
using App.Core.CheatPanel.Runtime;
using App.Core.ResetProgress.Runtime;
using Common.Serialization;

namespace Common.Data;

/// <summary>Keeps the player's whole state: every record in memory, and all of them together in files that take turns.</summary>
[Controller(InitMethod = nameof(Init))]
public sealed class MainDataManager : IDataManager, IDataResetter, ICheatDataManager
{
    private const double TimeSaveLoop = 60;
    /// <summary>Seconds between two tries while saving fails.</summary>
    private const double TimeToRetry = 10;
    /// <summary>Every how many cycles the rarely written file has its turn.</summary>
    private const int MaxCount = 10;
    private const string RecordThatStays = "FakeUserIdData";

    [Inject] private ISerializer m_MemorySerializer = null!;
    [Inject] private IFileSerializer m_FileSerializer = null!;
    [Inject] private List<IData> m_Datas = null!;
    [Inject] private IEventManager? m_EventManager = null;

    private readonly Dictionary<string, IData> m_DataNodes = [];
    private readonly Dictionary<string, Type> m_DataNameToType = [];
    private readonly DataFull m_DataFull = new();
    /// <summary>Files that hold the current records already. Closing the game takes its focus first, and that saves: nothing is left to write then.</summary>
    private readonly HashSet<string> m_UpToDate = [];
    private SaveFolder m_Folder = null!;
    private Action<IData>? m_StartOver;
    private bool m_IsLoad;
    private int m_Count;

    public MainDataManager() { }

    internal MainDataManager(ISerializer memorySerializer, IFileSerializer fileSerializer, List<IData> datas)
    {
        m_MemorySerializer = memorySerializer;
        m_FileSerializer = fileSerializer;
        m_Datas = datas;
    }

    public void Init()
    {
        m_Folder = new SaveFolder(m_FileSerializer);
        foreach (var data in m_Datas) m_DataNameToType[data.Name()] = data.GetType();
        Load();
        foreach (var data in m_Datas.Where(data => !m_DataNodes.ContainsKey(data.Name())))
        {
            data.WhenCreateNewData();
            m_DataNodes[data.Name()] = data;
        }
        m_IsLoad = true;

        var game = Runtime.Current;
        game.Scenes.Unloaded.Add(EndStartOver);
        // Not on the global task host: its tasks end with every change to the core scene.
        game.Tasks.Start(this, SaveCoroutine(TimeSaveLoop));
    }

    public Result<IData> GetData(string key) => new(m_DataNodes.GetValueOrDefault(key), m_DataNodes.ContainsKey(key));

    /// <summary>Into two files: whatever happens to one of them, the other has the same.</summary>
    public void SaveByExit() => Save(SaveFolder.Quit, SaveFolder.Loop60);

    public bool IsSaved { get; private set; } = true;
    public void StopSaving() => m_IsLoad = false;
    public bool IsStartingOver => m_StartOver != null;

    public void ResetAllData() => StartOver(data =>
    {
        if (data is IResettableData resettable) resettable.Reset();
        else data.BeforeSerialize();
    }, SaveFolder.Quit, SaveFolder.Loop60);

    public void FullReset() => StartOver(data =>
    {
        if (data.Name() != RecordThatStays) data.WhenCreateNewData();
    }, SaveFolder.Loop60, SaveFolder.Loop600, SaveFolder.Quit);

    // ---- loading

    /// <summary>The newest file that is whole counts. Only when there is none, the records of several are joined.</summary>
    private void Load()
    {
        var torn = m_Folder.NewestFirst().TakeWhile(file => !LoadFromFile(file, mustBeWhole: true)).ToArray();
        if (m_DataNodes.Count == 0)
            foreach (var file in torn) LoadFromFile(file, mustBeWhole: false);
        Log.Info(null, m_DataNodes.Count > 0 ? "DataManager >>> success" : "DataManager >>> it's user without saves");
    }

    private bool LoadFromFile((string Name, IReadOnlyList<ObjectRepository> Records) file, bool mustBeWhole)
    {
        foreach (var record in file.Records.Where(record => m_DataFull.GetData(record.ObjectType) == null))
        {
            var name = record.ObjectType;
            if (!m_DataNameToType.TryGetValue(name, out var type)) Log.Error(null, $"DataManager >>> key: {name} not found, so it stays as it is");
            else if (LoadRecord(file.Name, record.Object, type) is { } data) m_DataNodes[name] = data;
            else
            {
                Log.Error(null, $"DataManager >>> error with : {name}");
                if (!mustBeWhole) continue;
                m_DataNodes.Clear();
                m_DataFull.AddAllData([]);
                return false;
            }
            m_DataFull.AddData(record);
        }
        return m_DataNodes.Count > 0;
    }

    /// <summary>Leaves out values that this version cannot read: one of them must not cost a player the newest file.</summary>
    private IData? LoadRecord(string file, string text, Type type)
    {
        if (m_MemorySerializer.Load<IData>(text, type).Object is { } whole) return whole;
        m_Folder.SetAside(file);
        return m_MemorySerializer.LoadLeniently<IData>(text, type).Object;
    }

    // ---- saving

    private IEnumerator SaveCoroutine(double seconds)
    {
        while (true)
        {
            // A save in between, as when the window is hidden, can fail, too: then the next try comes sooner.
            var left = seconds;
            do yield return Wait.Seconds(TimeToRetry);
            while (IsSaved && (left -= TimeToRetry) > 0);
            m_Count = (m_Count + 1) % MaxCount;
            if (m_Count == 0) Save(SaveFolder.Loop60, SaveFolder.Loop600);
            else Save(SaveFolder.Loop60);
        }
    }

    private void Save(params ReadOnlySpan<string> files)
    {
        if (!m_IsLoad) return;
        if (m_DataNodes.Count == 0)
        {
            Log.Error(null, "DataManager >> Save cannot be done cause data not loaded");
            return;
        }
        foreach (var (name, data) in m_DataNodes)
        {
            Prepare(data);
            // A record that cannot be written keeps its last good text.
            var text = m_MemorySerializer.Save(data);
            if (text == "" || text == m_DataFull.GetData(name)) continue;
            m_DataFull.ChangeData(name, text);
            m_UpToDate.Clear();
        }
        IsSaved = Runtime.Current.Preferences.Save();
        foreach (var file in files)
        {
            if (m_UpToDate.Contains(file) && m_Folder.IsAsItWas(file)) continue;
            if (m_Folder.Write(file, m_DataFull.GetContainer())) m_UpToDate.Add(file);
            else IsSaved = false;
        }
        m_EventManager?.TriggerEvent<SavedSignal, bool>(IsSaved);
    }

    private void Prepare(IData data)
    {
        try { (m_StartOver ?? (record => record.BeforeSerialize()))(data); }
        catch (Exception e) { Log.Exception(data, e, "before saving"); }
    }

    // ---- starting over

    /// <summary>
    /// The scene being left goes on for a moment, with its businesses and its income. Until it is gone,
    /// every save starts over again instead of taking in what that scene has.
    /// </summary>
    private void StartOver(Action<IData> how, params string[] files)
    {
        m_StartOver = how;
        Save(files);
        Log.Info(null, "Data completely reset");
    }

    private void EndStartOver()
    {
        if (m_StartOver == null) return;
        foreach (var data in m_DataNodes.Values) Prepare(data);
        m_StartOver = null;
    }
}
