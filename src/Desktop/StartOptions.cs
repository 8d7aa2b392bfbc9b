using System.Diagnostics.CodeAnalysis;
using Common.Platform;

namespace Desktop;

/// <summary>The options of the command line.</summary>
internal sealed record StartOptions(string? DataFolder, string? SettingsFile, string Link)
{
    public const string Usage = """
        Quorvi can be started with these options only:

        --data DIR: where the saved game and all other files are kept
        --settings FILE: addresses and keys of outside services
        """;

    public static bool TryRead(string[] words, [NotNullWhen(true)] out StartOptions? options)
    {
        options = new StartOptions(null, null, "");
        // The system gives an opened link as the last word.
        if (words.Length > 0 && AppLinks.IsOwn(words[^1])) (options, words) = (options with { Link = words[^1] }, words[..^1]);
        for (var i = 0; i < words.Length; i += 2)
        {
            var value = i + 1 < words.Length ? Path.GetFullPath(words[i + 1]) : null;
            options = (words[i], value) switch
            {
                ("--data", not null) => options with { DataFolder = value },
                ("--settings", not null) => options with { SettingsFile = value },
                _ => null,
            };
            if (options == null) return false;
        }
        return true;
    }
}
