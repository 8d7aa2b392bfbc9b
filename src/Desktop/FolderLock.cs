namespace Desktop;

/// <summary>Keeps a second copy of the program away from the same saved game. The system lifts it when the program ends, however that happens.</summary>
internal sealed class FolderLock : IDisposable
{
    private readonly FileStream m_file;
    private FolderLock(FileStream file) => m_file = file;

    /// <summary>None while another copy has it. A folder that cannot be written raises an error.</summary>
    public static FolderLock? Take(string folder)
    {
        Directory.CreateDirectory(folder);
        try { return new FolderLock(new FileStream(Path.Combine(folder, "lock"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None)); }
        catch (IOException) when (CanWrite(folder)) { return null; }
    }

    public void Dispose() => m_file.Dispose();

    private static bool CanWrite(string folder)
    {
        var trial = Path.Combine(folder, "lock.trial");
        File.WriteAllText(trial, "");
        File.Delete(trial);
        return true;
    }
}
