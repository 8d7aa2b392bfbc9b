using SkiaSharp;

namespace ResourceManager;

/// <summary>Reads `.pictures` files: one picture a line, its name, its icon or its drawing, and its colours. Lines that begin with "#" are comments.</summary>
internal static class PictureFile
{
    public static IEnumerable<Sprite> Read(AssetFiles files, string file)
    {
        foreach (var line in files.ReadText(file).Split('\n'))
        {
            var words = line.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
            if (words.Length == 0 || words[0].StartsWith('#')) continue;
            if (ReadPicture(files, words) is { } picture) yield return picture;
            else Log.Error(nameof(PictureFile), $"cannot read \"{line}\" in {Path.GetFileName(file)}");
        }
    }

    private static Sprite? ReadPicture(AssetFiles files, string[] words)
    {
        if (words.Length is < 2 or > 5) return null;
        var colors = new SKColor[words.Length - 2];
        for (var i = 0; i < colors.Length; i++)
            if (!SKColor.TryParse(words[i + 2], out colors[i])) return null;
        if (IconSprite.IsIcon(words[1])) return Icon(words[0], words[1], colors);
        return files.Find(AssetKind.Drawing, words[1]) is { } drawing && colors.Length <= 2 ? Drawing(files, words[0], drawing, colors) : null;
    }

    /// <summary>An icon: with one colour it stands alone, with two it is white on a tile of these, with three the last is the icon's.</summary>
    private static IconSprite? Icon(string name, string icon, SKColor[] colors) => colors switch
    {
        [var ink] => new IconSprite(name, new PictureRecipe(icon, ink)),
        [var from, var to] => new IconSprite(name, new PictureRecipe(icon, SKColors.White, new Fill(from, to))),
        [var from, var to, var ink] => new IconSprite(name, new PictureRecipe(icon, ink, new Fill(from, to))),
        _ => null,
    };

    /// <summary>The picture's main and second colour; without them it has those of its file.</summary>
    private static DrawingSprite Drawing(AssetFiles files, string name, string drawing, SKColor[] colors)
    {
        SKColor? Color(int place) => place < colors.Length ? colors[place] : null;
        return new DrawingSprite(name, new DrawingRecipe(drawing) { Main = Color(0), Second = Color(1) }, () => files.ReadText(drawing));
    }
}
