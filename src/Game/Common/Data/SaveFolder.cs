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
    /// <summary>Damaged files that could not be copied: they must not be written over.</summary>
    private readonly HashSet<string> m_Untouchable = [];

    public SaveFolder(IFileSerializer fileSerializer)
    {
        m_FileSerializer = fileSerializer;
        m_DataLoader = new FileDataLoader(fileSerializer);
        Directory.CreateDirectory(m_SavePath);
        m_FileHistoryData = Exists(History) ? ReadOrComplain<FileHistoryData>(History) ?? new FileHistoryData() : new FileHistoryData();
    }

    /// <summary>The files that the history knows, then any other.</summary>
    public IEnumerable<string> NewestFirst() => m_FileHistoryData.NewestFirst(DateOf).Union(s_all.OrderByDescending(DateOf));

    /// <summary>The records that the file still names. `isWhole` when it names all that were saved.</summary>
    public IEnumerable<ObjectRepository> Read(string file, out bool isWhole)
    {
        isWhole = false;
        if (!Exists(file)) return [];
        Log.Info(null, $"DataManager >>> load from file {PathOf(file)}");
        var records = ReadOrComplain<ObjectRepositoriesContainer>(file)?.ObjectRepositories;
        isWhole = records is { Count: > 0 } && !records.Contains(null!);
        if (!isWhole) SetAside(file);
        records ??= m_FileSerializer.LoadDamaged<ObjectRepositoriesContainer>(PathOf(file)).Object?.ObjectRepositories;
        return records?.Where(record => record != null) ?? [];
    }

    /// <summary>A damaged file is worth a look by someone who can mend it. Answers whether there is a copy.</summary>
    public bool SetAside(string file)
    {
        try
        {
            SafeFile.SetAside(PathOf(file));
            m_Untouchable.Remove(file);
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Exception(null, e, $"DataManager >>> {file} not set aside");
            m_Untouchable.Add(file);
            return false;
        }
    }

    /// <summary>Answers whether the file now holds the records.</summary>
    public bool Write(string file, ObjectRepositoriesContainer records)
    {
        if (m_Untouchable.Contains(file) && !SetAside(file) || !m_DataLoader.Save(records, PathOf(file))) return false;
        m_FileHistoryData.Stamp(PathOf(file), Runtime.Current.Host.UtcNow.ToUnixTimeSeconds());
        return m_DataLoader.SaveHistory(m_FileHistoryData, PathOf(History));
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

    private DateTimeOffset DateOf(string file) => File.GetLastWriteTimeUtc(PathOf(file));
    private string PathOf(string file) => Path.Combine(m_SavePath, file);
}
