using System.Collections;
using Engine;

namespace Desktop;

/// <summary>Keeps a second copy of the program away from the same saved game. The system lifts it when the program ends, however that happens.</summary>
internal sealed class FolderLock : IDisposable
{
    private const double SecondsBetweenLooks = 0.5;

    private FileStream m_file;
    private FolderLock(FileStream file) => m_file = file;

    /// <summary>None while another copy has it. A folder that cannot be written raises an error.</summary>
    public static FolderLock? Take(string folder)
    {
        Directory.CreateDirectory(folder);
        try { return new FolderLock(new FileStream(Path.Combine(folder, "lock"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None)); }
        catch (IOException) when (CanWrite(folder)) { return null; }
    }

    /// <summary>The same, but a copy that is just ending, or a scanner, has a second to let go of it.</summary>
    public static FolderLock? Await(string folder)
    {
        var taken = Take(folder);
        for (var tries = 0; taken == null && tries < 20; tries++)
        {
            Thread.Sleep(50);
            taken = Take(folder);
        }
        return taken;
    }

    /// <summary>Who deletes the folder takes the lock away with it, and the next save brings the folder back.</summary>
    public IEnumerator Keep()
    {
        while (true)
        {
            yield return Wait.RealSeconds(SecondsBetweenLooks);
            try
            {
                if (IsHeld(m_file.Name) || Take(Path.GetDirectoryName(m_file.Name)!) is not { } again) continue;
                m_file.Dispose();
                m_file = again.m_file;
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException) { /* Its drive is away, and may come back. */ }
        }
    }

    public void Dispose() => m_file.Dispose();

    /// <summary>Not so when another folder has taken the place of the first one.</summary>
    private static bool IsHeld(string path)
    {
        try
        {
            new FileStream(path, FileMode.Open, FileAccess.ReadWrite, FileShare.None).Dispose();
            return false;
        }
        catch (IOException e) { return e is not (FileNotFoundException or DirectoryNotFoundException); }
    }

    private static bool CanWrite(string folder)
    {
        var trial = Path.Combine(folder, $"lock.{Environment.ProcessId}");
        File.WriteAllText(trial, "");
        File.Delete(trial);
        return true;
    }
}
