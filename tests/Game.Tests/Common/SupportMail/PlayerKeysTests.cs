using Common.EventManager;
using Common.SupportMail;
using Common.SupportMail.Signals;
using Engine.Tests;
using Newtonsoft.Json;
using Xunit;

namespace Game.Tests;

public sealed class PlayerKeysTests : IDisposable
{
    private readonly TestRun m_run = new();
    private readonly EventManagerWithContextClean m_signals = new();
    private readonly UserIdController m_userId;
    private readonly PlayerIdController m_playerId = new();

    public PlayerKeysTests()
    {
        m_signals.Init();
        m_userId = new UserIdController().With(m_signals);
    }

    public void Dispose() => m_run.Dispose();

    [Theory]
    [InlineData("""{"data":{"user_id":"U2","player_id":"P7"}}""", "U2", "P7")]
    [InlineData("""{"data":{"user_id":"","player_id":"P7"}}""", null, "P7")]
    [InlineData("""{"data":{"player_id":""}}""", null, "")]
    [InlineData("""{"error":"nobody"}""", null, "")]
    [InlineData("<html>", null, "")]
    public void The_game_server_gives_keys_but_takes_none(string answer, string? userId, string playerId)
    {
        var server = ScriptedServer.Replace();
        server.Answer = _ => (200, answer);
        var (before, changes) = (m_userId.GetUserId(), 0);
        m_signals.Subscribe<UpdateUserIdSignal>(this, () => changes++);
        Start();
        Assert.Equal((userId ?? before, playerId), (m_userId.GetUserId(), m_playerId.GetPlayerId()));
        Assert.Equal(userId == null ? 0 : 1, changes);
        Start();
        Assert.Equal(playerId == "" ? 2 : 1, server.Heard.Count);
    }

    [Fact]
    public void Keys_that_come_after_the_start_are_kept()
    {
        var server = ScriptedServer.Replace();
        server.Answer = _ => (200, """{"data":{"player_id":"P7"}}""");
        server.Gate = new TaskCompletionSource();
        Start();
        m_run.Game.Scenes.Define("next", () => []);
        m_run.Game.Scenes.Load("next");
        m_run.Frames(3);
        server.Gate.SetResult();
        m_run.Frames(4);
        Assert.Equal("P7", m_playerId.GetPlayerId());
    }

    [Fact]
    public void A_letter_tells_its_rewards()
    {
        var letter = JsonConvert.DeserializeObject<PlayerRemoteDataMessage>($$$"""
            {"m_id":"1","m_Body":"Hello","m_View":0,
             "m_RewardsCollection":{"m_Rewards":[{"m_key":"Gold","m_count":[100]},{{{JsonConvert.SerializeObject(new PlayerRemoteDataMessage.Reward("Cristal", 5))}}}]}}
            """)!;
        Assert.Equal((100, 5, false), (letter.GetCoins(), letter.GetGems(), letter.IsWatched));
        letter.IsWatched = true;
        Assert.Contains("\"m_View\":1", JsonConvert.SerializeObject(letter));

        var player = new UserNode("P1", "U1", "", "");
        player.SetDataContainer(letter);
        player.SetUserValues(new UserNode("P2", "U2", "Ann", "key", "no letter"));
        Assert.Equal(("P2", "U2", "Ann", "key"), (player.PlayerID, player.UserID, player.UserName, player.RestoreKey));
        Assert.Equal((5, true), (player.ParseDataContainer()!.GetGems(), player.ParseDataContainer()!.IsWatched));
    }

    private void Start()
    {
        new SupportMailController().With(m_userId, m_playerId).Initing();
        m_run.Frames(4);
    }
}
