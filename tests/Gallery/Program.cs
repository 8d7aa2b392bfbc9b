using Gallery;
using SkiaSharp;

// Plays to each screen, writes a picture of it, and lists what is wrong to the eye.
var width = 576;
if (args is ["--width", var pixels, ..]) (width, args) = (int.Parse(pixels, System.Globalization.CultureInfo.InvariantCulture), args[2..]);
if (args.Length == 0)
{
    Console.WriteLine("dotnet run --project tests/Gallery -- [--width 576] OUT [name …]\n" + string.Join("\n", Shots.All.Select(shot => "  " + shot.Name)));
    return 1;
}

var folder = Directory.CreateDirectory(args[0]);
var wanted = args.Skip(1).ToArray();
if (wanted.FirstOrDefault(name => Shots.All.All(shot => !Matches(shot, name))) is { } unknown)
{
    Console.WriteLine($"no picture has a name that begins with {unknown}");
    return 1;
}
var faults = 0;
foreach (var shot in Shots.All.Where(shot => wanted.Length == 0 || wanted.Any(name => Matches(shot, name))))
    foreach (var language in shot.Languages)
    {
        var name = language == "en" ? shot.Name : $"{shot.Name}.{language}";
        var found = new List<string>();
        // One that cannot be reached any more keeps no other from being taken.
        try { Take(shot, language, Path.Combine(folder.FullName, name + ".png"), found); }
        catch (Exception e) { found.Add($"no picture: {e.Message}"); }
        faults += found.Count;
        Console.WriteLine($"{name}{(found.Count == 0 ? "" : ":")}");
        foreach (var fault in found) Console.WriteLine($"  {fault}");
    }
Console.WriteLine($"{faults} things to look at");
return 0;

// The picture of that name, or all whose names begin so.
static bool Matches(Shot shot, string name) => shot.Name == name
    || shot.Name.StartsWith(name + "-", StringComparison.Ordinal) && Shots.All.All(other => other.Name != name);

void Take(Shot shot, string language, string path, List<string> found)
{
    using var scene = shot.Open(language);
    using (var picture = scene.Game.Renderer.Picture(width))
    using (var file = File.Create(path))
        picture.Encode(file, SKEncodedImageFormat.Png, 100);
    found.AddRange(EyeCheck.Faults(scene.Game).Concat(scene.Errors));
}
