using Common.Platform;

namespace Common.ZemtarLiveOps;

public sealed record RequestResult(string Result, bool IsSucess, string Error);

/// <summary>Tells the answer of one request. Whoever no longer wants it disposes the waiter.</summary>
public sealed class RequestWaiter : IDisposable
{
    private readonly WebRequest? m_Request;
    private bool m_RequestIsDisposed;

    public RequestWaiter(WebRequest? request, Action<RequestResult> onReceived)
    {
        m_Request = request;
        if (request == null) Log.Error(null, "[RequestWaiter] u dont get answer from server");
        else request.Send(_ => onReceived(Read(request)));
    }

    public void Dispose()
    {
        m_RequestIsDisposed = true;
        m_Request?.Abort();
    }

    private RequestResult Read(WebRequest request)
    {
        if (m_RequestIsDisposed) return new RequestResult("", false, "already disposed");
        if (request.IsSuccess) return new RequestResult(request.Text, true, "");
        Log.Error(null, $"request result: {request.Result} + error: {request.Error}");
        return new RequestResult("", false, request.Error);
    }
}
