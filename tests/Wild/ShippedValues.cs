using System.Collections.Concurrent;
using Driver;
using Newtonsoft.Json.Linq;

namespace Wild;

/// <summary>Takes shipped files away and spoils the lists in them, one at a time: the game must start with what is left.</summary>
internal static class ShippedValues
{
    /// <summary>File of the clicker's levels: without them there is nothing to play, and the player is told.</summary>
    private const string Heart = "ClickerConfig.json";
    private static readonly string[] s_toldOfFiles = ["Serialization >>>", "FileNotFoundException", "Exception: ["];

    /// <summary>`Apply` answers the new text of the file, or none for no file.</summary>
    private sealed record Change(string File, string What, Func<string, string?> Apply);

    /// <summary>Tries the files whose names begin so, or all of them. Answers how many findings there are.</summary>
    public static int Spoil(string[] names)
    {
        var content = Path.Combine(AppContext.BaseDirectory, "Content");
        var changes = Directory.GetFiles(content, "*.*", SearchOption.AllDirectories)
            .Where(file => file.EndsWith(".json", StringComparison.Ordinal) || file.EndsWith(".csv", StringComparison.Ordinal))
            .Where(file => names.Length == 0 || names.Any(name => Path.GetFileName(file).StartsWith(name, StringComparison.Ordinal)))
            .SelectMany(file => ChangesOf(Path.GetRelativePath(content, file), File.ReadAllText(file)))
            .Where(change => !change.File.EndsWith(Heart, StringComparison.Ordinal) || !change.What.EndsWith("is missing") && !change.What.EndsWith("is empty"))
            .ToArray();
        Console.WriteLine($"{changes.Length} changes");
        var found = 0;
        Parallel.ForEach(Partitioner.Create(changes, loadBalance: true),
            new ParallelOptions { MaxDegreeOfParallelism = Math.Max(1, Environment.ProcessorCount / 2) },
            () => new ChangedContent(),
            (change, _, copy) =>
            {
                if (Try(change, copy.Folder) is not { } problem) return copy;
                Interlocked.Increment(ref found);
                Console.WriteLine($"{Path.GetFileName(change.File)} {change.What}: {problem}");
                return copy;
            },
            copy => copy.Dispose());
        return found;
    }

    private static IEnumerable<Change> ChangesOf(string file, string text)
    {
        yield return new Change(file, "is missing", _ => null);
        yield return new Change(file, "is empty", _ => "");
        if (!file.EndsWith(".json", StringComparison.Ordinal)) yield break;
        foreach (var list in JToken.Parse(text).SelectTokens("$..*").OfType<JArray>().Where(IsFirstOfItsKind))
        {
            yield return In(list, "is empty", entries => entries.Clear());
            yield return In(list, "has a hole", entries => entries.AddFirst(JValue.CreateNull()));
            if (list.First is not JObject first) continue;
            yield return In(list, "has an entry without members", entries => entries.Add(new JObject()));
            foreach (var (number, value) in first)
                if (value!.Type is JTokenType.Integer or JTokenType.Float) yield return In(list, $"begins with {number} = 0", entries => entries[0][number] = 0);
        }

        Change In(JArray list, string what, Action<JArray> apply) => new(file, $"{list.Path} {what}", text =>
        {
            var changed = JToken.Parse(text);
            apply((JArray)changed.SelectToken(list.Path)!);
            return changed.ToString();
        });
    }

    /// <summary>What stands in later entries of a list is of the kind of its first one.</summary>
    private static bool IsFirstOfItsKind(JToken list)
    {
        for (var part = list; part.Parent != null; part = part.Parent)
            if (part.Parent is JArray above && above.First != part) return false;
        return true;
    }

    private static string? Try(Change change, string content)
    {
        var file = Path.Combine(content, change.File);
        var text = File.ReadAllText(file);
        try
        {
            if (change.Apply(text) is { } changed) File.WriteAllText(file, changed);
            else File.Delete(file);
            return Task.Factory.StartNew(() => Play(content), TaskCreationOptions.LongRunning).Result;
        }
        finally { File.WriteAllText(file, text); }
    }

    private static string? Play(string content)
    {
        using var game = new GameDriver(content: content);
        try
        {
            game.Play();
            game.LookAround();
        }
        catch (TimeoutException) { return $"the game did not start: {game.Errors.Find(error => error.Contains("the start-up ends here"))}"; }
        catch (Exception e) { return e.Message.Split('\n')[0]; }
        // What is wrong with a file belongs into the log.
        return game.Errors.Find(error => error.StartsWith("Exception", StringComparison.Ordinal) && !s_toldOfFiles.Any(error.Contains))?.Split('\n')[0];
    }
}
