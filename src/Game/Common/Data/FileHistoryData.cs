using Newtonsoft.Json;

namespace Common.Data;

/// <summary>The moments at which each saved file was last written.</summary>
[JsonObject(MemberSerialization.Fields)]
public sealed class FileHistoryData
{
    private List<FileHistory>? m_FileHistories;

    public IReadOnlyList<FileHistory> FileHistories => m_FileHistories ?? [];

    /// <summary>The file just written is the newest, also when the computer's clock was set back.</summary>
    public void Stamp(string path, long now)
    {
        var written = new FileHistory(path, now);
        List<FileHistory> histories = [written];
        foreach (var entry in FileHistories.Where(entry => entry.FileName != written.FileName).OrderByDescending(entry => entry.TimeStamp))
            histories.Add(new FileHistory(entry.Name, Math.Min(entry.TimeStamp, histories[^1].TimeStamp - 1)));
        m_FileHistories = histories;
    }
}

[JsonObject(MemberSerialization.Fields)]
public sealed class FileHistory(string? name, long timeStamp)
{
    private string? m_Name = name;
    private long m_TimeStamp = timeStamp;

    public string? Name => m_Name;
    /// <summary>The path may be one of another computer, with other separators.</summary>
    public string FileName => m_Name?.Split('/', '\\')[^1] ?? "";
    /// <summary>Unix seconds of the computer's clock.</summary>
    public long TimeStamp => m_TimeStamp;
}
