using System.Text;

namespace OrvexPlugins.Localization;

/// <summary>Fills the gaps of one table from another, and marks the rows that only one of them has.</summary>
public sealed class CSVMerge(TextAsset csv0, TextAsset csv1)
{
    public string Merge()
    {
        var (own, other) = (ReadRows(csv0.Text), ReadRows(csv1.Text));
        var merged = new StringBuilder();
        foreach (var (number, key) in other.Keys.Index()) Log.Info(null, $"({number}):\t[{key}]");
        foreach (var (key, row) in own)
        {
            if (other.TryGetValue(key, out var filler))
            {
                for (var i = 0; i < row.Count; i++)
                    if (row[i] == "" && i < filler.Count) row[i] = filler[i];
                while (row.Count < filler.Count) row.Add("");
            }
            else Log.Error(null, $"second csv doesn't contains key [{key}]!");
            Append(row, filler == null ? "<ur0>" : "");
        }
        foreach (var (number, (key, row)) in other.Where(row => !own.ContainsKey(row.Key)).Index())
        {
            Log.Info(null, $"unique key i[{number}]:\t{key}");
            Append(row, "<ur1>");
        }
        return merged.ToString();

        void Append(List<string> row, string mark) =>
            merged.Append(mark).AppendJoin(',', row.Select(cell => cell.Contains(',') ? $"\"{cell}\"" : cell)).Append('\n');
    }

    private static OrderedDictionary<string, List<string>> ReadRows(string text)
    {
        var rows = new OrderedDictionary<string, List<string>>();
        foreach (var (number, line) in text.Split('\n').Index())
        {
            var row = CSVReader.SplitCsvLine(line);
            if (row.Count > 0 && row[0] != "") rows[row[0]] = row;
            else Log.Error(null, $"key on line [{number}] is null or empty!");
        }
        // Each row is as wide as its table.
        var width = rows.Values.Select(row => row.Count).DefaultIfEmpty().Max();
        foreach (var row in rows.Values) row.AddRange(Enumerable.Repeat("", width - row.Count));
        return rows;
    }
}
