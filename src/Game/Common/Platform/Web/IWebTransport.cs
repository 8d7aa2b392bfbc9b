namespace Common.Platform;

public readonly record struct WebAnswer(int Status, byte[] Body);

/// Carries requests to a server and brings its answer. No answer is an exception.
public interface IWebTransport
{
    Task<WebAnswer> Send(WebRequest request, CancellationToken stop);
}
