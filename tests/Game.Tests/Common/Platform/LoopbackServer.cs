/*
 * Listens on a loopback port, reads one request from each connection and writes back the raw text
 * that the test's function returns for its request line. Accepting and serving run as tasks nobody
 * awaits, so they end themselves quietly when the listener is disposed or a client breaks off.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Game.Tests;

/// <summary>A real server on this computer that sends back whatever a test says, byte for byte, and then hangs up.</summary>
internal sealed class LoopbackServer : IDisposable
{
    /// <summary>
    /// Port 0 lets the system choose a free one; Address can read it only after Start.
    /// </summary>
    private readonly TcpListener m_listener = new(IPAddress.Loopback, 0);
    private readonly Func<string, string?> m_answer;

    /// <summary>Takes the first line of a request; no answer is silence.</summary>
    public LoopbackServer(Func<string, string?> answer)
    {
        m_answer = answer;
        m_listener.Start();
        _ = Listen();
    }

    public string Address => $"http://127.0.0.1:{((IPEndPoint)m_listener.LocalEndpoint).Port}";

    /// <summary>
    /// A length greater than the body makes an answer that breaks off too early.
    /// </summary>
    public static string Ok(string body, int? length = null) =>
        $"HTTP/1.1 200 OK\r\nConnection: close\r\nContent-Length: {length ?? Encoding.UTF8.GetByteCount(body)}\r\n\r\n{body}";

    public void Dispose() => m_listener.Dispose();

    private async Task Listen()
    {
        try { while (true) _ = Serve(await m_listener.AcceptTcpClientAsync()); }
        catch (Exception e) when (e is SocketException or ObjectDisposedException) { }
    }

    private async Task Serve(TcpClient client)
    {
        using var _ = client;
        try
        {
            var stream = client.GetStream();
            var heard = new byte[65536];
            var length = await stream.ReadAsync(heard);
            var answer = m_answer(Encoding.UTF8.GetString(heard, 0, length).Split('\r')[0]);
            // Reading until the client hangs up keeps the connection open without a word.
            if (answer == null) await stream.CopyToAsync(Stream.Null);
            else await stream.WriteAsync(Encoding.UTF8.GetBytes(answer));
            // Marks the end of an answer that gives no Content-Length.
            client.Client.Shutdown(SocketShutdown.Send);
        }
        catch (IOException) { }
    }
}
