using App.Core.TopPush;
using Common.Advertisement;
using Common.EventManager;
using Common.Platform;
using Driver;
using Engine;
using Xunit;

namespace Game.Tests;

public sealed class InterstitialControllerTests : IDisposable
{
    private readonly GameDriver m_game = new();
    private readonly FakeMediation m_ads = new();
    private readonly List<bool> m_heard = [];

    public InterstitialControllerTests()
    {
        PlatformServices.Current.Ads = m_ads;
        WebAccess.Current.Embedded = new ServicesWith("""
            "AdBalance":{"ads_interstitial_enabled":true,"first_launch_interstitial_balance":
            {"start_delay":10,"second_delay":20,"after_reward_delay":50,"interstitials_cooldown":[30,40]}}
            """);
        Assert.True(m_game.Until(() => m_game.Game.Scenes.Current == "CoreScene"));
    }

    public void Dispose() => m_game.Dispose();

    private InterstitialController Pacing => m_game.Get<InterstitialController>();
    private int Shows => m_ads.InterstitialUnit.Shows;

    private bool Ask(bool ignoreTimers = false)
    {
        var before = Shows;
        Pacing.ShowInterstitial(m_heard.Add, ignoreTimers);
        return Shows > before;
    }

    [Fact]
    public void Leaves_the_player_alone_for_its_delays()
    {
        foreach (var delay in new[] { 10, 20, 30, 40, 30 })
        {
            m_game.Pass(delay - 2);
            Assert.False(Ask(), $"came before {delay} seconds");
            m_game.Pass(3);
            Assert.True(Ask(), $"did not come after {delay} seconds");
            m_game.Pass(100); // on the screen: no delay runs meanwhile
            m_ads.InterstitialUnit.Hide();
        }
        Assert.Equal(5, m_heard.Count);
        Assert.Equal(5, Pacing.GetInterstitialViewedCount());
    }

    [Fact]
    public void An_ad_that_does_not_come_holds_nothing_up()
    {
        m_game.Pass(11);
        m_ads.InterstitialUnit.IsReady = false;
        Assert.False(Ask());
        Assert.False(Pacing.IsShowingInterstitial);

        m_ads.InterstitialUnit.IsReady = true;
        Assert.True(Ask());
        m_ads.InterstitialUnit.FailToDisplay();
        Assert.Equal(1, m_game.Host.Sound.Volume);
        Assert.Empty(m_heard);
        Assert.Equal(0, Pacing.GetInterstitialViewedCount());
        Assert.True(Ask());
    }

    [Theory, InlineData(true), InlineData(false)]
    public void A_banner_waits_for_the_end_of_an_ad_however_it_ends(bool isSeen)
    {
        m_game.Play();
        m_game.Pass(11);
        Assert.True(Ask());
        EventManagerWithContextClean.Trigger<ShowTopPushPanelSignal, TopPushPanelConfig>(new TopPushPanelConfig("Well done", "", null));
        m_game.Pass(1);
        Assert.False(m_game.Shows("Well done"));
        if (isSeen) m_ads.InterstitialUnit.Hide();
        else m_ads.InterstitialUnit.FailToDisplay();
        m_game.Pass(1);
        Assert.True(m_game.Shows("Well done"));
    }

    [Fact]
    public void Comes_never_soon_after_a_video_nor_once_it_is_switched_off()
    {
        m_game.Get<AdsController>().ShowRewardedVideo(null, new AdsInputParams(""));
        m_ads.RewardedUnit.Reward();
        m_ads.RewardedUnit.Hide();
        m_game.Pass(45);
        Assert.False(Ask());
        Assert.True(Ask(ignoreTimers: true));
        m_ads.InterstitialUnit.Hide();
        m_game.Pass(45);
        Pacing.OnRewardAdShown();
        Assert.False(Ask());
        m_game.Pass(55);
        Assert.True(Ask());
        m_ads.InterstitialUnit.Hide();

        Pacing.Disable();
        m_game.Pass(1000);
        Assert.False(Ask(ignoreTimers: true));
    }

    [Fact]
    public void The_delays_rest_while_the_game_is_not_seen()
    {
        Assert.True(m_game.Until(() => m_game.Game.Focus.HasFocus && m_game.Lines.Exists(line => line.Contains("postInit stage: Core Final"))));
        m_game.Host.Send(new HostEvent.Visible(false));
        m_game.Pass(100);
        m_game.Host.Send(new HostEvent.Visible(true));
        m_game.Frame();
        Assert.False(Ask());
    }
}
