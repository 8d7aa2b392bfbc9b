namespace Common.NqCsvParser;

/// <summary>Reads tables of comma-separated values.</summary>
public static class CSVMaster
{
    public static ParsingProcess Parsing() => new();

    public static CSVTable ParseCSV(string csv) => Parsing().SetCSV(csv).ParseTable();
    public static CSVTable ParseCSV(string csv, TableLayout layout) => Parsing().SetCSV(csv).SetCurrentLayout(layout).ParseTable();
    public static CSVTable ParseCSV(string csv, SkipInfo skip) => Parsing().SetCSV(csv).SetSkip(skip).ParseTable();
    public static CSVTable ParseCSV(string csv, TableLayout layout, SkipInfo skip) => Parsing().SetCSV(csv).SetCurrentLayout(layout).SetSkip(skip).ParseTable();
    public static List<CSVTable> ParseMultiCSV(string csv) => Parsing().SetCSV(csv).ParseMultiTable();

    public static Dictionary<string, string?> ParseLocalization(string csv, string keyCol, string localeCol) =>
        ParseLocalization(csv, keyCol, localeCol, TableLayout.WithColumnNames);

    /// <summary>Keys in lower case; of keys that are the same then, the first counts.</summary>
    public static Dictionary<string, string?> ParseLocalization(string csv, string keyCol, string localeCol, TableLayout layout)
    {
        var texts = new Dictionary<string, string?>();
        foreach (var row in ParseCSV(csv, layout, SkipInfo.NoRegionsOrEmpty()).Rows)
        {
            var key = row.GetValue(keyCol);
            if (string.IsNullOrEmpty(key)) continue;
            if (!texts.TryAdd(key.ToLowerInvariant(), row.GetValue(localeCol))) Log.Info(null, $"Localization contains key {key}");
        }
        return texts;
    }
}
