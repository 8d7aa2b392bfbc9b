using Driver;
using Xunit;

namespace Game.Tests.App;

/// What a new player is promised, played through.
public sealed class FirstHourTests
{
    [Fact]
    public void The_first_level_comes_within_twenty_seconds()
    {
        using var game = new GameDriver();
        game.Play();
        var player = new SimulatedPlayer(game);
        player.Play(20);
        Assert.Contains(player.Deeds, deed => deed.What == "clicker level 2");
        Assert.Empty(game.Errors);
    }
}
