using Driver;
using Xunit;

namespace Game.Tests;

public class StartTests
{
    [Fact]
    public void The_game_writes_its_start_up_into_the_log()
    {
        using var game = new GameDriver();
        Assert.True(game.Until(() => game.Lines.Exists(line => line.Contains("HivornController -10000")), 1));
    }
}
