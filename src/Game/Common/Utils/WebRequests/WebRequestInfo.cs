using Common.Platform;
using Utils.Timer;

namespace Common.Utils.WebRequests;

/// A request of the JSON client that is under way, for whoever else waits for it.
public sealed class WebRequestInfo(WebRequest request)
{
    public string Url => request.Url;
    /// Its answer comes before this moment, or never.
    public DateTime RequestExpirationDate { get; } = TimeMaster.Now.AddSeconds(request.Timeout);
    /// 0 to 1.
    public float Progress => request.Progress;
    public Listeners<float> OnProgress { get; } = new();
    public Listeners<bool> OnRequestCompleted { get; } = new();
    public void Abort() => request.Abort();

    internal bool IsFinished => request.IsFinished;
}
