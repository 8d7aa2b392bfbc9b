using App.Core.Windows;
using Driver;
using Hivorn;
using Xunit;

namespace Game.Tests;

public class StartTests
{
    [Fact]
    public void A_new_player_without_a_network_reaches_the_game()
    {
        using var game = new GameDriver();
        Assert.True(game.Until(IsReady), string.Join("\n", game.Lines));
        Assert.Equal("CoreScene", game.Game.Scenes.Current);
        Assert.Empty(game.Errors);
    }

    private static bool IsReady() => ApplicationContext.GetContext()?.GetBean<IWindowsManager>().IsReady() == true;
}
