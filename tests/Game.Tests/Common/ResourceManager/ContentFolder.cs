using ResourceManager;

namespace Game.Tests;

/// <summary>A folder of shipped files that a test writes.</summary>
internal sealed class ContentFolder : IDisposable
{
    private readonly string m_path = Directory.CreateTempSubdirectory("quorvi-content-").FullName;

    public string Path => m_path;
    public ShippedFiles Files => new(m_path);

    public ContentFolder Add(string file, string text = "") => Add(file, System.Text.Encoding.UTF8.GetBytes(text));

    public ContentFolder Add(string file, byte[] bytes)
    {
        var path = System.IO.Path.Combine(m_path, file);
        Directory.CreateDirectory(System.IO.Path.GetDirectoryName(path)!);
        File.WriteAllBytes(path, bytes);
        File.AppendAllText(System.IO.Path.Combine(m_path, ShippedFiles.ListName), file + "\n");
        return this;
    }

    public void Dispose() => Directory.Delete(m_path, true);
}
