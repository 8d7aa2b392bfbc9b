using System.Runtime.Serialization;
using Newtonsoft.Json;

namespace Common.Data;

/// <summary>When each saved file was last written.</summary>
[JsonObject(MemberSerialization.Fields)]
public sealed class FileHistoryData
{
    private List<FileHistory>? m_FileHistories;

    public IReadOnlyList<FileHistory> FileHistories => m_FileHistories ?? [];

    /// <summary>Names of files in the save folder; the paths kept here may be from before the folder was moved.</summary>
    public IEnumerable<string> NewestFirst() => FileHistories.OrderByDescending(entry => entry.TimeStamp).Select(entry => entry.FileName);

    /// <summary>The file just written is the newest, also when the computer's clock was set back.</summary>
    public void Stamp(string path, long now)
    {
        m_FileHistories ??= [];
        var newest = m_FileHistories.Count == 0 ? 0 : m_FileHistories.Max(entry => entry.TimeStamp);
        var written = new FileHistory(path, Math.Max(now, newest + 1));
        var place = m_FileHistories.FindIndex(entry => entry.FileName == written.FileName);
        if (place < 0) m_FileHistories.Add(written);
        else m_FileHistories[place] = written;
    }

    [OnDeserialized]
    private void AfterDeserialize(StreamingContext _) => m_FileHistories?.RemoveAll(entry => entry == null);
}

[JsonObject(MemberSerialization.Fields)]
public sealed class FileHistory(string name, long timeStamp)
{
    private string? m_Name = name;
    private long m_TimeStamp = timeStamp;

    public string? Name => m_Name;
    /// <summary>The path may be one of another computer, with other separators.</summary>
    public string FileName => m_Name?.Split('/', '\\')[^1] ?? "";
    /// <summary>Unix seconds of the computer's clock.</summary>
    public long TimeStamp => m_TimeStamp;
}
