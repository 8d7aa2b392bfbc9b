// Makes a bundle of every folder that stands in a folder named "Bundles", and the two manifests that list them.
// Usage: Bundler SOURCE OUT
using System.IO.Compression;
using System.Security.Cryptography;
using System.Text.Json;

var (source, target) = (args[0], args[1]);
// Everything under OUT goes, so that no bundle of a removed folder stays behind.
if (Directory.Exists(target)) Directory.Delete(target, true);
Directory.CreateDirectory(target);

// Folders are sorted by name because the file system promises no order, and the order goes into
// the version of the set. ToArray runs MakeBundle once for each folder: a second pass over a lazy
// sequence would try to create the same files again and fail.
var bundles = Directory.EnumerateDirectories(source, "Bundles", SearchOption.AllDirectories)
    .Where(folder => !Path.GetRelativePath(source, folder).StartsWith("bin") && !Path.GetRelativePath(source, folder).StartsWith("obj"))
    .SelectMany(Directory.GetDirectories)
    .OrderBy(Path.GetFileName, StringComparer.Ordinal)
    .Select(folder => (Name: Path.GetFileName(folder), Hash: MakeBundle(folder)))
    .ToArray();
// The hashes, in their sorted order, give one version for the whole set, cut to 8 hex digits.
var set = Convert.ToHexStringLower(SHA256.HashData(JsonSerializer.SerializeToUtf8Bytes(bundles.Select(x => x.Hash))))[..8];

Write("VersionManifest.json", new Dictionary<string, object>
{
    ["bundle_version"] = set,
    ["assets"] = bundles.Select(x => new Dictionary<string, string>
    {
        ["bundle-name"] = x.Name,
        ["version"] = set,
        ["hash"] = x.Hash,
        ["download-type"] = "streaming",
    }),
});
Write("BundleManifest.json", new Dictionary<string, object>
{
    ["all"] = bundles.Select(x => new Dictionary<string, string>
    {
        ["name"] = x.Name,
        ["file"] = $"/bundles/{x.Name}",
        ["manifest"] = "",
        ["AssetFileHash"] = x.Hash,
    }),
});

string MakeBundle(string folder)
{
    var path = Path.Combine(target, Path.GetFileName(folder));
    // Closing the archive writes its directory, so this block has to end before the file is read
    // back for its hash. Create refuses a file that exists: two folders of the same name stop the
    // run.
    using (var zip = ZipFile.Open(path, ZipArchiveMode.Create))
        foreach (var file in Directory.GetFiles(folder, "*", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
        {
            var entry = zip.CreateEntry(Path.GetRelativePath(folder, file).Replace('\\', '/'));
            // The same files give the same bundle, whenever they were written.
            entry.LastWriteTime = new DateTimeOffset(2000, 1, 1, 0, 0, 0, TimeSpan.Zero);
            // Only one entry may be open at a time, and its time can't be set once it has been
            // opened.
            using var content = entry.Open();
            content.Write(File.ReadAllBytes(file));
        }
    return Convert.ToHexStringLower(SHA256.HashData(File.ReadAllBytes(path)))[..32];
}

void Write(string name, object manifest) =>
    File.WriteAllText(Path.Combine(target, name), JsonSerializer.Serialize(manifest, new JsonSerializerOptions { WriteIndented = true }));
