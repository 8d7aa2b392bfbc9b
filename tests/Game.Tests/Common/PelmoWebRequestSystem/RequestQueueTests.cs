/*
 * Tests how PelmoWebRequestController queues, retries, limits and cancels requests, with a
 * ScriptedServer in place of the network. The constructor starts HandleRequests as a task of the
 * test game, so queued requests move on only while Pass or Frames run that game. Answer decides
 * what the server returns, Gate holds answers back until it is completed, and Heard lists the
 * requests that arrived.
 */
using Common.PelmoWebRequestSystem;
using Common.Platform;
using Common.Serialization.Encoder;
using Common.Serialization.Json;
using Engine.Tests;
using Xunit;

namespace Game.Tests;

public sealed class RequestQueueTests : IDisposable
{
    private const string Url = ScriptedServer.Address + "/x";

    private readonly TestRun m_run = new();
    private readonly ScriptedServer m_server;
    private readonly PelmoWebRequestController m_queue = new();

    public RequestQueueTests()
    {
        m_server = ScriptedServer.Replace();
        m_queue.With(new JsonMemorySerializer(new StubEncoder()));
        m_run.Game.Tasks.Start(this, m_queue.HandleRequests());
    }

    public void Dispose() => m_run.Dispose();

    /// <summary>
    /// One retry allows two attempts, so in the fourth case the third answer is never fetched. That
    /// case also parts the two results: the callback hears false because no answer was readable,
    /// while the future reports success because the transport worked.
    /// </summary>
    [Theory]
    [InlineData("200:{\"status\":\"0\"}", 1, 1, true, true)]
    [InlineData("503:{\"status\":\"0\"},200:{}", 1, 2, true, true)]
    [InlineData("-,200:{}", 1, 2, true, true)]
    [InlineData("200:<html>,200:,200:{}", 1, 2, false, true)]
    [InlineData("-,-", 1, 2, false, false)]
    [InlineData("500:{}", 0, 1, false, false)]
    public void Attempts_until_a_readable_answer_or_the_last_retry(string answers, int retries, int attempts, bool success, bool transport)
    {
        var script = new Queue<string>(answers.Split(','));
        // "503:{}" splits into status 503 and body "{}", and "-" stands for no answer. Bodies must
        // contain no comma, because the script is split at commas.
        m_server.Answer = _ => script.Dequeue() is var next && next != "-" ? (int.Parse(next[..3]), next[4..]) : null;
        bool? heard = null;
        var future = m_queue.Post<ServerResponse<string>>(new RequestParams(Url, null, 3, retries), null, (result, _) => heard = result);
        Pass(2);
        Assert.True(future.IsCompleted);
        // Tries leaves out the first attempt, hence the minus one.
        Assert.Equal((success, transport, attempts - 1), (heard, future.GetResult().Success, future.GetResult().Tries));
        Assert.All(m_server.Heard, request => Assert.Equal(("POST", "null"), (request.Method, request.Body)));
        Assert.Equal(attempts, m_server.Heard.Count);
    }

    [Fact]
    public void One_starts_every_half_second_and_three_run_at_once()
    {
        // While the gate is closed no request finishes, so each one started keeps its place.
        m_server.Gate = new TaskCompletionSource();
        m_server.Answer = _ => (200, "{}");
        for (var i = 0; i < 5; i++) m_queue.Get<ServerResponse<string>>(new RequestParams(Url, null, 100, 0));
        Pass(0.75);
        Assert.Single(m_server.Heard);
        // At one start every half second, five seconds would be enough for all five; only the
        // limit of three holds the rest back.
        Pass(5);
        Assert.Equal(3, m_server.Heard.Count);
        m_server.Gate.SetResult();
        Pass(2);
        Assert.Equal(5, m_server.Heard.Count);
    }

    [Fact]
    public void What_is_answered_inside_the_process_waits_for_no_turn()
    {
        WebAccess.Current.Addresses = new ServiceAddresses();
        var answers = Enumerable.Range(0, 5).Select(_ => m_queue.Get<ServerResponse<long>>(new RequestParams("/api/time", null, 3, 0))).ToArray();
        Assert.All(answers, answer => Assert.False(answer.IsCompleted));
        // Two frames of zero length let no time pass, so no half-second turn can have come round,
        // and yet all five are answered.
        m_run.Frames(2, 0);
        Assert.All(answers, answer => Assert.True(answer.GetResult().Success));
        Assert.Empty(m_server.Heard);
    }

    [Fact]
    public void A_page_in_place_of_an_answer_does_not_fill_the_log()
    {
        m_server.Answer = _ => (200, "<html>" + new string('x', 100_000));
        m_queue.Get<ServerResponse<string>>(new RequestParams(Url, null, 3, 0));
        Pass(2);
        // The page has over 100,000 characters; something must be logged, but at most a tenth of
        // that.
        Assert.InRange(m_run.Errors.Sum(line => line.Length), 1, 10_000);
    }

    [Fact]
    public void A_cancelled_request_calls_nobody_but_ends_for_whoever_waits()
    {
        m_server.Gate = new TaskCompletionSource();
        m_server.Answer = _ => (200, "{}");
        var called = false;
        var (early, late) = (new PelmoCancellationToken(), new PelmoCancellationToken());
        var running = m_queue.Get<ServerResponse<string>>(new RequestParams(Url, null, 100, 3), late, (_, _) => called = true);
        var waiting = m_queue.Get<ServerResponse<string>>(new RequestParams(Url, null, 100, 3), early, (_, _) => called = true);
        // Cancelled before any frame has run, so this request never reaches the server and only
        // the other one is heard.
        early.Cancel();
        Pass(2);
        Assert.Single(m_server.Heard);
        Assert.True(waiting.IsCompleted);
        late.Cancel();
        // The answer arrives after the cancellation: the future still completes, without success,
        // and the callback stays silent.
        m_server.Gate.SetResult();
        Pass(1);
        Assert.True(running.IsCompleted);
        Assert.False(running.GetResult().Success);
        Assert.False(called);
    }

    /// <summary>
    /// Twenty frames a second, with fractions cut off: 0.75 seconds are 15 frames.
    /// </summary>
    private void Pass(double seconds) => m_run.Frames((int)(seconds * 20), 0.05);
}
