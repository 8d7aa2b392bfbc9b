using Newtonsoft.Json.Linq;
using OrvexPlugins.Localization;
using ResourceManager;

namespace Game.Tests;

/// <summary>The shipped texts and configurations, as files.</summary>
internal static class ShippedContent
{
    private static readonly Lazy<ShippedFiles> s_files = new(() => new ShippedFiles(Path.Combine(AppContext.BaseDirectory, "Content")));

    /// <summary>The key of each text, and its table.</summary>
    public static IEnumerable<(string Table, string Key)> Texts =>
        from file in s_files.Value.In("Texts")
        from line in File.ReadLines(file).Skip(1)
        where line != ""
        select (Path.GetFileNameWithoutExtension(file), CSVReader.SplitCsvLine(line)[0]);

    /// <summary>A text in each language.</summary>
    public static string[] TextsOf(string key) =>
    [
        .. (from file in s_files.Value.In("Texts")
            from line in File.ReadLines(file)
            where line.StartsWith(key + ",", StringComparison.Ordinal)
            select CSVReader.SplitCsvLine(line)).First().Skip(1),
    ];

    public static IEnumerable<(string Name, JToken Content)> Configurations =>
        from file in s_files.Value.All(AssetKind.Text)
        where Path.GetExtension(file) == ".json"
        select (Path.GetFileNameWithoutExtension(file), JToken.Parse(File.ReadAllText(file)));

    /// <summary>The configuration of that name, or none.</summary>
    public static JToken? Configuration(string name) =>
        s_files.Value.Find(AssetKind.Text, name) is { } file ? JToken.Parse(File.ReadAllText(file)) : null;

    /// <summary>All members below, with their values.</summary>
    public static IEnumerable<JProperty> Members(this JToken content) => ((JContainer)content).DescendantsAndSelf().OfType<JProperty>();
}
