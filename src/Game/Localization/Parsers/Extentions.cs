namespace OrvexPlugins.Localization;

public static class Extentions
{
    /// By the file's extension; none for one that is no table.
    public static IParser? CreateParserForPath(string path) => Path.GetExtension(path) switch
    {
        ".csv" => new CSVParser(),
        ".json" => new JsonParser(),
        ".xml" => new XMLParser(),
        _ => null,
    };
}
