namespace Common.Platform;

public readonly record struct WebAnswer(int Status, byte[] Body);

/// <summary>Carries requests to a server and brings its answer. No answer is an exception.</summary>
public interface IWebTransport
{
    Task<WebAnswer> Send(WebRequest request, CancellationToken stop);
}
