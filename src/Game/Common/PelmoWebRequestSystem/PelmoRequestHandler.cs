using Common.Platform;
using Common.Serialization;

namespace Common.PelmoWebRequestSystem;

internal interface IPelmoRequestHandler
{
    void Run();
    ICompletable GetFuture();
}

/// <summary>One request with all its attempts. They follow each other without a pause.</summary>
internal sealed class PelmoRequestHandler<T>(
    string method, RequestParams requestParams, ISerializer serializer, Future<PelmoResponse<T>> future, PelmoCancellationToken? token) : IPelmoRequestHandler
{
    public ICompletable GetFuture() => future;
    public void Run() => Send(0);

    private void Send(int tries)
    {
        var request = method == "GET"
            ? new WebRequest(method, requestParams.Url, requestParams.Timeout) { Accept = "application/json" }
            : WebRequest.PostJson(requestParams.Url, requestParams.Body as string ?? serializer.Save(requestParams.Body), requestParams.Timeout);
        request.Send(answer => OnOperationComplete(answer, tries));
    }

    private void OnOperationComplete(WebRequest request, int tries)
    {
        var dto = serializer.Load<T>(request.Text, typeof(T));
        if (!request.IsSuccess) Log.Error(null, $"request result: {request.Result} + error: {request.Error}");
        else if (!dto.IsExist)
        {
            Log.Error(null, $"Error while deserializing response: {typeof(T)}");
            Log.Error(null, $"downloadHandler.text: {request.Excerpt}");
        }
        if (token != null && token.IsCancelled()) future.Complete();
        else OnCompleteFunc(request.IsSuccess && dto.IsExist, new PelmoResponse<T>(dto.Object, tries, request.IsSuccess));
    }

    private void OnCompleteFunc(bool success, PelmoResponse<T> response)
    {
        if (!success && response.Tries < requestParams.MaxRetries)
        {
            Send(response.Tries + 1);
            return;
        }
        if (!success) Log.Error(null, "end all tries");
        future.Complete(success, response);
    }
}
