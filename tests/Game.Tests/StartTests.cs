using System.Text.RegularExpressions;
using Driver;
using Xunit;

namespace Game.Tests;

public class StartTests
{
    [Fact]
    public void A_new_player_without_a_network_reaches_the_game()
    {
        using var game = new GameDriver();
        game.Play();
        Assert.Equal("CoreScene", game.Game.Scenes.Current);
        Assert.Empty(game.Errors);
    }

    /// Writes the table anew where it differs, so that only the change has to be committed.
    [Fact]
    public void The_readme_shows_the_order_of_the_start()
    {
        using var game = new GameDriver();
        game.Play();
        var table = string.Concat(game.Lines.Select(line => line.Split("starts in this order:\n")).Where(parts => parts.Length == 2).Select(parts => parts[1] + "\n"));
        var readme = Path.Combine(RepositoryFolder(), "src/Game/App/README.md");
        var text = File.ReadAllText(readme).ReplaceLineEndings("\n");
        if (text.Contains($"```\n{table}```")) return;

        File.WriteAllText(readme, Regex.Replace(text, "(?<=```\n)StartHivornPhase:.*?(?=```)", table, RegexOptions.Singleline));
        Assert.Fail($"The order of the start has changed. {readme} shows the new one now: commit it.");
    }

    private static string RepositoryFolder()
    {
        var folder = AppContext.BaseDirectory;
        while (!File.Exists(Path.Combine(folder, "Quorvi.slnx"))) folder = Path.GetDirectoryName(folder)!;
        return folder;
    }
}
