using SkiaSharp;

namespace Engine;

/// <summary>How one piece of a text is set.</summary>
internal readonly record struct TextRun(string Text, float Size, int Weight, SKColor Color);

/// <summary>
/// Reads &lt;color=#..>, &lt;b>, &lt;size=..> and &lt;font-weight=..>. A closing mark ends the last one of its own kind,
/// whatever was opened in between, and one that is missing is not missed. What is no mark is text.
/// </summary>
internal static class Markup
{
    public static List<TextRun> Read(string text, float size, int weight, SKColor color)
    {
        var runs = new List<TextRun>(1);
        if (!text.Contains('<'))
        {
            runs.Add(new(text, size, weight, color));
            return runs;
        }
        var open = new List<(string Name, string Value)>();
        var written = 0;
        for (var i = text.IndexOf('<'); i >= 0; i = text.IndexOf('<', i + 1))
        {
            var end = text.IndexOf('>', i);
            if (end < 0) break;
            var mark = text[(i + 1)..end];
            var closes = mark.StartsWith('/');
            var parts = (closes ? mark[1..] : mark).Split('=', 2);
            var name = parts[0].Trim().ToLowerInvariant();
            if (name is not ("color" or "b" or "size" or "font-weight")) continue;
            if (!closes && name != "b" && parts.Length < 2) continue;

            Write(written, i);
            written = end + 1;
            if (!closes) open.Add((name, parts.Length < 2 ? "" : parts[1].Trim().Trim('"', '\'')));
            else if (open.FindLastIndex(other => other.Name == name) is >= 0 and var last) open.RemoveAt(last);
            i = end;
        }
        Write(written, text.Length);
        return runs;

        void Write(int from, int to)
        {
            if (from >= to) return;
            var run = new TextRun(text[from..to], size, weight, color);
            foreach (var (name, value) in open) run = Apply(run, name, value, size);
            runs.Add(run);
        }
    }

    private static TextRun Apply(TextRun run, string name, string value, float size) => name switch
    {
        "b" => run with { Weight = Math.Max(run.Weight, 700) },
        "color" when Colors.TryParse(value, out var color) => run with { Color = color },
        "font-weight" when int.TryParse(value, out var weight) => run with { Weight = Math.Clamp(weight, 100, 900) },
        "size" when value.EndsWith('%') && Number(value[..^1]) is { } share => run with { Size = size * share / 100 },
        "size" when Number(value) is { } units => run with { Size = units },
        _ => run,
    };

    private static float? Number(string text) =>
        float.TryParse(text, System.Globalization.NumberStyles.Float, System.Globalization.CultureInfo.InvariantCulture, out var number)
            && number is > 0 and < 2000 ? number : null;
}
