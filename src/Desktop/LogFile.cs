using Engine;

namespace Desktop;

/// What happened lately, in a file beside the saved game. Older lines go to a second file, and then away.
internal sealed class LogFile(string folder)
{
    private const long LargestSize = 500_000;

    private readonly string m_path = Path.Combine(folder, "quorvi.log");
    private readonly Lock m_writing = new();

    public void Write(LogLine line)
    {
        lock (m_writing)
            try
            {
                if (new FileInfo(m_path) is { Exists: true, Length: > LargestSize }) File.Move(m_path, Path.Combine(folder, "quorvi.old.log"), true);
                File.AppendAllText(m_path, $"{DateTime.Now:yyyy-MM-dd HH:mm:ss.fff} {line}\n");
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException)
            {
                Console.Error.WriteLine(line);
            }
    }
}
