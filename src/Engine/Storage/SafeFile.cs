using System.Globalization;
using System.Text;

namespace Engine;

/// <summary>Opens a file with patience, and writes it so that either the old or the new content is there, whatever happens.</summary>
public static class SafeFile
{
    private const int MaxTries = 5;
    private static readonly TimeSpan s_pauseBetweenTries = TimeSpan.FromSeconds(0.4);

    /// <summary>
    /// None when there is no such file. One that cannot be read now, as while a virus scanner holds it, is tried again for two seconds. Then this throws:
    /// the game must not start without its files. One that the disk itself has lost can never be read again: it is renamed, and counts as missing.
    /// While the stream is open, no other program can take the file away.
    /// </summary>
    public static FileStream? Open(string path)
    {
        for (var tries = 1; ; tries++)
        {
            FileStream? content = null;
            try
            {
                content = File.OpenRead(path);
                content.CopyTo(Stream.Null);
                content.Position = 0;
                return content;
            }
            catch (Exception e) when (e is FileNotFoundException or DirectoryNotFoundException) { return null; }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException)
            {
                content?.Dispose();
                if (tries < MaxTries)
                {
                    Thread.Sleep(s_pauseBetweenTries);
                    continue;
                }
                if (!IsLostByDisk(e)) throw;
                Log.Exception(null, e, path);
                File.Move(path, path + ".unreadable", overwrite: true);
                return null;
            }
        }
    }

    /// <summary>EIO; on Windows a wrong checksum, an error of the device, a corrupt file.</summary>
    private static bool IsLostByDisk(Exception e) =>
        OperatingSystem.IsWindows() ? (e.HResult & 0xFFFF) is 23 or 1117 or 1392 : e.HResult == 5;

    public static void WriteAllText(string path, string text) => WriteAllBytes(path, Encoding.UTF8.GetBytes(text));

    public static void WriteAllBytes(string path, byte[] content)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        var beside = path + ".new";
        try
        {
            // With WriteThrough, Write throws on a failing disk. Flush alone would not: .NET ignores its errors.
            using (var stream = new FileStream(beside, FileMode.Create, FileAccess.Write, FileShare.None, bufferSize: 0, FileOptions.WriteThrough))
            {
                stream.Write(content);
                stream.Flush(flushToDisk: true);
            }
            Replace(path, beside);
        }
        catch
        {
            // On a full disk, what was written so far would only take up room.
            File.Delete(beside);
            throw;
        }
    }

    /// <summary>On Windows, a scanner holds what was just written for a moment.</summary>
    public static void Replace(string path, string beside)
    {
        for (var tries = 1; ; tries++)
            try
            {
                File.Move(beside, path, overwrite: true);
                return;
            }
            catch (Exception e) when (OperatingSystem.IsWindows() && tries < 10 && e is IOException or UnauthorizedAccessException) { Thread.Sleep(50); }
    }

    /// <summary>Keeps one copy of a damaged file, for someone who can mend it, before it is written over. Without a copy it must stay.</summary>
    public static void SetAside(string path)
    {
        if (!File.Exists(path)) return;
        var date = File.GetLastWriteTimeUtc(path).ToString("yyyyMMdd-HHmmss", CultureInfo.InvariantCulture);
        File.Copy(path, $"{path}.damaged-{date}", overwrite: true);
    }
}
