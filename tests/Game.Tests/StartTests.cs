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

    /// Writes the order anew where it differs, so that only the change has to be committed.
    [Fact]
    public void Controllers_start_in_the_known_order()
    {
        using var game = new GameDriver();
        game.Play();
        var order = string.Concat(game.Lines.Select(line => line.Split("starts in this order:\n")).Where(parts => parts.Length == 2).Select(parts => parts[1] + "\n"));
        var file = Path.Combine(RepositoryFolder(), "tests/Game.Tests/start-order.txt");
        if (File.ReadAllText(file).ReplaceLineEndings("\n") == order) return;

        File.WriteAllText(file, order);
        Assert.Fail($"The order of the start has changed. {file} shows the new one now: commit it.");
    }

    private static string RepositoryFolder()
    {
        var folder = AppContext.BaseDirectory;
        while (!File.Exists(Path.Combine(folder, "Quorvi.slnx"))) folder = Path.GetDirectoryName(folder)!;
        return folder;
    }
}
