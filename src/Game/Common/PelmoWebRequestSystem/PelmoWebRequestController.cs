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
    private readonly Queue<(IPelmoRequestHandler Handler, PelmoCancellationToken? Token)> m_PelmoRequestQueue = new();
    private readonly List<ICompletable> m_PelmoFutureList = [];

    [Inject] private ISerializer m_Serializer = null!;

    /// <summary>A cancelled request calls no callback; code that awaits it reads an answer without success.</summary>
    public Future<PelmoResponse<T>> Get<T>(
        RequestParams requestParams, PelmoCancellationToken? token = null, Action<bool, PelmoResponse<T>>? onComplete = null) =>
        Enqueue(requestParams, token, new PelmoRequestGetHandler<T>(requestParams, new PelmoWebRequest(m_Serializer), token, onComplete));

    public Future<PelmoResponse<T>> Post<T>(
        RequestParams requestParams, PelmoCancellationToken? token = null, Action<bool, PelmoResponse<T>>? onComplete = null) =>
        Enqueue(requestParams, token, new PelmoRequestPostHandler<T>(requestParams, new PelmoWebRequest(m_Serializer), token, onComplete));

    /// <summary>The pump: at most one request starts in each round.</summary>
    public IEnumerator HandleRequests()
    {
        while (true)
        {
            yield return Wait.Seconds(PelmoWebRequestConstants.DelayBetweenRequests);
            RemoveAlreadyCompleted();
            if (m_PelmoFutureList.Count >= PelmoWebRequestConstants.MaxRequestsInQueue || !m_PelmoRequestQueue.TryDequeue(out var next)) continue;
            if (next.Token != null && next.Token.IsCancelled())
            {
                next.Handler.GetFuture().Complete();
                continue;
            }
            m_PelmoFutureList.Add(next.Handler.GetFuture());
            next.Handler.Run();
        }
    }

    private void RemoveAlreadyCompleted() => m_PelmoFutureList.RemoveAll(future => future.IsCompleted);

    private Future<PelmoResponse<T>> Enqueue<T>(RequestParams requestParams, PelmoCancellationToken? token, PelmoRequestHandler<T> handler)
    {
        if (ServiceAddresses.IsEmbedded(WebAccess.Current.AddressOf(requestParams.Url))) handler.Run();
        else m_PelmoRequestQueue.Enqueue((handler, token));
        return handler.Future;
    }
}
