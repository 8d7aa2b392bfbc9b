namespace Common.PelmoWebRequestSystem;

internal interface IPelmoRequestHandler
{
    void Run();
    ICompletable GetFuture();
}

/// <summary>One request with all its attempts. They follow each other without a pause.</summary>
internal abstract class PelmoRequestHandler<T>(
    int maxRetries, PelmoCancellationToken? token, Action<bool, PelmoResponse<T>>? onComplete) : IPelmoRequestHandler
{
    public Future<PelmoResponse<T>> Future { get; } = new(new PelmoResponse<T>(default, 0, false), false, onComplete);

    public ICompletable GetFuture() => Future;
    public void Run() => Send(0);

    protected abstract void Send(int tries);

    protected void OnCompleteFunc(bool success, PelmoResponse<T> response)
    {
        if (token != null && token.IsCancelled())
        {
            Future.Complete();
            return;
        }
        if (!success && response.Tries < maxRetries)
        {
            Send(response.Tries + 1);
            return;
        }
        if (!success) Log.Error(null, "end all tries");
        Future.Complete(success, response);
    }
}

internal sealed class PelmoRequestGetHandler<T>(
    RequestParams requestParams, PelmoWebRequest webRequest, PelmoCancellationToken? token, Action<bool, PelmoResponse<T>>? onComplete)
    : PelmoRequestHandler<T>(requestParams.MaxRetries, token, onComplete)
{
    protected override void Send(int tries) => webRequest.Get<T>(requestParams, tries, OnCompleteFunc);
}

internal sealed class PelmoRequestPostHandler<T>(
    RequestParams requestParams, PelmoWebRequest webRequest, PelmoCancellationToken? token, Action<bool, PelmoResponse<T>>? onComplete)
    : PelmoRequestHandler<T>(requestParams.MaxRetries, token, onComplete)
{
    protected override void Send(int tries) => webRequest.Post<T>(requestParams, tries, OnCompleteFunc);
}
