using SkiaSharp;

namespace ResourceManager;

/// Reads `.pictures` files: one picture a line, its name, its icon and its colours. With one colour the icon stands alone,
/// with two it is white on a tile of these, with three the last is the icon's. Lines that begin with "#" are comments.
internal static class PictureFile
{
    public static IEnumerable<Sprite> Read(string file, string text)
    {
        foreach (var line in text.Split('\n'))
        {
            var words = line.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
            if (words.Length == 0 || words[0].StartsWith('#')) continue;
            if (ReadPicture(words) is { } picture) yield return picture;
            else Log.Error(nameof(PictureFile), $"cannot read \"{line}\" in {Path.GetFileName(file)}");
        }
    }

    private static IconSprite? ReadPicture(string[] words)
    {
        if (words.Length is < 3 or > 5 || !IconSprite.IsIcon(words[1])) return null;
        var colors = new SKColor[words.Length - 2];
        for (var i = 0; i < colors.Length; i++)
            if (!SKColor.TryParse(words[i + 2], out colors[i])) return null;
        return new IconSprite(words[0], colors switch
        {
            [var ink] => new PictureRecipe(words[1], ink),
            [var from, var to] => new PictureRecipe(words[1], SKColors.White, new Fill(from, to)),
            _ => new PictureRecipe(words[1], colors[2], new Fill(colors[0], colors[1])),
        });
    }
}
