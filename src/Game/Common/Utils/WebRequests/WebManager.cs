using System.Collections;
using Common.Platform;
using Newtonsoft.Json;

namespace Common.Utils.WebRequests;

public delegate void WebRequestResultCallback<in T>(T? content, bool result, string error);

/// One-shot JSON requests. One that still runs when the scene changes is forgotten.
public static class WebManager
{
    private const int DefaultTries = 4;
    private const int DefaultRequestTimeout = 1;

    /// Gives up after a second.
    public static void PostRequest<TOutput>(object content, string url, WebRequestResultCallback<TOutput>? onComplete) =>
        CoroutineProvider.DoCoroutine(PostRequestRoutine(content, url, onComplete));

    /// Tries four times, each time a second longer.
    public static void Request<TOutput>(string url, WebRequestResultCallback<TOutput>? onComplete, Action<float>? onProgress = null) =>
        CoroutineProvider.DoCoroutine(RequestRoutine(url, onProgress, onComplete));

    public static IEnumerator PostRequestRoutine<TOutput>(object content, string url, WebRequestResultCallback<TOutput>? onComplete)
    {
        var request = WebRequest.PostJson(url, JsonConvert.SerializeObject(content), DefaultRequestTimeout).Send();
        yield return request;
        Answer(request, onComplete);
    }

    public static IEnumerator RequestRoutine<TOutput>(string url, Action<float>? onProgress, WebRequestResultCallback<TOutput>? onComplete)
    {
        for (var attempt = 1; ; attempt++)
        {
            var request = WebRequest.Get(url, attempt * DefaultRequestTimeout).Send();
            while (!request.IsFinished)
            {
                onProgress?.Invoke(request.Progress);
                yield return null;
            }
            if (!request.IsSuccess && attempt < DefaultTries) continue;
            onProgress?.Invoke(1);
            Answer(request, onComplete);
            yield break;
        }
    }

    private static void Answer<TOutput>(WebRequest request, WebRequestResultCallback<TOutput>? onComplete)
    {
        var error = request.Error;
        TOutput? content = default;
        if (request.IsSuccess)
            try { content = JsonConvert.DeserializeObject<TOutput>(request.Text); }
            catch (JsonException e) { error = e.Message; }
        if (error != "") Log.Error(null, $"SERVER MANAGER ERROR: Request is failed by url [{request.Url}]! Error: [{error}]");
        onComplete?.Invoke(content, error == "", error);
    }
}
