namespace ResourceManager;

/// <summary>The files that the features ship in their `Content` folders. The list is made by the build, so that no folder is searched at the start.</summary>
public sealed class ShippedFiles : AssetFiles
{
    public const string ListName = "content.list";

    private readonly string[] m_Files;

    public ShippedFiles() : this(Runtime.Current.Host.ContentFolder) { }

    public ShippedFiles(string folder)
    {
        var list = Path.Combine(folder, ListName);
        m_Files = File.Exists(list) ? [.. from line in File.ReadLines(list) select Path.Combine(folder, line.Replace('\\', '/'))] : [];
        foreach (var file in m_Files)
            if (!IsIn(file, "Texts")) Add(file);
    }

    public static ShippedFiles Current => Runtime.Current.State<ShippedFiles>();

    /// <summary>The paths of all files in the features' `Content/NAME` folders.</summary>
    public IEnumerable<string> In(string name) => from file in m_Files where IsIn(file, name) select file;

    public override Stream Open(string file) => File.OpenRead(file);

    private static bool IsIn(string file, string name) => file.Contains($"/Content/{name}/", StringComparison.Ordinal);
}
