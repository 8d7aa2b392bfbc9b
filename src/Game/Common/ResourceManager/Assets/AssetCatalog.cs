using SkiaSharp;

namespace ResourceManager;

/// <summary>Makes assets of templates and files, by their addresses.</summary>
public sealed class AssetCatalog(IReadOnlyDictionary<string, Template> templates, AssetFiles files)
{
    private readonly Dictionary<string, SpriteAtlas> m_Atlases = [];
    private Dictionary<string, Sprite>? m_Pictures;

    public AssetCatalog() : this(TemplateList.OfTheGame.All, ShippedFiles.Current) { }

    public static AssetCatalog Current => Runtime.Current.State<AssetCatalog>();

    /// <summary>A picture for a view that brings its own.</summary>
    public static Sprite? Picture(string address) => Current.Load<Sprite>(address);

    /// <summary>The asset of that address, or none; what cannot be read is logged and counts as missing.</summary>
    public T? Load<T>(string address) where T : class
    {
        try { return Load(address, typeof(T)) as T; }
        catch (Exception e)
        {
            Log.Exception(this, e, address);
            return null;
        }
    }

    private object? Load(string address, Type type)
    {
        if (type == typeof(Template)) return templates.GetValueOrDefault(address);
        if (type == typeof(TextAsset))
            return files.Find(AssetKind.Text, address) is { } text ? new TextAsset(files.ReadText(text)) : null;
        if (type == typeof(Sprite))
            return files.Find(AssetKind.Picture, address) is { } picture
                ? new BitmapSprite(address, () => files.Open(picture))
                : Pictures.GetValueOrDefault(address);
        if (type == typeof(SpriteAtlas)) return Atlas(address);
        if (type == typeof(Sound))
            return files.Find(AssetKind.Sound, address) is { } sound ? WaveFile.Read(address, files.ReadBytes(sound)) : null;
        if (type == typeof(SKTypeface))
            return files.Find(AssetKind.Font, address) is { } font ? SKTypeface.FromStream(files.Open(font)) : null;
        throw new ArgumentException($"there are no assets of type {type.Name}");
    }

    private SpriteAtlas? Atlas(string address)
    {
        if (m_Atlases.TryGetValue(address, out var known)) return known;
        if (files.Find(AssetKind.Pictures, address) is not { } file) return null;
        return m_Atlases[address] = new SpriteAtlas(PictureFile.Read(files, file));
    }

    /// <summary>A single picture may stand in any file, so the first one that is asked for reads them all.</summary>
    private Dictionary<string, Sprite> Pictures
    {
        get
        {
            if (m_Pictures != null) return m_Pictures;
            m_Pictures = [];
            foreach (var file in files.All(AssetKind.Pictures))
                foreach (var sprite in PictureFile.Read(files, file))
                    if (!m_Pictures.TryAdd(sprite.Name, sprite)) Log.Error(this, $"two pictures have the address {sprite.Name}");
            // A line may say how the drawing of its own name looks.
            foreach (var file in files.All(AssetKind.Drawing))
                m_Pictures.TryAdd(
                    Path.GetFileNameWithoutExtension(file),
                    new DrawingSprite(Path.GetFileNameWithoutExtension(file), new DrawingRecipe(file), () => files.ReadText(file)));
            return m_Pictures;
        }
    }
}
