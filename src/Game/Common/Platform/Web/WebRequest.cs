using System.Text;

namespace Common.Platform;

public enum WebResult { InProgress, Success, ConnectionError, ProtocolError, DataProcessingError }

/// <summary>
/// One request to a server, the only way in which the game sends any. It ends between two frames, never inside `Send`.
/// Tasks wait for it by yielding it.
/// </summary>
public sealed class WebRequest(string method, string url, int timeout) : IFinished
{
    private const int LongestExcerpt = 200;

    private readonly CancellationTokenSource m_Abort = new();

    public static WebRequest Get(string url, int timeout) => new("GET", url, timeout);
    public static WebRequest PostJson(string url, string json, int timeout) => new("POST", url, timeout) { Body = json };

    public string Method => method;
    public string Url { get; } = WebAccess.Current.AddressOf(url);
    /// <summary>Seconds for the whole answer; 0 waits for as long as it takes.</summary>
    public int Timeout => timeout;
    /// <summary>JSON text.</summary>
    public string? Body { get; init; }
    public string? Accept { get; init; }

    /// <summary>The real time since the start at which it left.</summary>
    public double SentAt { get; private set; }
    public WebResult Result { get; private set; }
    public bool IsSuccess => Result == WebResult.Success;
    public bool IsFinished => Result != WebResult.InProgress;
    /// <summary>The failure in words.</summary>
    public string Error { get; private set; } = "";
    /// <summary>Share that has arrived, from 0 to 1.</summary>
    public float Progress { get; internal set; }
    /// <summary>The answer's body. A server's error has one too.</summary>
    public byte[] Data { get; private set; } = [];
    /// <summary>The body as text, without the mark that some servers begin with.</summary>
    public string Text => Encoding.UTF8.GetString(Data).TrimStart('\uFEFF');
    /// <summary>The beginning of the text, for the log: in place of an answer there may be a whole page.</summary>
    public string Excerpt => Text is { Length: > LongestExcerpt } text ? text[..LongestExcerpt] + "…" : Text;

    public WebRequest Send(Action<WebRequest>? onDone = null)
    {
        Runtime.Current.Post(() => _ = Run(onDone));
        return this;
    }

    /// <summary>Ends as a connection error, unless it has ended already.</summary>
    public void Abort() => m_Abort.Cancel();

    private async Task Run(Action<WebRequest>? onDone)
    {
        var web = WebAccess.Current;
        SentAt = Runtime.Current.RealSinceStart;
        using var limit = CancellationTokenSource.CreateLinkedTokenSource(m_Abort.Token);
        if (timeout > 0) limit.CancelAfter(TimeSpan.FromSeconds(timeout));
        try
        {
            var answer = await web.TransportFor(Url).Send(this, limit.Token);
            Data = answer.Body;
            Result = answer.Status is >= 200 and < 300 ? WebResult.Success : WebResult.ProtocolError;
            if (!IsSuccess) Error = $"HTTP {answer.Status}";
            Progress = 1;
        }
        catch (OperationCanceledException)
        {
            Fail(WebResult.ConnectionError, m_Abort.IsCancellationRequested ? "aborted" : "timed out");
        }
        catch (InvalidDataException e) { Fail(WebResult.DataProcessingError, e.Message); }
        catch (Exception e) { Fail(WebResult.ConnectionError, e.Message); }

        try { onDone?.Invoke(this); }
        catch (Exception e) { Log.Exception(onDone?.Target, e, $"answer of {Url}"); }
    }

    private void Fail(WebResult result, string error) => (Result, Error) = (result, error);
}
