namespace OrvexPlugins.Localization;

/// <summary>Reads comma-separated texts. Every text gives a grid; odd quoting is taken as it stands.</summary>
public static class CSVReader
{
    public static string?[,] SplitCsvGrid(string text)
    {
        var lines = text.Split('\n').Select(SplitCsvLine).ToArray();
        var grid = new string?[lines.Max(line => line.Count) + 1, lines.Length + 1];
        for (var y = 0; y < lines.Length; y++)
            for (var x = 0; x < lines[y].Count; x++)
                grid[x, y] = lines[y][x].Replace("\"\"", "\"").Replace("\\n", "\n");
        return grid;
    }

    public static List<string> SplitCsvLine(string line)
    {
        var fields = new List<string>();
        for (var at = 0; at < line.Length;)
        {
            int end;
            if (line[at] is ',' or '\r' or '\n')
            {
                fields.Add("");
                at++;
                continue;
            }
            if (line[at] == '"' && (end = FindClosingQuote(line, at)) > 0)
            {
                fields.Add(line[(at + 1)..end]);
                at = end + 1;
            }
            else
            {
                end = line.AsSpan(at).IndexOfAny(",\r\n");
                end = end < 0 ? line.Length : at + end;
                fields.Add(line[at..end]);
                at = end;
            }
            if (at < line.Length && line[at] == ',') at++;
        }
        return fields;
    }

    /// <summary>The end of the quoted text, or -1 when it is empty or never closed. Doubled quotes belong to the text.</summary>
    private static int FindClosingQuote(string line, int opening)
    {
        var half = -1;
        for (var at = opening + 1; at < line.Length; at++)
        {
            if (line[at] != '"') continue;
            var isDoubled = at + 1 < line.Length && line[at + 1] == '"';
            if (!isDoubled) return at > opening + 1 ? at : -1;
            if (at > opening + 1) half = at;
            at++;
        }
        // Nothing closes the text but the first half of a doubled quote.
        return half;
    }
}
