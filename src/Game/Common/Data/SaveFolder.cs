using Common.Serialization;

namespace Common.Data;

/// <summary>The folder of the saved files: which is the newest, and how one is replaced without ever losing what it held.</summary>
internal sealed class SaveFolder
{
    public const string Loop60 = "Data60.json";
    public const string Loop600 = "Data600.json";
    public const string Quit = "DataQuit.json";
    private const string History = "History.json";

    private static readonly string[] s_all = [Quit, Loop60, Loop600];

    private readonly string m_SavePath = Path.Combine(Runtime.Current.Host.DataFolder, "Data");
    private readonly IFileSerializer m_FileSerializer;
    private readonly IDataLoader m_DataLoader;
    private readonly FileHistoryData m_FileHistoryData;
    private readonly List<string> m_Damaged = [];

    public SaveFolder(IFileSerializer fileSerializer)
    {
        m_FileSerializer = fileSerializer;
        m_DataLoader = new FileDataLoader(fileSerializer);
        Directory.CreateDirectory(m_SavePath);
        m_FileHistoryData = Exists(History) ? ReadOrComplain<FileHistoryData>(History) ?? new FileHistoryData() : new FileHistoryData();
    }

    /// <summary>Those that the history knows, then any other.</summary>
    public IEnumerable<string> NewestFirst() => m_FileHistoryData.NewestFirst().Union(s_all.OrderByDescending(file => File.GetLastWriteTimeUtc(PathOf(file))));
    /// <summary>Files worth a look by someone who can mend them: the next save sets them aside.</summary>
    public IReadOnlyList<string> Damaged => m_Damaged;

    /// <summary>The records of the file, or none when it is missing or damaged.</summary>
    public List<ObjectRepository>? Read(string file)
    {
        if (!Exists(file)) return null;
        Log.Info(null, $"DataManager >>> load from file {PathOf(file)}");
        var entries = ReadOrComplain<ObjectRepositoriesContainer>(file)?.ObjectRepositories;
        if (entries == null || entries.RemoveAll(entry => entry == null) > 0) MarkDamaged(file);
        return entries;
    }

    public void MarkDamaged(string file)
    {
        if (!m_Damaged.Contains(file)) m_Damaged.Add(file);
    }

    /// <summary>Answers whether the file now holds the records.</summary>
    public bool Write(string file, ObjectRepositoriesContainer records)
    {
        if (!SetAside(file) || !m_DataLoader.Save(records, PathOf(file))) return false;
        m_FileHistoryData.Stamp(PathOf(file), Runtime.Current.Host.UtcNow.ToUnixTimeSeconds());
        return m_DataLoader.SaveHistory(m_FileHistoryData, PathOf(History));
    }

    private bool SetAside(string file)
    {
        if (!m_Damaged.Contains(file)) return true;
        try
        {
            SafeFile.SetAside(PathOf(file), Runtime.Current.Host.UtcNow);
            return m_Damaged.Remove(file);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Exception(null, e, $"DataManager >>> {file} not set aside");
            return false;
        }
    }

    private T? ReadOrComplain<T>(string file) where T : class
    {
        var read = m_FileSerializer.Load<T>(PathOf(file)).Object;
        if (read == null) Log.Error(null, $"DataManager >>> file {PathOf(file)} empty or something wrong when read");
        return read;
    }

    private bool Exists(string file)
    {
        if (File.Exists(PathOf(file))) return true;
        Log.Info(null, $"DataManager >>> Data file {PathOf(file)} does not exist");
        return false;
    }

    private string PathOf(string file) => Path.Combine(m_SavePath, file);
}
