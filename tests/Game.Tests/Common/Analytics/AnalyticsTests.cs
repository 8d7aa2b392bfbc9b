using App.Core.Deeplink;
using Common.Analytics;
using Common.Analytics.AttributionEvents;
using Common.KeyMaster;
using Common.Platform;
using Driver;
using Xunit;

namespace Game.Tests;

public sealed class AnalyticsTests : IDisposable
{
    private readonly GameDriver m_game = new();
    private readonly RecordingAnalytics m_analytics = new() { LinkOfANewPlayer = "quorvi://friend" };
    private readonly FakeMediation m_ads = new();

    public AnalyticsTests() => Listen();

    public void Dispose() => m_game.Dispose();

    private void Listen()
    {
        var services = PlatformServices.Current;
        (services.ProductAnalytics, services.Attribution, services.Ads) = (m_analytics, m_analytics, m_ads);
        services.Keys = new KeyMasterHolder { AttributionTokens = new Dictionary<string, string> { ["target_fortune"] = "abc123" } };
    }

    private void StartPlaying() => Assert.True(m_game.Until(() => m_game.Shows("Income")));
    private AttributionEventsController Milestones => m_game.Get<AttributionEventsController>();

    [Fact]
    public void Nobody_is_counted_where_nobody_decided_so()
    {
        StartPlaying();
        Assert.DoesNotContain("start", m_analytics.Heard);
        Assert.Equal(["attribution Production", "gdpr_request status=False", "first_launch"], m_analytics.Heard);

        m_analytics.Heard.Clear();
        m_game.Restart();
        Listen();
        StartPlaying();
        Assert.Equal(["attribution Production"], m_analytics.Heard); // both were told once for this installation
    }

    [Fact]
    public void The_link_that_brought_a_player_is_kept()
    {
        StartPlaying();
        Assert.Equal("quorvi://friend", m_game.Get<DeeplinkController>().GetDeeplink().Object);
    }

    [Fact]
    public void A_milestone_is_told_once_in_a_saved_game()
    {
        StartPlaying();
        m_analytics.Heard.Clear();
        Milestones.TrySendEvent(AttributionEventsConstants.TargetFortune, 999_999);
        Assert.Empty(m_analytics.Heard);
        Milestones.TrySendEvent(AttributionEventsConstants.TargetFortune, 1_000_000);
        Milestones.TrySendEvent(AttributionEventsConstants.TargetFortune, 2_000_000);
        Milestones.TrySendEvent(AttributionEventsConstants.BankFirstTimePurchase); // without a token nothing is sent
        Assert.Equal(["milestone abc123"], m_analytics.Heard);

        m_game.Restart();
        Listen();
        StartPlaying();
        m_analytics.Heard.Clear();
        Milestones.TrySendEvent(AttributionEventsConstants.TargetFortune, 2_000_000);
        Assert.Empty(m_analytics.Heard);
    }

    [Fact]
    public void Ad_revenue_may_come_from_any_thread()
    {
        StartPlaying();
        m_analytics.Heard.Clear();
        var reports = Enumerable.Range(0, 4).Select(_ => new Thread(() => { for (var i = 0; i < 50; i++) m_ads.RewardedUnit.Pay(0.5); })).ToList();
        reports.ForEach(thread => thread.Start());
        m_game.Pass(2);
        reports.ForEach(thread => thread.Join());
        m_game.Pass(2);
        Assert.Equal(200, m_analytics.Heard.Count(line => line == "ad 0.5 USD"));
    }

    [Fact]
    public void A_server_that_never_answers_holds_the_start_for_twelve_seconds_at_most()
    {
        var server = new WithoutRegion();
        WebAccess.Current.Embedded = server;
        RegionController? region = null;
        Assert.False(m_game.Until(() => (region ??= m_game.Game.Scenes.FindAll<RegionController>().FirstOrDefault())?.IsActivated == true, 11));
        Assert.True(m_game.Until(() => region!.IsActivated, 2));
        StartPlaying();
        server.Late.SetResult();
        m_game.Pass(20);
        Assert.Null(region!.GetRegion());
    }

    private sealed class WithoutRegion : IWebTransport
    {
        private readonly EmbeddedServices m_services = new();

        public TaskCompletionSource Late { get; } = new();

        public async Task<WebAnswer> Send(WebRequest request, CancellationToken stop)
        {
            // The request's own limit is real time, of which a busy computer takes more than the game's.
            if (request.Url.EndsWith("/geoip")) await Late.Task;
            return await m_services.Send(request, stop);
        }
    }
}
