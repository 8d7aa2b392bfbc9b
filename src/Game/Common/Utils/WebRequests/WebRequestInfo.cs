using Common.Platform;

namespace Common.Utils.WebRequests;

/// <summary>A request of the JSON client that is under way, for whoever else waits for it.</summary>
public sealed class WebRequestInfo(WebRequest request, DateTime nowTime)
{
    public string Url => request.Url;
    /// <summary>An answer that comes later is not heard.</summary>
    public DateTime RequestExpirationDate { get; } = nowTime.AddSeconds(request.Timeout);
    /// <summary>Progress from 0 to 1. While the server does not say how much is to come, it follows the time.</summary>
    public float Progress { get; private set; }
    public Listeners<float> OnProgress { get; } = new();
    public Listeners<bool> OnRequestCompleted { get; } = new();
    public void Abort() => request.Abort();

    internal bool IsFinished => request.IsFinished;

    internal void InvokeOnCompleted() => OnRequestCompleted.Raise(request.IsSuccess);

    internal void InvokeOnProgress()
    {
        var byTime = Progress + (float)Runtime.Current.FrameTimeUnscaled / request.Timeout;
        Progress = IsFinished ? 1 : Math.Clamp(byTime, request.Progress, 1);
        OnProgress.Raise(Progress);
    }
}
