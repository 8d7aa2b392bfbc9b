using System.Globalization;
using Engine;

namespace Desktop;

/// <summary>The latest log in a file beside the saved game. Older lines go to a second file, and then away.</summary>
internal sealed class LogFile(string folder) : IDisposable
{
    private const long LargestSize = 500_000;

    private readonly string m_path = Path.Combine(folder, "quorvi.log");
    private readonly Lock m_writing = new();
    private StreamWriter? m_file;

    public void Write(LogLine line)
    {
        lock (m_writing)
            try
            {
                m_file ??= Open();
                // Whatever the player's calendar is.
                m_file.Write(string.Create(CultureInfo.InvariantCulture, $"{DateTime.Now:yyyy-MM-dd HH:mm:ss.fff} {line}\n"));
                if (m_file.BaseStream.Length <= LargestSize) return;
                Dispose();
                File.Move(m_path, Path.Combine(folder, "quorvi.old.log"), true);
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException)
            {
                // That may go to a file on the same full disk.
                try { Console.Error.WriteLine(line); }
                catch (IOException) { }
            }
    }

    public void Dispose()
    {
        lock (m_writing)
        {
            try { m_file?.Dispose(); }
            // On a full disk the last lines find no place now either.
            catch (IOException) { }
            m_file = null;
        }
    }

    /// <summary>Each line is there at once, whatever happens next, and may be read meanwhile.</summary>
    private StreamWriter Open() =>
        new(new FileStream(m_path, FileMode.Append, FileAccess.Write, FileShare.ReadWrite | FileShare.Delete)) { AutoFlush = true };
}
