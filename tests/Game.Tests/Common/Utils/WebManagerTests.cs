using Common.Platform;
using Common.Utils.WebRequests;
using Engine.Tests;
using Xunit;

namespace Game.Tests;

public sealed class WebManagerTests : IDisposable
{
    private const string Url = ScriptedServer.Address + "/x";

    private readonly TestRun m_run = new();
    private readonly ScriptedServer m_server = ScriptedServer.Replace();
    private readonly List<string> m_heard = [];

    public void Dispose() => m_run.Dispose();

    [Theory]
    [InlineData(200, "[1,2]", "2 ok", "Int32[] ok", "ok")]
    [InlineData(200, "nonsense", "0 failed", "none failed", "ok")]
    [InlineData(500, "[1,2]", "0 failed", "none failed", "failed")]
    public void A_post_is_sent_once_and_answered_once(int status, string answer, string typed, string untyped, string plain)
    {
        m_server.Answer = _ => (status, answer);
        WebManager.PostRequest<int[]>(new { a = 1 }, Url, (content, result, _) => m_heard.Add($"{content?.Length ?? 0} {Word(result)}"));
        m_run.Frames(4);
        WebManager.PostRequest(new { a = 1 }, typeof(int[]), Url, (_, type, result, _) => m_heard.Add($"{type?.Name ?? "none"} {Word(result)}"));
        m_run.Frames(4);
        WebManager.Post(new { a = 1 }, Url, result => m_heard.Add(Word(result)));
        m_run.Frames(4);
        Assert.Equal([typed, untyped, plain], m_heard);
        Assert.Equal(Enumerable.Repeat(("""{"a":1}""", 1), 3), m_server.Heard.Select(request => (request.Body!, request.Timeout)));
    }

    [Fact]
    public void A_question_is_asked_four_times_each_time_a_second_longer()
    {
        WebManager.Request<int[]>(Url, (_, result, _) => m_heard.Add(Word(result)));
        m_run.Frames(30);
        Assert.Equal(["failed"], m_heard);
        Assert.Equal([1, 2, 3, 4], m_server.Heard.Select(request => request.Timeout));
    }

    [Fact]
    public void Progress_follows_the_time_while_the_server_is_silent()
    {
        m_server.Gate = new TaskCompletionSource();
        m_server.Answer = _ => (200, "[1]");
        var progress = new List<float>();
        WebManager.SetValues(timeout: 10, maxTries: 1);
        WebManager.Request<int[]>(Url, null, progress.Add);
        m_run.Frames(11, 0.1);
        Assert.Equal(progress.Order(), progress);
        Assert.Equal(0.1, progress[^1], 0.02);
        m_server.Gate.SetResult();
        m_run.Frames(5, 0.1);
        Assert.Equal(1, progress[^1]);
    }

    [Fact]
    public void Somebody_else_can_wait_for_the_same_answer()
    {
        m_server.Gate = new TaskCompletionSource();
        m_server.Answer = _ => (200, "[1]");
        WebManager.PostRequest<int[]>(new { a = 1 }, Url, null);
        m_run.Frames(3);
        Assert.True(WebManager.GetAcitveRequest(Url, out var info));
        info.OnRequestCompleted.Add(result => m_heard.Add(Word(result)));
        m_server.Gate.SetResult();
        m_run.Frames(5);
        Assert.Equal(["ok"], m_heard);
        Assert.False(WebManager.GetAcitveRequest(Url, out _));
    }

    [Fact]
    public void A_network_that_comes_and_goes_is_told_also_a_pretended_one()
    {
        var isThere = true;
        WebAccess.Current.HasNetwork = () => isThere;
        ConnectionObserver.Observe(current => m_heard.Add(Word(current != NetworkReachability.NotReachable)));
        m_run.Frames(3, 0.5);
        isThere = false;
        m_run.Frames(5, 0.5);
        ConnectionObserver.EmulatedNetworkReachability = NetworkReachability.ReachableViaLocalAreaNetwork;
        ConnectionObserver.NetworkReachabilityEmulation = true;
        m_run.Frames(5, 0.5);
        Assert.Equal(["failed", "ok"], m_heard);
    }

    private static string Word(bool result) => result ? "ok" : "failed";
}
