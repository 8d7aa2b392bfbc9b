using System.Text.RegularExpressions;
using OrvexPlugins.Localization;
using Xunit;

namespace Game.Tests;

/// <summary>What a player would see as a missing or a broken text.</summary>
public partial class ShippedTextsTests
{
    [GeneratedRegex(@"\{\d+[^}]*\}|<[^>]+>")] private static partial Regex Placeholders();

    [GeneratedRegex(@":[^{}|]*\|[^{}]*\}")] private static partial Regex Forms();

    [Fact]
    public void Every_text_exists_in_every_language()
    {
        var faults = new List<string>();
        // Some are looked up by their key alone, so one key has one text in all tables.
        var known = new Dictionary<string, (string Tag, string Line)>();
        foreach (var path in Directory.GetFiles(Path.Combine(AppContext.BaseDirectory, "Content"), "*.csv", SearchOption.AllDirectories))
        {
            if (Path.GetFileName(Path.GetDirectoryName(path)) != "Texts") continue;
            var tag = Path.GetFileNameWithoutExtension(path);
            var text = File.ReadAllText(path);
            if (text.Contains('\r')) faults.Add($"{tag}: has carriage returns");
            if (!text.StartsWith("KEY,EN,ES,RU\n")) faults.Add($"{tag}: begins with another header");

            var keys = new HashSet<string>();
            foreach (var line in text.Split('\n', StringSplitOptions.RemoveEmptyEntries).Skip(1))
            {
                var cells = CSVReader.SplitCsvLine(line);
                var (key, texts) = (cells[0], cells.Skip(1).ToArray());
                if (!keys.Add(key)) faults.Add($"{tag}: {key} stands there twice");
                if (texts.Length != 3 || texts.Any(string.IsNullOrWhiteSpace)) faults.Add($"{tag}: {key} has {texts.Length} texts, or an empty one");
                if (texts.Select(one => string.Join(" ", Placeholders().Matches(one).Select(match => Forms().Replace(match.Value, "}")).Distinct().Order()))
                    .Distinct()
                    .Count() > 1)
                    faults.Add($"{tag}: {key} has other placeholders in another language");
                if (texts.Where((one, language) => Forms().Matches(one).Any(forms => forms.Value.Count(sign => sign == '|') != (language == 2 ? 2 : 1))).Any())
                    faults.Add($"{tag}: {key} lacks a form of a word that goes with a number");
                if (known.TryGetValue(key, out var other) && other.Line != line) faults.Add($"{tag}: {key} has another text in {other.Tag}");
                known[key] = (tag, line);
            }
        }
        Assert.NotEmpty(known);
        Assert.True(faults.Count == 0, string.Join("\n", faults));
    }
}
