namespace Common.PelmoWebRequestSystem;

/// What a queued request sends, and how often it may be sent again after a failure.
public readonly struct RequestParams(string url, object? body, int timeout, int maxRetries)
{
    /// A text is sent as it is, anything else as JSON.
    public readonly object? Body = body;
    public readonly string Url = url;
    /// Seconds for each attempt.
    public readonly int Timeout = timeout;
    public readonly int MaxRetries = maxRetries;
}
