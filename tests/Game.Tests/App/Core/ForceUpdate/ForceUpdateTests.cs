using Common.Platform;
using Driver;
using Xunit;

namespace Game.Tests;

public class ForceUpdateTests
{
    [Fact]
    public void An_old_version_is_sent_to_its_successor_and_nowhere_else()
    {
        using var game = new GameDriver();
        WebAccess.Current.Embedded = new ServicesWith("""
            "ForceUpdateConfig":{"enabled":true,"platforms":[
            {"platform_name":"linuxplayer","min_version":"99.0","app_link":"https://get.test/"},
            {"platform_name":"windowsplayer","min_version":"99.0","app_link":"https://get.test/"},
            {"platform_name":"osxplayer","min_version":"99.0","app_link":"https://get.test/"}]}
            """);
        Assert.True(game.Until(() => game.Shows("Time to update")));
        Assert.True(game.Until(() => false, 3) || game.Shows("Time to update"));
        game.Tap("Update");
        game.Press(Engine.Key.Escape);
        game.Pass(2);
        Assert.Equal(["https://get.test/"], game.Host.OpenedAddresses);
        Assert.True(game.Shows("Time to update"));
    }
}
