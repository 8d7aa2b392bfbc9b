using Common.Advertisement;
using Common.Platform;
using Driver;
using Xunit;

namespace Game.Tests;

public sealed class AdsControllerTests : IDisposable
{
    private readonly GameDriver m_game = new();
    private readonly FakeMediation m_ads = new();
    private readonly List<string> m_heard = [];

    public AdsControllerTests()
    {
        PlatformServices.Current.Ads = m_ads;
        Assert.True(m_game.Until(() => m_game.Game.Scenes.Current == "CoreScene"));
    }

    public void Dispose() => m_game.Dispose();

    private AdsController Ads => m_game.Get<AdsController>();
    private float Volume => m_game.Host.Sound.Volume;
    private void Show(string name) => Ads.ShowRewardedVideo(output => m_heard.Add($"{name} {output.IsSuccess} {output.Place}"), new AdsInputParams("bank"));

    [Fact]
    public void Pays_once_for_a_video_that_was_watched()
    {
        Show("first");
        Assert.Equal(0, Volume);
        m_ads.RewardedUnit.Reward();
        m_ads.RewardedUnit.Reward();
        m_ads.RewardedUnit.Hide();
        Assert.Equal(["first True bank"], m_heard);
        Assert.Equal(1, Volume);

        Ads.ShowRewardedVideo(null, new AdsInputParams("bank"));
        m_ads.RewardedUnit.Reward();
        Assert.Single(m_heard);
    }

    [Fact]
    public void Pays_nothing_for_one_that_was_left()
    {
        Show("first");
        m_ads.RewardedUnit.Hide();
        Assert.Empty(m_heard);
        Assert.Equal(1, Volume);
        Assert.True(Ads.IsRewardReady);
    }

    [Fact]
    public void The_sound_comes_back_however_the_service_behaves()
    {
        Show("first");
        Show("second"); // while the first covers the screen
        m_ads.RewardedUnit.FailToDisplay();
        Assert.Equal(1, Volume);
        Assert.Empty(m_heard);
    }

    [Fact]
    public void Tries_again_when_there_is_nothing_to_load()
    {
        m_ads.RewardedUnit.IsReady = false;
        var loads = m_ads.RewardedUnit.Loads;
        m_ads.RewardedUnit.FailToLoad();
        m_game.Pass(2);
        Assert.Equal(loads, m_ads.RewardedUnit.Loads);
        m_game.Pass(2);
        Assert.Equal(loads + 1, m_ads.RewardedUnit.Loads);

        Show("first");
        Assert.Equal(1, Volume);
        Assert.Equal(0, m_ads.RewardedUnit.Shows);
    }
}
