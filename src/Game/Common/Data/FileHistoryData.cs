using System.Runtime.Serialization;
using Newtonsoft.Json;

namespace Common.Data;

/// <summary>When each saved file was last written.</summary>
[JsonObject(MemberSerialization.Fields)]
public sealed class FileHistoryData
{
    private const int LongestWrite = 60;
    private static readonly long s_lastDate = DateTimeOffset.MaxValue.ToUnixTimeSeconds();

    private List<FileHistory>? m_FileHistories;

    public IReadOnlyList<FileHistory> FileHistories => m_FileHistories ?? [];

    /// <summary>
    /// Names of files in the save folder; the paths kept here may be from before the folder was moved. A file that is itself older
    /// than the last write was put back by somebody, and counts as what it is.
    /// </summary>
    public IEnumerable<string> NewestFirst(Func<string, DateTimeOffset> dateOf) => FileHistories
        .OrderByDescending(entry => dateOf(entry.FileName).ToUnixTimeSeconds() is var date && date < entry.TimeStamp - LongestWrite ? date : entry.TimeStamp)
        .Select(entry => entry.FileName);

    /// <summary>The file just written is the newest, also when the computer's clock was set back.</summary>
    public void Stamp(string path, long now)
    {
        var written = new FileHistory(path, now);
        List<FileHistory> histories = [written];
        foreach (var entry in FileHistories.Where(entry => entry.FileName != written.FileName).OrderByDescending(entry => entry.TimeStamp))
            histories.Add(new FileHistory(entry.Name, Math.Min(entry.TimeStamp, histories[^1].TimeStamp - 1)));
        m_FileHistories = histories;
    }

    /// <summary>With a stamp that is no date nothing here can be trusted: the files themselves tell when they were written.</summary>
    [OnDeserialized]
    private void AfterDeserialize(StreamingContext _)
    {
        m_FileHistories?.RemoveAll(entry => entry == null);
        if (m_FileHistories?.Exists(entry => entry.TimeStamp < 0 || entry.TimeStamp > s_lastDate) == true) m_FileHistories = null;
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
