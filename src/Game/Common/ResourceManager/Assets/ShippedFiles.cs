
namespace ResourceManager;

/// The files that the features ship in their `Content` folders. The list is made by the build, so that no folder is searched at the start.
public sealed class ShippedFiles
{
    public const string ListName = "content.list";

    private readonly string m_Folder;
    private readonly Dictionary<(AssetKind, string), string> m_ByAddress = [];
    private readonly string[] m_Files;

    public ShippedFiles() : this(Runtime.Current.Host.ContentFolder) { }

    public ShippedFiles(string folder)
    {
        m_Folder = folder;
        var list = Path.Combine(folder, ListName);
        m_Files = File.Exists(list) ? File.ReadAllText(list).Replace('\\', '/').Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries) : [];
        foreach (var file in m_Files)
        {
            var kind = KindOf(file);
            if (kind == AssetKind.Other || IsIn(file, "Texts")) continue;
            if (!m_ByAddress.TryAdd((kind, Path.GetFileNameWithoutExtension(file)), file))
                Log.Error(this, $"two files have the address {Path.GetFileNameWithoutExtension(file)}: {file}");
        }
    }

    public static ShippedFiles Current => Runtime.Current.State<ShippedFiles>();

    /// The path of the file with that address, its name without the extension; none when nothing of that kind is shipped.
    public string? Find(AssetKind kind, string address) =>
        m_ByAddress.TryGetValue((kind, address), out var file) ? Path.Combine(m_Folder, file) : null;

    /// The paths of all files of that kind.
    public IEnumerable<string> All(AssetKind kind) =>
        from file in m_Files where KindOf(file) == kind select Path.Combine(m_Folder, file);

    /// The paths of all files in the features' `Content/NAME` folders.
    public IEnumerable<string> In(string name) =>
        from file in m_Files where IsIn(file, name) select Path.Combine(m_Folder, file);

    private static bool IsIn(string file, string name) => file.Contains($"/Content/{name}/", StringComparison.Ordinal);

    private static AssetKind KindOf(string file) => Path.GetExtension(file) switch
    {
        ".json" or ".txt" or ".csv" => AssetKind.Text,
        ".pictures" => AssetKind.Pictures,
        ".svg" => AssetKind.Drawing,
        ".wav" => AssetKind.Sound,
        _ => AssetKind.Other,
    };
}

public enum AssetKind { Other, Text, Pictures, Drawing, Sound }
