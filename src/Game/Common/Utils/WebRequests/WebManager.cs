using System.Collections;
using System.Diagnostics.CodeAnalysis;
using Common.Platform;
using Newtonsoft.Json;
using Utils.Timer;

namespace Common.Utils.WebRequests;

public delegate void WebRequestResultCallback<in T>(T? content, bool result, string error);
/// <summary>The callback for an answer whose type only the caller knows.</summary>
public delegate void WebRequestResultCallback(object? content, Type? outputType, bool result, string error);
/// <summary>Hears how much has arrived, from 0 to 1.</summary>
public delegate void WebRequestProgressCallback(float progress);
public delegate DateTime WebTimeNow();

/// <summary>One-shot JSON requests. One that still runs when the scene changes is forgotten.</summary>
public static class WebManager
{
    private const int DefaultTries = 4;
    private const int DefaultRequestTimeout = 1;
    private const string MustLoadKey = "nq_must_load_bundles";

    private sealed class Store
    {
        public readonly List<WebRequestInfo> ActiveRequests = [];
        public int Timeout = DefaultRequestTimeout;
        public int MaxTries = DefaultTries;
        public WebTimeNow Now = () => TimeMaster.Now;
    }

    private static Store S => Runtime.Current.State<Store>();

    /// <summary>Holds for GET requests. A POST keeps its timeout of one second and its single attempt.</summary>
    public static void SetValues(int timeout, int maxTries)
    {
        (S.Timeout, S.MaxTries) = (timeout, maxTries);
        Log.Info(null, $"WebManager.SetValuesFromFlags: m_Timeout = {timeout} m_MaxTries = {maxTries}");
    }

    /// <summary>The clock by which requests expire.</summary>
    public static void SetDateTimeNowGetter(WebTimeNow webTimeNow) => S.Now = webTimeNow;

    public static string Combine(string url, string api) => $"{url}/{api}";

    public static void ShowNoInternetWindowWithRestartAndBlockingStartButton() => Log.Error(null, "NoInternetWindow");
    /// <summary>Does nothing: there is nothing to restart here.</summary>
    public static void ShowNoInternetWindowWithRestart() { }

    /// <summary>The first request for that address that is still under way.</summary>
    public static bool GetAcitveRequest(string url, [NotNullWhen(true)] out WebRequestInfo? info) =>
        (info = S.ActiveRequests.Find(active => active.Url == url && !active.IsFinished)) != null;

    /// <summary>Gives up after a second, as all posts do.</summary>
    public static void PostRequest<TOutput>(object content, string url, WebRequestResultCallback<TOutput>? onComplete) =>
        CoroutineProvider.DoCoroutine(PostRequestRoutine(content, url, onComplete));

    public static void PostRequest(object content, Type outputType, string url, WebRequestResultCallback? onComplete) =>
        CoroutineProvider.DoCoroutine(PostRoutine(JsonConvert.SerializeObject(content), url, request =>
        {
            var answer = Read(request, outputType, out var error);
            onComplete?.Invoke(answer, error == "" ? outputType : null, error == "", error);
        }));

    /// <summary>Posts without reading the answer.</summary>
    public static void Post(object content, string url, Action<bool>? onComplete) =>
        CoroutineProvider.DoCoroutine(PostRoutine(JsonConvert.SerializeObject(content), url, request =>
        {
            if (!request.IsSuccess) Log.Info(null, $"SERVER MANAGER LOG: Request is failed by url [{request.Url}]! Error: [{request.Error}]");
            onComplete?.Invoke(request.IsSuccess);
        }));

    /// <summary>Tries four times, each time a second longer, unless other values were set.</summary>
    public static void Request<TOutput>(string url, WebRequestResultCallback<TOutput>? onComplete, WebRequestProgressCallback? onProgress = null) =>
        CoroutineProvider.DoCoroutine(RequestRoutine(url, onProgress, onComplete));

    public static IEnumerator PostRequestRoutine<TOutput>(object content, string url, WebRequestResultCallback<TOutput>? onComplete)
    {
        var json = JsonConvert.SerializeObject(content);
        Log.Info(null, json);
        return PostRoutine(json, url, request => Answer<TOutput>(request, (answer, result, error) =>
        {
            if (result) Log.Info(null, $"json {answer}");
            onComplete?.Invoke(answer, result, error);
        }));
    }

    public static IEnumerator RequestRoutine<TOutput>(string url, WebRequestProgressCallback? onProgress, WebRequestResultCallback<TOutput>? onComplete)
    {
        for (var attempt = 1; ; attempt++)
        {
            var request = WebRequest.Get(url, Math.Max(1, attempt * S.Timeout)).Send();
            var info = Register(request);
            if (onProgress != null) info.OnProgress.Add(onProgress.Invoke);
            yield return Follow(info);
            if (!request.IsSuccess)
            {
                Log.Error(null, $"SERVER MANAGER ERROR: Request is failed by url [{request.Error}]! by url [{url}] trying: {attempt}");
                if (attempt < S.MaxTries) continue;
            }
            Answer(request, onComplete);
            info.InvokeOnCompleted();
            if (!request.IsSuccess && Runtime.Current.Preferences.GetInt(MustLoadKey) != 0) ShowNoInternetWindowWithRestartAndBlockingStartButton();
            yield break;
        }
    }

    private static IEnumerator PostRoutine(string json, string url, Action<WebRequest> onDone)
    {
        var request = WebRequest.PostJson(url, json, DefaultRequestTimeout).Send();
        var info = Register(request);
        yield return Follow(info);
        onDone(request);
        info.InvokeOnCompleted();
    }

    private static IEnumerator Follow(WebRequestInfo info)
    {
        while (!info.IsFinished)
        {
            info.InvokeOnProgress();
            yield return null;
        }
        info.InvokeOnProgress();
    }

    /// <summary>Requests of a scene that has ended leave the list when the next request comes.</summary>
    private static WebRequestInfo Register(WebRequest request)
    {
        S.ActiveRequests.RemoveAll(active => active.IsFinished);
        var info = new WebRequestInfo(request, S.Now());
        S.ActiveRequests.Add(info);
        return info;
    }

    private static void Answer<TOutput>(WebRequest request, WebRequestResultCallback<TOutput>? onComplete)
    {
        var content = Read(request, typeof(TOutput), out var error);
        onComplete?.Invoke(content is TOutput answer ? answer : default, error == "", error);
    }

    private static object? Read(WebRequest request, Type type, out string error)
    {
        error = request.Error;
        object? content = null;
        if (request.IsSuccess)
            try { content = JsonConvert.DeserializeObject(request.Text, type); }
            catch (JsonException e) { error = e.Message; }
        if (error != "") Log.Error(null, $"SERVER MANAGER ERROR: Request is failed by url [{request.Url}]! Error: [{error}]");
        return content;
    }
}
