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
    private FileHistoryData m_FileHistoryData = new();

    public SaveFolder(IFileSerializer fileSerializer)
    {
        m_FileSerializer = fileSerializer;
        m_DataLoader = new FileDataLoader(fileSerializer);
        Directory.CreateDirectory(m_SavePath);
        LoadHistory();
    }

    /// <summary>The files that the history knows, then any other by its date.</summary>
    public IEnumerable<string> NewestFirst()
    {
        string[] known = [.. m_FileHistoryData.FileHistories.OrderByDescending(entry => entry.TimeStamp).Select(entry => entry.FileName)];
        foreach (var file in known)
        {
            Log.Info(null, $"DataManager >>> load by history from file {PathOf(file)}");
            yield return file;
        }
        foreach (var file in s_all.Except(known).OrderByDescending(file => File.GetLastWriteTimeUtc(PathOf(file))))
        {
            Log.Info(null, $"DataManager >>> load from file {PathOf(file)}");
            yield return file;
        }
    }

    /// <summary>The records of a file; none when it is missing or torn.</summary>
    public IReadOnlyList<ObjectRepository> Read(string file)
    {
        if (!Exists(file)) return [];
        if (ReadOrComplain<ObjectRepositoriesContainer>(file)?.ObjectRepositories is { } records && !records.Contains(null!)) return records;
        SetAside(file);
        return [];
    }

    /// <summary>A damaged file is worth a look by someone who can mend it: there is a copy before it is written over.</summary>
    public void SetAside(string file)
    {
        try { SafeFile.SetAside(PathOf(file)); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { Log.Exception(null, e, $"DataManager >>> {file} not set aside"); }
    }

    /// <summary>Answers whether the file now holds the records.</summary>
    public bool Write(string file, ObjectRepositoriesContainer records) => m_DataLoader.Save(records, PathOf(file)) && SaveHistory(file);

    private void LoadHistory()
    {
        if (Exists(History) && ReadOrComplain<FileHistoryData>(History) is { } history) m_FileHistoryData = history;
    }

    private bool SaveHistory(string file)
    {
        m_FileHistoryData.Stamp(PathOf(file), Runtime.Current.Host.UtcNow.ToUnixTimeSeconds());
        Log.Info(null, "save history");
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

    private string PathOf(string file) => Path.Combine(m_SavePath, file);
}
