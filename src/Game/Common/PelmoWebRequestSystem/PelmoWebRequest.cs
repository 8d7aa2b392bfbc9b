using Common.Platform;
using Common.Serialization;

namespace Common.PelmoWebRequestSystem;

/// <summary>Sends one attempt of a request, and reads what it brings.</summary>
internal sealed class PelmoWebRequest(ISerializer serializer)
{
    public void Get<T>(RequestParams requestParams, int tries, Action<bool, PelmoResponse<T>> onComplete) =>
        new WebRequest("GET", requestParams.Url, requestParams.Timeout) { Accept = "application/json" }
            .Send(request => OnOperationComplete(request, tries, onComplete));

    public void Post<T>(RequestParams requestParams, int tries, Action<bool, PelmoResponse<T>> onComplete) =>
        WebRequest.PostJson(requestParams.Url, requestParams.Body as string ?? serializer.Save(requestParams.Body), requestParams.Timeout)
            .Send(request => OnOperationComplete(request, tries, onComplete));

    private void OnOperationComplete<T>(WebRequest request, int tries, Action<bool, PelmoResponse<T>> onComplete)
    {
        var dto = serializer.Load<T>(request.Text, typeof(T));
        if (!request.IsSuccess) Log.Error(null, $"request result: {request.Result} + error: {request.Error}");
        else if (!dto.IsExist)
        {
            Log.Error(null, $"Error while deserializing response: {typeof(T)}");
            Log.Error(null, $"downloadHandler.text: {request.Excerpt}");
        }
        onComplete(request.IsSuccess && dto.IsExist, new PelmoResponse<T>(dto.Object, tries, request.IsSuccess));
    }
}
