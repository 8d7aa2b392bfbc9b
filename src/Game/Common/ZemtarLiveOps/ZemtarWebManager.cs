using Common.Platform;
using Newtonsoft.Json;

namespace Common.ZemtarLiveOps;

/// <summary>The answer read from a body, or none, and which attempt brought it.</summary>
public readonly record struct ResponseObject<T>(T? Object, int Tries) where T : class;

/// <summary>A request to a live-ops service; the time is in seconds. A text is sent as it is, anything else as JSON.</summary>
public readonly record struct WebRequestArgs(object Data, string Url, int RequestTimeout);

/// <summary>Posts JSON to the live-ops services. Never tries again by itself.</summary>
public sealed class ZemtarWebManager
{
    private readonly ZemtarJsonSerializer m_Serializer = new();

    /// <summary>Success means that an answer arrived and could be read; a failed attempt may bring one, too.</summary>
    public void Post<T>(WebRequestArgs args, Action<bool, ResponseObject<T>> onComplete, int tries = 0) where T : class
    {
        WebRequest.PostJson(args.Url, args.Data as string ?? m_Serializer.Write(args.Data), args.RequestTimeout).Send(request =>
        {
            var answer = Read<T>(request);
            if (!request.IsSuccess) Log.Error(null, $"request result: {request.Result} + error: {request.Error}");
            onComplete(request.IsSuccess && answer != null, new ResponseObject<T>(answer, tries));
        });
    }

    private T? Read<T>(WebRequest request) where T : class
    {
        try { return m_Serializer.Read(request.Text, typeof(T)) as T; }
        catch (JsonException e)
        {
            Log.Error(null, $"ZemtarWebManager: Error while deserializing response: {e.Message}");
            Log.Error(null, $"downloadHandler.text: {request.Excerpt}");
            return null;
        }
    }
}
