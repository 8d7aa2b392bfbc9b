/*
 * Plays the start of the game from the outside and checks how it ends: in the core scene, or with
 * a message that closes the game and leaves the save untouched. The failing starts first earn 70
 * coins, then provoke an error, answer the dialog through Tap, and restart to see that the coins
 * are still there. The last test compares the order in which controllers start with a text file
 * kept in the repository.
 */
using App.Core.Currency;
using Core.SceneManagers.CoreScene.Phases;
using Driver;
using Engine;
using MasterFSM;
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

    [Fact]
    public void A_start_that_fails_says_so_and_leaves_the_saved_game_alone()
    {
        using var game = new GameDriver();
        game.Play();
        game.Get<SoftCurrencyController>().Add(70);
        game.Restart();
        var file = Path.Combine(game.Folder, "Data", "DataQuit.json");
        var saved = File.ReadAllText(file);

        var broken = new Broken();
        game.Game.Scenes.AddRoot(broken.Node);
        // The node is added before the core scene is loaded and has to outlive that load to take
        // part in its start.
        broken.Node.SurviveSceneLoads();
        Assert.True(game.Until(() => game.Shows("The game could not start")));
        game.Tap("Accept");
        // Accept opens exactly one address, with the message escaped inside it, hence %20 for each
        // space.
        Assert.Contains("Broken%20failed%20in%20Initing", game.Host.OpenedAddresses.Single());
        // Time goes on while the dialog is open, so a save made in the meantime would show in the
        // comparison below.
        game.Pass(120);
        game.Tap("Decline");

        Assert.True(game.Game.IsClosed);
        Assert.Equal(saved, File.ReadAllText(file));
        game.Restart();
        game.Play();
        Assert.Equal(70, game.Money());
    }

    /// <summary>Whoever began anew instead would write over it.</summary>
    [Fact]
    public void A_saved_game_that_cannot_be_opened_ends_the_start_and_is_there_the_next_time()
    {
        using var game = new GameDriver();
        game.Play();
        game.Get<SoftCurrencyController>().Add(70);
        FileStream? held = null;
        // The file is opened with FileShare.None during the restart and stays locked until held is
        // disposed, so the new start meets a save that exists but cannot be read.
        game.Restart(meanwhile: () =>
            held = new FileStream(Path.Combine(game.Folder, "Data", "Data60.json"), FileMode.Open, FileAccess.Read, FileShare.None));

        Assert.True(game.Until(() => game.Shows("The game could not start")));
        game.Tap("Accept");
        Assert.Contains("UID", game.Host.OpenedAddresses.Single());
        game.Pass(120);
        game.Tap("Decline");
        Assert.True(game.Game.IsClosed);

        held!.Dispose();
        game.Restart();
        game.Play();
        Assert.Equal(70, game.Money());
    }

    /// <summary>
    /// Throws from Initing in the init phase of the core scene, which is how the test gets a start
    /// that fails.
    /// </summary>
    [Stage(typeof(CoreSceneInitPhase), 500), IgnoreOtherStages]
    private sealed class Broken : Component, IControlEntity
    {
        public OperationStatus Initing() => throw new InvalidOperationException("broken");
    }

    /// <summary>Writes the order anew where it differs, so that only the change has to be committed.</summary>
    [Fact]
    public void Controllers_start_in_the_known_order()
    {
        using var game = new GameDriver();
        game.Play();
        // A line that holds the heading once splits into two parts, and the second is the list;
        // lines without it give one part and drop out.
        var order = string.Concat(game.Lines.Select(line => line.Split("starts in this order:\n"))
            .Where(parts => parts.Length == 2)
            .Select(parts => parts[1] + "\n"));
        var file = Path.Combine(RepositoryFolder(), "tests/Game.Tests/start-order.txt");
        // Line endings are evened out first, so a checkout with CRLF does not count as a changed
        // order.
        if (File.ReadAllText(file).ReplaceLineEndings("\n") == order) return;

        File.WriteAllText(file, order);
        Assert.Fail($"The order of the start has changed. {file} shows the new one now: commit it.");
    }

    /// <summary>
    /// Climbs from the folder of the test binaries until the solution file lies beside it. Above
    /// the root GetDirectoryName gives null and Path.Combine throws, so a run outside the
    /// repository ends instead of looping.
    /// </summary>
    private static string RepositoryFolder()
    {
        var folder = AppContext.BaseDirectory;
        while (!File.Exists(Path.Combine(folder, "Quorvi.slnx"))) folder = Path.GetDirectoryName(folder)!;
        return folder;
    }
}
