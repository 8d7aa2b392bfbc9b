namespace Driver;

/// The shipped files, some of them replaced: for what the shipped configuration leaves switched off.
public sealed class ChangedContent : IDisposable
{
    public string Folder { get; } = Directory.CreateTempSubdirectory("quorvi-content-").FullName;

    public ChangedContent(params (string Name, string Text)[] files)
    {
        var shipped = Path.Combine(AppContext.BaseDirectory, "Content");
        foreach (var file in Directory.EnumerateFiles(shipped, "*", SearchOption.AllDirectories))
        {
            var copy = Path.Combine(Folder, Path.GetRelativePath(shipped, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            var changed = Array.Find(files, changed => changed.Name == Path.GetFileName(file));
            if (changed.Name == null) File.Copy(file, copy);
            else File.WriteAllText(copy, changed.Text);
        }
    }

    public void Dispose() => Directory.Delete(Folder, true);
}
