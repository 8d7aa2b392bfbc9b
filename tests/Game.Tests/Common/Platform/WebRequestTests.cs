/*
 * Checks web requests from Send to their result, first with the services inside the process, then
 * with a scripted transport, and last over real sockets. A request finishes only while frames run,
 * so each test sends, lets frames pass and then reads the result. WebAccess.Current is shared
 * state, which the tests change after TestRun has been created.
 */
using Common.Platform;
using Engine.Tests;
using Xunit;

namespace Game.Tests;

public sealed class WebRequestTests : IDisposable
{
    private readonly TestRun m_run = new();

    public void Dispose() => m_run.Dispose();

    [Theory]
    [InlineData("/api/time", "\"data\":1772442000")]
    [InlineData("/geoip", "\"countryCode\":\"US\"")]
    [InlineData("/api/calendar", "\"data\":[]")]
    [InlineData("/api/com.quorvi.app//1.0.0/segments", "\"data\":{")]
    public void The_services_inside_the_process_answer_without_a_network(string path, string part)
    {
        // The time service has to answer with the clock of the host, hence the same number as in
        // the expected text.
        m_run.Host.UtcNow = DateTimeOffset.FromUnixTimeSeconds(1772442000);
        // Throws as soon as anything is sent through it, which proves that these paths are
        // answered without it.
        WebAccess.Current.Network = new Transport(_ => throw new InvalidOperationException("a request left the process"));
        var request = WebRequest.Get(path, 3).Send();
        Assert.False(request.IsFinished);
        m_run.Frames(3, 0);
        Assert.True(request.IsSuccess, request.Error);
        Assert.Contains(part, request.Text);
        Assert.True(WebAccess.Current.IsReachable);
    }

    [Fact]
    public void The_system_is_asked_for_its_network_once_a_second()
    {
        var asked = 0;
        var web = WebAccess.Current;
        (web.Addresses, web.HasNetwork) = (new ServiceAddresses { Game = "https://elsewhere.test" }, () => ++asked < 3);
        // Reads 60 times at 30 frames a second, the last at about 1.97 seconds. The system is
        // asked at 0 and at about 1 second, so the count is 2. One second later the third question
        // is due, and that one is answered with false.
        for (var i = 0; i < 60; i++, m_run.Frames(1, 1.0 / 30)) _ = web.IsReachable;
        Assert.Equal(2, asked);
        m_run.Frames(1, 1);
        Assert.False(web.IsReachable);
    }

    [Fact]
    public void How_a_request_ends()
    {
        var web = WebAccess.Current;
        web.Addresses = new ServiceAddresses { LiveOps = "https://elsewhere.test" };
        // Requests below succeed all the same, so an unreachable network does not keep them from
        // being sent.
        web.HasNetwork = () => false;
        Assert.False(web.IsReachable);

        Check(new WebAnswer(204, []), WebResult.Success, "");
        // The three leading bytes are the UTF-8 byte order mark, which must not appear in the
        // text.
        Check(new WebAnswer(200, [0xEF, 0xBB, 0xBF, .. "{}"u8]), WebResult.Success, "{}");
        Check(new WebAnswer(500, "sorry"u8.ToArray()), WebResult.ProtocolError, "sorry");
        Check(null, WebResult.ConnectionError, "");

        // Null stands for a transport that throws. The callback must not run inside Send, even
        // though this transport answers at once, and must run exactly once after the frames.
        void Check(WebAnswer? answer, WebResult result, string text)
        {
            web.Network = new Transport(_ => answer ?? throw new HttpRequestException("unplugged"));
            var heard = 0;
            var request = WebRequest.PostJson("/api/x", "{}", 3).Send(_ => heard++);
            Assert.Equal("https://elsewhere.test/api/x", request.Url);
            Assert.Equal(0, heard);
            m_run.Frames(3);
            Assert.Equal((result, text, 1), (request.Result, request.Text, heard));
        }
    }

    [Theory]
    [InlineData("/good", WebResult.Success, "hello")]
    [InlineData("/error", WebResult.ProtocolError, "sorry")]
    [InlineData("/half", WebResult.ConnectionError, "")]
    [InlineData("/nonsense", WebResult.ConnectionError, "")]
    [InlineData("/silence", WebResult.ConnectionError, "")]
    [InlineData("/endless", WebResult.DataProcessingError, "")]
    public void Over_a_real_connection(string path, WebResult result, string text)
    {
        // The half answer promises 5 bytes and sends 3. The endless one gives no length and sends
        // 200,000 characters against a limit of 100,000.
        using var server = new LoopbackServer(line => line.Split(' ')[1] switch
        {
            "/good" => LoopbackServer.Ok("hello"),
            "/error" => "HTTP/1.1 500 Oh\r\nConnection: close\r\nContent-Length: 5\r\n\r\nsorry",
            "/half" => LoopbackServer.Ok("hel", length: 5),
            "/nonsense" => "\0\0\0",
            "/endless" => "HTTP/1.1 200 OK\r\nConnection: close\r\n\r\n" + new string(' ', 200_000),
            _ => null,
        });
        WebAccess.Current.Network = new HttpTransport(longestBody: 100_000);
        // Time enough for a busy computer, but for the one that never answers.
        var request = WebRequest.Get(server.Address + path, path == "/silence" ? 1 : 20).Send();
        // Sockets need real time, so the loop sleeps between frames. Its 2500 rounds of 10 ms make
        // at least 25 seconds, more than the longest time limit of 20.
        for (var i = 0; i < 2500 && !request.IsFinished; i++, Thread.Sleep(10)) m_run.Frames();
        Assert.Equal((result, text), (request.Result, request.Text));
        Assert.Equal(result == WebResult.Success, request.Error == "");
    }

    private sealed class Transport(Func<WebRequest, WebAnswer> answer) : IWebTransport
    {
        /// <summary>
        /// The function runs before a task exists, so its exceptions leave Send directly.
        /// </summary>
        public Task<WebAnswer> Send(WebRequest request, CancellationToken stop) => Task.FromResult(answer(request));
    }
}
