using System.Net.Http.Headers;
using System.Text;

namespace Common.Platform;

/// <summary>Sends requests over the network. An answer longer than `longestBody` bytes is none: no bundle is nearly so large.</summary>
public sealed class HttpTransport(long longestBody = 64 << 20) : IWebTransport
{
    // One for the program: it holds connections, no state of a game.
    private static readonly Lazy<HttpClient> s_client = new(() =>
        new HttpClient(
            new SocketsHttpHandler { UseCookies = false, PooledConnectionLifetime = TimeSpan.FromMinutes(5) })
        { Timeout = Timeout.InfiniteTimeSpan });

    /// <summary>Off the game's own thread: a large answer would hold up its frames.</summary>
    public Task<WebAnswer> Send(WebRequest request, CancellationToken stop) => Task.Run(() => Ask(request, stop), stop);

    private async Task<WebAnswer> Ask(WebRequest request, CancellationToken stop)
    {
        using var message = new HttpRequestMessage(new HttpMethod(request.Method), request.Url);
        if (request.Accept != null) message.Headers.Accept.Add(new MediaTypeWithQualityHeaderValue(request.Accept));
        if (request.Body != null)
        {
            message.Content = new ByteArrayContent(Encoding.UTF8.GetBytes(request.Body));
            message.Content.Headers.ContentType = new MediaTypeHeaderValue("application/json");
        }
        using var answer = await s_client.Value.SendAsync(message, HttpCompletionOption.ResponseHeadersRead, stop);
        return new WebAnswer((int)answer.StatusCode, await ReadBody(request, answer.Content, stop));
    }

    private async Task<byte[]> ReadBody(WebRequest request, HttpContent content, CancellationToken stop)
    {
        var length = content.Headers.ContentLength ?? 0;
        await using var stream = await content.ReadAsStreamAsync(stop);
        using var body = new MemoryStream();
        var part = new byte[64 * 1024];
        for (int read; (read = await stream.ReadAsync(part, stop)) > 0;)
        {
            body.Write(part, 0, read);
            if (body.Length > longestBody) throw new InvalidDataException($"more than {longestBody} bytes");
            if (length > 0) request.Progress = (float)body.Length / length;
        }
        return body.ToArray();
    }
}
