namespace OrvexPlugins.Localization;

public static class Extentions
{
    /// <summary>The parser for a file's extension; none for one that is no table.</summary>
    public static IParser? CreateParserForPath(string path) => Path.GetExtension(path) switch
    {
        ".csv" => new CSVParser(),
        ".json" => new JsonParser(),
        ".xml" => new XMLParser(),
        _ => null,
    };

    /// <summary>The receiver for a text's news: `text.OnTextUpdated += GetSetTextMethod(field)`.</summary>
    public static Action<string> GetSetTextMethod(Text field) => text => field.Content = text;
}
