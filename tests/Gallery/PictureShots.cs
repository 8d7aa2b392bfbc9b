using App.Core.Items;
using Common.AssetBundleService;
using Engine;
using ResourceManager;

namespace Gallery;

/// <summary>A sheet of each group of pictures, as the game shows them: what is drawn stands on its stage.</summary>
public static class PictureShots
{
    private static readonly string s_content = Path.Combine(AppContext.BaseDirectory, "Content");

    public static IEnumerable<Shot> All { get; } =
    [
        .. from file in Files(".pictures")
            select Sheet(NameOf(file), () => AssetCatalog.Current.Load<SpriteAtlas>(Path.GetFileNameWithoutExtension(file))!.Sprites),
        .. from file in Directory.EnumerateFiles(Path.Combine(s_content, "Bundles"), "items_*").Order()
           select Sheet(Path.GetFileName(file), () => Bundled(Path.GetFileName(file))),
        Shot.Of("sites", Sites),
        // Those that are shown as they are.
        .. from folder in Files(".svg").GroupBy(file => file[..file.IndexOf("Content/", StringComparison.Ordinal)])
           select Sheet($"drawings-{NameOf(folder.Key.TrimEnd('/'))}", () => folder.Select(file => AssetCatalog.Picture(NameOf(file))!)),
    ];

    private static IEnumerable<Sprite> Bundled(string name)
    {
        var file = Path.Combine(s_content, "Bundles", name);
        return new AssetBundle(file, File.ReadAllBytes(file)).LoadAsset<SpriteAtlas>($"atlas_{name}")!.Sprites;
    }

    /// <summary>The two pictures of each cultural site, as high as in its window.</summary>
    private static Node Sites()
    {
        const float width = 320, height = 500;
        var grid = new Node("Sites").Fills(Look.Margin, 90, Look.Margin);
        grid.Attach(new Grid { Columns = 4, CellSize = new(width, height), Spacing = new(18) });
        foreach (var picture in Bundled("items_collections_cultural_sites"))
            grid.Add(new Node(picture.Name)).Attach(new Image { Sprite = picture.AsWholePlace(height) });
        return grid;
    }

    private static IEnumerable<string> Files(string extension) =>
        File.ReadLines(Path.Combine(s_content, ShippedFiles.ListName))
            .Select(line => line.Replace('\\', '/'))
            .Where(line => line.EndsWith(extension, StringComparison.Ordinal))
            .Order();

    private static string NameOf(string file) => Path.GetFileNameWithoutExtension(file).Replace("atlas_", "");

    private static Shot Sheet(string name, Func<IEnumerable<Sprite>> load) => Shot.Of($"pictures-{name}", () =>
    {
        var pictures = load().ToList();
        var columns = pictures.Count switch { <= 28 => 4, <= 60 => 6, <= 110 => 8, _ => 12 };
        var side = (1440 - 2 * Look.Margin + 20) / columns - 20;
        var grid = new Node("Pictures").Fills(Look.Margin, 40, Look.Margin);
        grid.Attach(new Grid { Columns = columns, CellSize = new(side, side + 50), Spacing = new(20, 10) });
        foreach (var picture in pictures)
        {
            var shown = picture is DrawingSprite drawing ? new StageSprite(drawing, drawing.Light) : picture;
            var cell = grid.Add(new Node(picture.Name)).Holding(Kit.Picture(shown, side).AtTop(side));
            // Among very many there is no room for names.
            var caption = picture.Name.Replace($"icon_{name}_", "");
            if (columns <= 8)
                cell.Add(Kit.Text(new TextStyle(Math.Min(24, 1.6f * side / caption.Length), Weight.SemiBold, Look.Dim), caption, TextAlign.Center)
                    .AtBottom(44));
        }
        return grid;
    });
}
