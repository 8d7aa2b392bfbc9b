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
    /// <summary>The damaged files of which there is no copy yet.</summary>
    private readonly HashSet<string> m_Damaged = [];
    /// <summary>Date and length of each file when this program last read or wrote it.</summary>
    private readonly Dictionary<string, (DateTime, long)> m_Known = [];
    /// <summary>Files that another program has changed, and that were copied for it. Some programs do so again and again: one copy is enough.</summary>
    private readonly HashSet<string> m_Foreign = [];
    private FileHistoryData m_FileHistoryData = new();

    public SaveFolder(IFileSerializer fileSerializer)
    {
        m_FileSerializer = fileSerializer;
        m_DataLoader = new FileDataLoader(fileSerializer);
        Directory.CreateDirectory(m_SavePath);
        LoadHistory();
        foreach (var file in s_all) m_Known[file] = LookAt(file);
    }

    /// <summary>
    /// The files that hold records: those that the history knows, then any other by its date. A damaged one is left out, and set aside.
    /// </summary>
    public IEnumerable<(string File, IReadOnlyList<ObjectRepository> Records)> NewestFirst()
    {
        string[] known = [.. from entry in m_FileHistoryData.FileHistories
                             where entry.FileName != ""
                             orderby entry.TimeStamp descending
                             select entry.FileName];
        foreach (var file in known.Concat(s_all.Except(known).OrderByDescending(file => File.GetLastWriteTimeUtc(PathOf(file)))))
        {
            Log.Info(null, $"DataManager >>> load {(known.Contains(file) ? "by history " : "")}from file {PathOf(file)}");
            using var content = Open(file);
            if (content == null) continue;
            var records = new DataFull();
            if (m_DataLoader.Load(records, PathOf(file))) yield return (file, records.GetRepositories());
            else
            {
                Complain(file);
                SetAside(file);
            }
        }
    }

    /// <summary>A damaged file is worth a look by someone who can mend it: until there is a copy, it is not written over.</summary>
    public void SetAside(string file)
    {
        m_Damaged.Add(file);
        try
        {
            SafeFile.SetAside(PathOf(file));
            m_Damaged.Remove(file);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { Log.Exception(null, e, $"DataManager >>> {file} not set aside"); }
    }

    /// <summary>Answers whether the file now holds the records.</summary>
    public bool Write(string file, ObjectRepositoriesContainer records)
    {
        // Somebody may have put a backup there while the game was open.
        if (m_Damaged.Contains(file) || !IsAsItWas(file) && File.Exists(PathOf(file)) && m_Foreign.Add(file)) SetAside(file);
        if (m_Damaged.Contains(file) || !m_DataLoader.Save(records, PathOf(file))) return false;
        m_Known[file] = LookAt(file);
        return SaveHistory(file);
    }

    /// <summary>Nobody else has changed the file since this program read or wrote it.</summary>
    public bool IsAsItWas(string file) => m_Known[file] == LookAt(file);

    private (DateTime, long) LookAt(string file) => new FileInfo(PathOf(file)) is { Exists: true } found ? (found.LastWriteTimeUtc, found.Length) : default;

    private void LoadHistory()
    {
        using var content = Open(History);
        if (content == null) return;
        if (m_FileSerializer.Load<FileHistoryData>(PathOf(History)).Object is { } history) m_FileHistoryData = history;
        else Complain(History);
    }

    private bool SaveHistory(string file)
    {
        m_FileHistoryData.Stamp(PathOf(file), Runtime.Current.Host.UtcNow.ToUnixTimeSeconds());
        Log.Info(null, "save history");
        return m_DataLoader.SaveHistory(m_FileHistoryData, PathOf(History));
    }

    private FileStream? Open(string file)
    {
        var content = SafeFile.Open(PathOf(file));
        if (content == null) Log.Info(null, $"DataManager >>> Data file {PathOf(file)} does not exist");
        return content;
    }

    private void Complain(string file) => Log.Error(null, $"DataManager >>> file {PathOf(file)} empty or something wrong when read");

    private string PathOf(string file) => Path.Combine(m_SavePath, file);
}
