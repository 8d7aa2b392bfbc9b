using System.Collections;
using Common.Platform;
using Common.Serialization;

namespace Common.PelmoWebRequestSystem;

public static class PelmoWebRequestConstants
{
    public const float DelayBetweenRequests = 0.5f;
    public const int MaxRequestsInQueue = 3;
}

/// <summary>Sends short JSON requests one after the other, a few at a time. Requests to the services in the process do not wait for their turn.</summary>
[Controller]
public sealed class PelmoWebRequestController
{
    private readonly Queue<(IPelmoRequestHandler Handler, PelmoCancellationToken? Token)> m_RequestQueue = new();
    private readonly List<ICompletable> m_FutureList = [];

    [Inject] private ISerializer m_Serializer = null!;

    /// <summary>A cancelled request calls no callback; code that awaits it reads an answer without success.</summary>
    public Future<PelmoResponse<T>> Get<T>(
        RequestParams requestParams, PelmoCancellationToken? token = null, Action<bool, PelmoResponse<T>>? onComplete = null) =>
        Enqueue("GET", requestParams, token, onComplete);

    public Future<PelmoResponse<T>> Post<T>(
        RequestParams requestParams, PelmoCancellationToken? token = null, Action<bool, PelmoResponse<T>>? onComplete = null) =>
        Enqueue("POST", requestParams, token, onComplete);

    /// <summary>The pump: at most one request starts in each round.</summary>
    public IEnumerator HandleRequests()
    {
        while (true)
        {
            yield return Wait.Seconds(PelmoWebRequestConstants.DelayBetweenRequests);
            m_FutureList.RemoveAll(future => future.IsCompleted);
            if (m_FutureList.Count >= PelmoWebRequestConstants.MaxRequestsInQueue || !m_RequestQueue.TryDequeue(out var next)) continue;
            if (next.Token != null && next.Token.IsCancelled())
            {
                next.Handler.GetFuture().Complete();
                continue;
            }
            m_FutureList.Add(next.Handler.GetFuture());
            next.Handler.Run();
        }
    }

    private Future<PelmoResponse<T>> Enqueue<T>(string method, RequestParams requestParams,
        PelmoCancellationToken? token, Action<bool, PelmoResponse<T>>? onComplete)
    {
        var future = new Future<PelmoResponse<T>>(new PelmoResponse<T>(default, 0, false), false, onComplete);
        var handler = new PelmoRequestHandler<T>(method, requestParams, m_Serializer, future, token);
        if (ServiceAddresses.IsEmbedded(WebAccess.Current.AddressOf(requestParams.Url))) handler.Run();
        else m_RequestQueue.Enqueue((handler, token));
        return future;
    }
}
