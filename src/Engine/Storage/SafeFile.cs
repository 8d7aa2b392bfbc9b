using System.Globalization;
using System.Text;

namespace Engine;

/// <summary>Writes a file so that either the old or the new content is there, whatever happens.</summary>
public static class SafeFile
{
    public static void WriteAllText(string path, string text) => WriteAllBytes(path, Encoding.UTF8.GetBytes(text));

    public static void WriteAllBytes(string path, byte[] content)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        var beside = path + ".new";
        try
        {
            // Written through, a failing disk fails here. What a flush is told of it, nobody hears.
            using (var stream = new FileStream(beside, FileMode.Create, FileAccess.Write, FileShare.None, bufferSize: 0, FileOptions.WriteThrough))
            {
                stream.Write(content);
                stream.Flush(flushToDisk: true);
            }
            Replace(path, beside);
        }
        catch
        {
            // On a full disk even the torn rest is in the way.
            File.Delete(beside);
            throw;
        }
    }

    /// <summary>On Windows, a scanner holds what was just written for a moment.</summary>
    private static void Replace(string path, string beside)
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
