using System.Collections;
using Common.Internet;
using Common.Platform;
using Newtonsoft.Json;

namespace Common.AssetBundleService;

/// Gets a manifest from the server, else its saved copy, else the one that ships with the game.
public sealed class ManifestLoader<T>(string fileName) where T : class
{
    private readonly string m_SavedCopy = Path.Combine(Runtime.Current.Host.DataFolder, fileName);

    /// Calls back exactly once, with nothing when no copy can be read.
    public IEnumerator Load(string url, Action<T?> onDone)
    {
        T? manifest = null;
        if (NoInternetController.HasInternet) yield return Download(url, downloaded => manifest = downloaded);
        onDone(manifest ?? ReadFile(m_SavedCopy) ?? ReadFile(StreamingAssetsService.PathOf(fileName)));
    }

    private IEnumerator Download(string url, Action<T> onAccepted)
    {
        for (var attempt = 1; attempt <= AssetBundleConstants.MaxTries; attempt++)
        {
            var request = WebRequest.Get(url, AssetBundleConstants.Timeout * attempt).Send();
            yield return request;
            if (request.IsSuccess)
            {
                if (Accept(request.Text) is { } manifest) onAccepted(manifest);
                yield break;
            }
            Log.Error(null, $"Error [{request.Error}] while downloading [{url}] try: {attempt}");
        }
        Log.Error(null, $"Total error while downloading [{url}]");
    }

    /// What has content is kept, even when the server calls it an error: the saved copy is the next best thing to ask.
    private T? Accept(string text)
    {
        try
        {
            var response = JsonConvert.DeserializeObject<CommonResponse<T>>(text);
            if (response?.Data == null)
            {
                Log.Error(null, $"no {fileName} found on server: {response?.Error}");
                return null;
            }
            SafeFile.WriteAllText(m_SavedCopy, JsonConvert.SerializeObject(response.Data, Formatting.Indented));
            return response.IsAccepted ? response.Data : null;
        }
        catch (Exception e) when (e is JsonException or IOException or UnauthorizedAccessException)
        {
            Log.Exception(null, e, fileName);
            return null;
        }
    }

    private static T? ReadFile(string path)
    {
        if (!File.Exists(path)) return null;
        try { return JsonConvert.DeserializeObject<T>(File.ReadAllText(path)); }
        catch (Exception e) when (e is JsonException or IOException or UnauthorizedAccessException)
        {
            Log.Exception(null, e, "Error in parsing json from file");
            return null;
        }
    }
}
