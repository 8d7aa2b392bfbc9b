using Newtonsoft.Json;

namespace OrvexPlugins.Localization;

/// <summary>Tables as a JSON array: one object a row, with a member for every `LanguageISO` code. The first object is the header.</summary>
public static class JsonReader
{
    private static readonly string[] s_codes = Enum.GetNames<LanguageISO>();

    /// <summary>A row that lacks a member throws.</summary>
    public static string?[,] GetTable(string json)
    {
        var rows = JsonConvert.DeserializeObject<List<Dictionary<string, string?>>>(json) ?? [];
        var grid = new string?[s_codes.Length, rows.Count];
        for (var y = 0; y < rows.Count; y++)
            for (var x = 0; x < s_codes.Length; x++)
                grid[x, y] = rows[y][s_codes[x]];
        return grid;
    }

    public static string CreateJson(string?[,] grid) => JsonConvert.SerializeObject(
        Enumerable.Range(0, grid.GetLength(1))
            .Select(y => Enumerable.Range(0, Math.Min(grid.GetLength(0), s_codes.Length)).ToDictionary(x => s_codes[x], x => grid[x, y])),
        Formatting.Indented);
}

public sealed class JsonArgs : IParserArgs;

public sealed class JsonParser : Parser
{
    public override Type ParserArgsType => typeof(JsonArgs);
    public override string?[,] Parse(string text, IParserArgs? args) => JsonReader.GetTable(text);
}
