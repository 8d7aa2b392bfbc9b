namespace ResourceManager;

public enum AssetKind { Other, Text, Pictures, Drawing, Picture, Sound, Font }

/// <summary>Files by kind and address. The address is a file's name without the extension.</summary>
public abstract class AssetFiles
{
    private readonly Dictionary<(AssetKind, string), string> m_ByAddress = [];

    protected void Add(string file)
    {
        var kind = KindOf(file);
        if (kind != AssetKind.Other && !m_ByAddress.TryAdd((kind, Path.GetFileNameWithoutExtension(file)), file))
            Log.Error(this, $"two files have the address {Path.GetFileNameWithoutExtension(file)}: {file}");
    }

    /// <summary>The file of that address, or none.</summary>
    public string? Find(AssetKind kind, string address) => m_ByAddress.GetValueOrDefault((kind, address));

    public IEnumerable<string> All(AssetKind kind) => from entry in m_ByAddress where entry.Key.Item1 == kind select entry.Value;

    public abstract Stream Open(string file);

    public string ReadText(string file)
    {
        using var reader = new StreamReader(Open(file));
        return reader.ReadToEnd();
    }

    public byte[] ReadBytes(string file)
    {
        using var stream = Open(file);
        var bytes = new byte[stream.Length];
        stream.ReadExactly(bytes);
        return bytes;
    }

    private static AssetKind KindOf(string file) => Path.GetExtension(file) switch
    {
        ".json" or ".txt" or ".csv" => AssetKind.Text,
        ".pictures" => AssetKind.Pictures,
        ".svg" => AssetKind.Drawing,
        ".webp" => AssetKind.Picture,
        ".wav" => AssetKind.Sound,
        ".ttf" or ".otf" => AssetKind.Font,
        _ => AssetKind.Other,
    };
}
