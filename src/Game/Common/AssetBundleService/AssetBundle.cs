using System.IO.Compression;

namespace Common.AssetBundleService;

/// <summary>A pack of assets in one file: a ZIP archive of the same files that features ship.</summary>
public sealed class AssetBundle
{
    private static readonly AssetCatalog s_nothing = new(new TemplateList().All, new BundleFiles());
    private AssetCatalog m_Assets;

    /// <summary>Throws `InvalidDataException` when the archive is damaged, in whatever way.</summary>
    public AssetBundle(string name, byte[] archive)
    {
        Name = name;
        try { m_Assets = new AssetCatalog(new TemplateList().All, new BundleFiles(archive)); }
        catch (Exception e) when (e is not InvalidDataException) { throw new InvalidDataException($"{name} is damaged: {e.Message}", e); }
    }

    public string Name { get; }

    /// <summary>Finds an asset by its name, with or without the folder that it has in the project.</summary>
    public T? LoadAsset<T>(string name) where T : class => m_Assets.Load<T>(name[(name.LastIndexOf('/') + 1)..]);

    /// <summary>Pictures that views still show stay alive with the views.</summary>
    public void Unload() => m_Assets = s_nothing;

    private sealed class BundleFiles : AssetFiles
    {
        /// <summary>A ZIP archive packs about a thousand bytes into one at best: a file that claims to be larger is damaged.</summary>
        private const long MostFromOneByte = 1032;

        private readonly Dictionary<string, byte[]> m_Files = [];

        public BundleFiles() { }

        public BundleFiles(byte[] archive)
        {
            using var zip = new ZipArchive(new MemoryStream(archive));
            foreach (var entry in zip.Entries)
            {
                if (entry.Length > archive.Length * MostFromOneByte) throw new InvalidDataException($"{entry.FullName} is damaged");
                var content = new byte[entry.Length];
                using (var stream = entry.Open()) stream.ReadExactly(content);
                if (ZipChecksum.Of(content) != entry.Crc32) throw new InvalidDataException($"{entry.FullName} is damaged");
                m_Files[entry.FullName] = content;
                Add(entry.FullName);
            }
        }

        public override Stream Open(string file) => new MemoryStream(m_Files[file], writable: false);
    }
}
