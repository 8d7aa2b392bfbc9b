using System.Globalization;

namespace Common.Logging;

/// <summary>The log's lines as developers read them inside the game. Warnings are left out.</summary>
public sealed class LogContainer(IHost host)
{
    private const string DateFormat = "dd-MM-yyyy hh:mm:ss";

    private readonly List<string> m_Lines = [];

    public void AddLog(string log, string? stackTrace, LogKind logType)
    {
        if (logType == LogKind.Warning) return;
        var time = host.UtcNow.ToString(DateFormat, CultureInfo.InvariantCulture);
        var kind = logType == LogKind.Info ? "Log" : $"{logType}";
        m_Lines.Add(logType == LogKind.Exception ? $"[{time}] [{kind}] {log} {stackTrace}\r\n" : $"[{time}] [{kind}] {log}\r\n");
    }

    /// <summary>The oldest line alone.</summary>
    public void DeleteLog()
    {
        if (m_Lines.Count > 0) m_Lines.RemoveAt(0);
    }

    public IReadOnlyList<string> GetLog() => m_Lines;
}
