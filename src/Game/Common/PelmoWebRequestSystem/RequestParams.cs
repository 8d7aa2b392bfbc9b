namespace Common.PelmoWebRequestSystem;

/// <summary>What a queued request sends, and how often it may be sent again after a failure.</summary>
public readonly struct RequestParams(string url, object? body, int timeout, int maxRetries)
{
    /// <summary>A text is sent as it is, anything else as JSON.</summary>
    public readonly object? Body = body;
    public readonly string Url = url;
    /// <summary>Seconds for each attempt.</summary>
    public readonly int Timeout = timeout;
    public readonly int MaxRetries = maxRetries;
}
