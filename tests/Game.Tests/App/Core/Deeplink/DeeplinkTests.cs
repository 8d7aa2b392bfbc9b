using App.Core.Deeplink;
using Common.Platform;
using Driver;
using Xunit;

namespace Game.Tests;

public class DeeplinkTests
{
    [Fact]
    public void The_first_link_of_the_game_is_kept_and_nothing_else()
    {
        using var game = new GameDriver();
        var services = game.Game.State<PlatformServices>();
        var analytics = new RecordingAnalytics();
        (services.Attribution, services.Links.LaunchLink) = (analytics, "--fullscreen; rm -rf /");
        game.Play();
        var links = game.Get<DeeplinkController>();
        Assert.False(links.GetDeeplink().IsExist);

        foreach (var foreign in new[] { "https://example.com/?code=a", "quorvi://", "quorvi://invite?code=" + new string('a', 400), "" })
            services.Links.Activated.Raise(foreign);
        Assert.False(links.GetDeeplink().IsExist);
        services.Links.Activated.Raise("quorvi://invite?code=first");
        services.Links.Activated.Raise("quorvi://invite?code=second");
        Assert.Equal(["link quorvi://invite?code=first", "link quorvi://invite?code=second"], analytics.Heard.Where(line => line.StartsWith("link")));

        game.Restart();
        game.Game.State<PlatformServices>().Links.LaunchLink = "quorvi://invite?code=third";
        game.Play();
        Assert.Equal("quorvi://invite?code=first", game.Get<DeeplinkController>().GetDeeplink().Object);
    }
}
