namespace Driver;

/// <summary>The shipped files, some of them replaced: for what the shipped configuration leaves switched off.</summary>
public sealed class ChangedContent : IDisposable
{
    public string Folder { get; } = Directory.CreateTempSubdirectory("quorvi-content-").FullName;

    public ChangedContent(params (string Name, string Text)[] files)
    {
        GameDriver.Copy(Path.Combine(AppContext.BaseDirectory, "Content"), Folder);
        foreach (var (name, text) in files)
            foreach (var file in Directory.GetFiles(Folder, name, SearchOption.AllDirectories)) File.WriteAllText(file, text);
    }

    public void Dispose() => Directory.Delete(Folder, true);
}
