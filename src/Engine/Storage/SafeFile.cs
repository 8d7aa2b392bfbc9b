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
            using var stream = new FileStream(beside, FileMode.Create, FileAccess.Write);
            stream.Write(content);
            stream.Flush(flushToDisk: true);
        }
        catch
        {
            // On a full disk even the torn rest is in the way.
            File.Delete(beside);
            throw;
        }
        File.Move(beside, path, overwrite: true);
    }

    /// <summary>Keeps one copy of a damaged file, for someone who can mend it, before it is written over. Without a copy it must stay.</summary>
    public static void SetAside(string path)
    {
        if (File.Exists(path)) File.Copy(path, $"{path}.damaged-{File.GetLastWriteTimeUtc(path):yyyyMMdd-HHmmss}", overwrite: true);
    }
}
